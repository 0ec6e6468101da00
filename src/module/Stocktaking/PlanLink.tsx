import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { LabelValue } from '@/components/basic/LabelValue';

/** The plan that a count or process belongs to, and the way there. */
export function PlanLink({ planId, planCode }: { planId?: number | null; planCode?: string | null }) {
  const { navigate } = useNavigation();
  const { t } = useI18n();
  return (
    <LabelValue
      label={t('stocktaking.order.field.planCode')}
      value={planCode}
      onPress={planId ? () => navigate('StocktakingPlanDetail', { id: planId }) : undefined}
    />
  );
}
