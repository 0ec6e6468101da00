import { StyleSheet, Text, View } from 'react-native';
import type { ProductionOrder } from '@/api/ProductionOrder';
import type { AppTheme, ThemeColors } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { StatusTag, type Tone } from '@/components/basic/StatusTag';
import { StepRow } from '@/components/work/StepRow';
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
  const { colors } = useTheme();
  const { state, isOutsourced } = step;
  const { tone, color } = looks[state];
  const own = isOutsourced ? colors.accentPurple : colors[color];
  const mark = isOutsourced ? '外' : position;
  return (
    <StepRow
      mark={state === 'green' ? '✓' : mark}
      name={step.name}
      tag={isOutsourced && <StatusTag tone="purple" label="外协" />}
      status={step.status}
      tone={tone}
      color={own}
      markColor={isOutsourced || state === 'green' ? own : colors.primary}
      ratio={step.ratio}
      progress={step.progress}
      foot={step.foot}
      isFirst={position === 1}
    />
  );
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    titleExtra: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    count: { ...text.sm, color: colors.textSecondary },
  });
