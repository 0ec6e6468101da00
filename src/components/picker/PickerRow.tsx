import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { TickBox } from '@/components/basic/TickBox';
import { Touch } from '@/components/basic/Touch';

type Props = {
  /** Without it the row has no tick box. */
  isTicked?: boolean;
  /** A `Thumbnail`; a press on it opens the picture in full size. */
  picture?: ReactNode;
  onPress: () => void;
  children: ReactNode;
};

/** The frame around a record in a picker sheet. */
export function PickerRow({ isTicked, picture, onPress, children }: Props) {
  const styles = useStyles(createStyles);
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={onPress} style={styles.row}>
      {picture}
      {/* Browsers tell the state of a button by "pressed", phones by "checked". */}
      <Touch
        aria-pressed={isTicked}
        accessibilityState={{ checked: isTicked }}
        onPress={onPress}
        style={styles.choice}
      >
        {isTicked !== undefined && <TickBox isTicked={isTicked} />}
        <View style={styles.content}>{children}</View>
      </Touch>
    </Pressable>
  );
}

const createStyles = ({ colors, spacing }: AppTheme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      marginHorizontal: spacing.base,
      paddingVertical: spacing.md,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.divider,
    },
    // As high as the row.
    choice: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      minHeight: 48,
      marginVertical: -spacing.md,
      paddingVertical: spacing.md,
    },
    content: { flex: 1 },
  });
