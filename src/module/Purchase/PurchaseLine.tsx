import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { PurchaseInboundItemVO } from '@/api/PurchaseInboundApi';
import type { PurchaseOrderItemVO } from '@/api/PurchaseOrderApi';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { MaterialLine } from '@/components/material/MaterialLine';
import { formatNumber } from '@/components/values/number';

type Props = {
  line: PurchaseOrderItemVO | PurchaseInboundItemVO;
  /** How much of it, in words. */
  qty: string;
  note?: string;
  isLast?: boolean;
  /** Compares it with what has come or was to come: an `Arrival`. */
  children?: ReactNode;
};

/** One material of an order or a delivery, with what it costs. */
export function PurchaseLine({ line, qty, ...rest }: Props) {
  const styles = useStyles(createStyles);
  return (
    <MaterialLine
      {...rest}
      line={line}
      pictureSize={56}
      end={
        <View style={styles.end}>
          <Text style={styles.amount}>{`¥ ${formatNumber(line.amount ?? 0, 3)}`}</Text>
          <Text style={styles.price}>{`¥${line.unitPrice || 0} × ${qty}`}</Text>
        </View>
      }
    />
  );
}

type ArrivalProps = {
  text: string;
  /** What differs or is missing, in this colour. */
  rest: string;
  color: string;
  /** For what has arrived, whatever is missing. */
  isGreen?: boolean;
};

export function Arrival({ text, rest, color, isGreen }: ArrivalProps) {
  const styles = useStyles(createStyles);
  return (
    <View style={[styles.arrival, isGreen && styles.green]}>
      <Text style={[styles.text, isGreen && { color }]}>{text}</Text>
      <Text style={[styles.text, { color }]}>{rest}</Text>
    </View>
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    end: { alignItems: 'flex-end', gap: spacing.xxs },
    amount: { ...text.md, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    price: { ...text.sm, textAlign: 'right', color: colors.textSecondary },
    arrival: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      columnGap: spacing.sm,
      paddingHorizontal: spacing.sm,
      paddingVertical: spacing.xs,
      borderRadius: radius.sm,
      backgroundColor: colors.bgPage,
    },
    green: { backgroundColor: colors.successLight },
    text: { ...text.sm, color: colors.textSecondary },
  });
