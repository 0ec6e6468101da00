import { StyleSheet, Text, View } from 'react-native';
import type { ProductionOrder } from '@/api/ProductionOrder';
import type { AppTheme, ThemeColors } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Card } from '@/components/Card';
import { ProgressBar } from '@/components/ProgressBar';
import { RoundMark } from '@/components/RoundMark';
import { StatusTag, type Tone } from '@/components/StatusTag';
import { hasOutsourcing, type PlannedProcess, type PlanState, processPlan } from './processPlan';

const looks: Record<PlanState, { tone: Tone; color: keyof ThemeColors }> = {
  green: { tone: 'success', color: 'success' },
  blue: { tone: 'primary', color: 'primary' },
  orange: { tone: 'warning', color: 'warning' },
  gray: { tone: 'neutral', color: 'textTertiary' },
};

/** The steps of an order and how far each has come; nothing for an order without steps. */
export function ProcessPlanSection({ order }: { order: ProductionOrder }) {
  const styles = useStyles(createStyles);
  const steps = processPlan(order);
  if (steps.length === 0) return null;
  return (
    <Card
      title="工序计划"
      titleExtra={
        <View style={styles.titleExtra}>
          {hasOutsourcing(order) && <StatusTag tone="warning" label="含外协" />}
          <Text style={styles.count}>{`${steps.length} 道工序`}</Text>
        </View>
      }
    >
      {steps.map((step, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a process may stand in the plan twice
        <Step key={at} step={step} position={at + 1} />
      ))}
    </Card>
  );
}

function Step({ step, position }: { step: PlannedProcess; position: number }) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { tone, color } = looks[step.state];
  const own = step.isOutsourced ? colors.accentPurple : colors[color];
  const ground = step.isOutsourced || step.state === 'green' ? own : colors.primary;
  const mark = step.isOutsourced ? '外' : position;
  return (
    <View style={[styles.step, position > 1 && styles.divided]}>
      <View style={styles.line}>
        <RoundMark label={step.state === 'green' ? '✓' : mark} color={own} backgroundColor={`${ground}1A`} />
        <Text numberOfLines={1} style={styles.name}>
          {step.name}
        </Text>
        {step.isOutsourced && <StatusTag tone="purple" label="外协" />}
        <View style={styles.status}>
          <StatusTag tone={tone} label={step.status} dot />
        </View>
      </View>
      <View style={styles.line}>
        <ProgressBar ratio={step.ratio} color={own} height={5} style={styles.bar} />
        <Text style={styles.progress}>{step.progress}</Text>
      </View>
      <Text numberOfLines={1} style={styles.foot}>
        {step.foot}
      </Text>
    </View>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    titleExtra: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    count: { ...text.sm, color: colors.textSecondary },
    step: { gap: spacing.sm, marginHorizontal: spacing.base, paddingVertical: spacing.md },
    divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.divider },
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    name: { ...text.md, flexShrink: 1, fontWeight: fontWeight.medium, color: colors.textPrimary },
    status: { marginLeft: 'auto' },
    bar: { flex: 1 },
    progress: { ...text.sm, color: colors.textSecondary },
    foot: { ...text.sm, color: colors.textTertiary },
  });
