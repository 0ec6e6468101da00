import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { RecordCard } from './RecordCard';

type Props = {
  code: string;
  day: string;
  /** The bill's status. */
  tag: ReactNode;
  /** What it is about, line by line. */
  facts: string[];
  /** What it moved, with or without a unit. */
  totalQty?: number | string;
  isVoid?: boolean;
  onPress: () => void;
};

/** A bill of goods in its list. */
export function BillCard({ code, day, tag, facts, totalQty = 0, isVoid, onPress }: Props) {
  const styles = useStyles(createStyles);
  return (
    <RecordCard title={code} name={day} action={tag} onPress={onPress} style={isVoid && styles.void}>
      <View style={styles.goods}>
        <View style={styles.facts}>
          {facts.map(fact => (
            <Text key={fact} style={styles.fact}>
              {fact}
            </Text>
          ))}
        </View>
        <Text style={styles.total}>{totalQty}</Text>
      </View>
    </RecordCard>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    void: { opacity: 0.6 },
    goods: {
      flexDirection: 'row',
      alignItems: 'flex-end',
      gap: spacing.md,
      marginTop: spacing.xs,
      paddingTop: spacing.sm,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.divider,
    },
    facts: { flex: 1, gap: spacing.xxs },
    fact: { ...text.sm, color: colors.textSecondary },
    total: {
      ...text.base,
      fontWeight: fontWeight.semibold,
      color: colors.textPrimary,
      fontVariant: ['tabular-nums'],
    },
  });
