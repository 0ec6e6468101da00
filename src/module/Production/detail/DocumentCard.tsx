import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { StatusTag, type Tone } from '@/components/basic/StatusTag';
import { RecordCard } from '@/components/record/RecordCard';

type Props = {
  code?: string;
  status: string;
  tone: Tone;
  facts: string;
  goods: string;
  totalQty?: number | null;
  onPress?: () => void;
};

/** A document of an order's goods: its code, what it moved and how much. */
export function DocumentCard({ code, status, tone, facts, goods, totalQty, onPress }: Props) {
  const styles = useStyles(createStyles);
  return (
    <RecordCard
      title={code || '-'}
      tag={<StatusTag tone={tone} label={status} />}
      onPress={onPress}
      style={styles.card}
    >
      <Text style={styles.facts}>{facts}</Text>
      <View style={styles.goods}>
        <Text style={styles.name}>{goods}</Text>
        <Text style={styles.qty}>{totalQty}</Text>
      </View>
    </RecordCard>
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    card: { marginTop: spacing.md, marginBottom: 0 },
    facts: { ...text.sm, color: colors.textSecondary },
    goods: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: spacing.sm,
      padding: spacing.sm,
      borderRadius: radius.sm,
      backgroundColor: colors.bgPage,
    },
    name: { ...text.sm, flexShrink: 1, color: colors.textSecondary },
    qty: { ...text.md, fontWeight: fontWeight.semibold, color: colors.textPrimary },
  });
