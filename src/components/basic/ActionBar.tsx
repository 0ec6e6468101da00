import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';

/** The buttons at the bottom of a page or sheet: side by side and equally wide, in a second row when there are many. */
export function ActionBar({ children }: { children: ReactNode }) {
  const styles = useStyles(createStyles);
  return (
    <View style={styles.bar}>
      {Children.map(children, button => button && <View style={styles.button}>{button}</View>)}
    </View>
  );
}

const createStyles = ({ colors, spacing }: AppTheme) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.base,
      paddingVertical: spacing.sm,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.divider,
      backgroundColor: colors.bgCard,
    },
    button: { flexGrow: 1, flexShrink: 1, flexBasis: 88 },
  });
