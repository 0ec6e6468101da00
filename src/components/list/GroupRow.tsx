import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';

/** Begins a card of rows that belong together, such as the work of one person. */
export function GroupHead({ name, detail }: { name: string; detail: string }) {
  const styles = useStyles(createStyles);
  return (
    <View style={styles.head}>
      <Text role="heading" numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <Text style={styles.detail}>{detail}</Text>
    </View>
  );
}

/** A row of that card. Each is a row of the list too, so that of a long group only what is near is drawn. */
export function GroupRow({ isLast, children }: PropsWithChildren<{ isLast?: boolean }>) {
  const styles = useStyles(createStyles);
  return <View style={[styles.row, isLast && styles.last]}>{children}</View>;
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      marginHorizontal: spacing.base,
      padding: spacing.md,
      borderTopLeftRadius: radius.lg,
      borderTopRightRadius: radius.lg,
      backgroundColor: colors.bgCard,
    },
    name: { ...text.base, flexShrink: 1, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    detail: { ...text.sm, color: colors.textSecondary, fontVariant: ['tabular-nums'] },
    row: {
      marginHorizontal: spacing.base,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.divider,
      backgroundColor: colors.bgCard,
    },
    last: {
      marginBottom: spacing.md,
      borderBottomLeftRadius: radius.lg,
      borderBottomRightRadius: radius.lg,
    },
  });
