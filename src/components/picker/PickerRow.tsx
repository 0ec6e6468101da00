import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { TickBox } from '@/components/TickBox';
import { Touch } from '@/components/Touch';

type Props = {
  /** Without it the row has no tick box. */
  isTicked?: boolean;
  onPress: () => void;
  children: ReactNode;
};

/** The frame around a record in a picker sheet. */
export function PickerRow({ isTicked, onPress, children }: Props) {
  const styles = useStyles(createStyles);
  return (
    // Browsers tell the state of a button by "pressed", phones by "checked".
    <Touch
      aria-pressed={isTicked}
      accessibilityState={{ checked: isTicked }}
      onPress={onPress}
      style={styles.row}
    >
      {isTicked !== undefined && <TickBox isTicked={isTicked} />}
      <View style={styles.content}>{children}</View>
    </Touch>
  );
}

const createStyles = ({ colors, spacing }: AppTheme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      minHeight: 48,
      marginHorizontal: spacing.base,
      paddingVertical: spacing.md,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.divider,
    },
    content: { flex: 1 },
  });
