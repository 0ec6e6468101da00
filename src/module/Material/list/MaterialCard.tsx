import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { StatusCard, type StatusCardProps } from '@/components/statusList/StatusCard';

type Props = Omit<StatusCardProps, 'title' | 'name' | 'children'> & {
  material: { id: number; code?: string; name?: string };
  /** What it is and who delivers it; empty ones are left out. */
  facts: (string | null | undefined)[];
  /** What can be had, and at the right what it costs. */
  children?: ReactNode;
};

/** A material in its list. */
export function MaterialCard({ material: { id, code, name }, facts, children, ...card }: Props) {
  const styles = useStyles(createStyles);
  const line = facts.filter(Boolean).join(' · ');
  return (
    <StatusCard {...card} title={code || String(id)} name={name}>
      {!!line && (
        <Text numberOfLines={1} style={styles.facts}>
          {line}
        </Text>
      )}
      <View style={styles.footer}>{children}</View>
    </StatusCard>
  );
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    facts: { ...text.sm, color: colors.textSecondary },
    footer: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      columnGap: spacing.sm,
      rowGap: spacing.xxs,
    },
  });
