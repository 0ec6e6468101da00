import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { RoundMark } from '@/components/basic/RoundMark';

const steps = [
  { number: 1, label: 'productionOrder.create.basic' },
  { number: 2, label: 'productionOrder.create.sku' },
] as const;

/** Tells how far the form has been filled in. */
export function OrderSteps({ current }: { current: 1 | 2 }) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { t } = useI18n();
  return (
    <View style={styles.steps}>
      {steps.map(({ number, label }) => (
        <View key={number} style={styles.step} aria-current={number === current ? 'step' : undefined}>
          <RoundMark
            label={number}
            color={number <= current ? 'white' : colors.textSecondary}
            backgroundColor={number <= current ? colors.primary : colors.border}
          />
          <Text style={[styles.label, number === current && styles.current]}>{t(label)}</Text>
        </View>
      ))}
    </View>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    steps: {
      flexDirection: 'row',
      paddingVertical: spacing.md,
      paddingHorizontal: spacing.base,
      backgroundColor: colors.bgCard,
    },
    step: { flex: 1, alignItems: 'center', gap: spacing.xs },
    label: { ...text.sm, textAlign: 'center', color: colors.textTertiary },
    current: { fontWeight: fontWeight.semibold, color: colors.primary },
  });
