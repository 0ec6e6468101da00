import { StyleSheet } from 'react-native';
import type { FeiTicket } from '@/api/FeiTicketApi';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import * as Light from '@/platform/lightViews';

type Props = {
  ticket: FeiTicket;
  /** The production order stands before the cutting order. */
  orderFirst?: boolean;
};

/** What a bundle holds and where it comes from. */
export function TicketFacts({ ticket, orderFirst = false }: Props) {
  const styles = useStyles(createStyles);
  const { styleColorName, sizeName, quantity, packageCapacity, cuttingOrderCode, orderCode } = ticket;
  const pieces = `${quantity ?? 0} 件`;
  const order = <Fact name="生产单" value={orderCode || '-'} isCode />;
  return (
    <Light.View style={styles.facts}>
      <Fact name="颜色 / 尺码" value={`${styleColorName || '-'} · ${sizeName || '-'}`} />
      <Fact name="件数 / 容量" value={packageCapacity ? `${pieces} / ${packageCapacity}` : pieces} />
      {orderFirst && order}
      {!!cuttingOrderCode && <Fact name="裁床单" value={cuttingOrderCode} isCode />}
      {!orderFirst && order}
    </Light.View>
  );
}

function Fact({ name, value, isCode = false }: { name: string; value: string; isCode?: boolean }) {
  const styles = useStyles(createStyles);
  return (
    <Light.View style={styles.fact}>
      <Light.Text style={styles.name}>{name}</Light.Text>
      <Light.Text style={[styles.value, isCode && styles.code]}>{value}</Light.Text>
    </Light.View>
  );
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    facts: { flex: 1, gap: spacing.xs },
    fact: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.sm },
    name: { ...text.sm, color: colors.textSecondary },
    value: { ...text.sm, flexShrink: 1, textAlign: 'right', color: colors.textPrimary },
    code: { color: colors.textLink },
  });
