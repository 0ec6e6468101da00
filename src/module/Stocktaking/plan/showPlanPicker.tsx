import { StyleSheet, Text, View } from 'react-native';
import { pageAmong, readAllPages } from '@/api/readPage';
import { type StocktakingPlanDetailVO as Plan, PlanStatus, StocktakingApi } from '@/api/StocktakingApi';
import { t } from '@/app/i18n/i18n';
import { container } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { StatusTag } from '@/components/basic/StatusTag';
import { rowsNotIn } from '@/components/list/pages';
import { tellFailure } from '@/components/load/failure';
import { readFirst } from '@/components/load/readFirst';
import type { PickerOptions } from '@/components/picker/PickerModal';
import { showPickerModal } from '@/components/picker/showPickerModal';
import { listedStatusLook } from '../documentStatus';
import { MaterialTypeTag } from '../MaterialTypeTag';

type OnSelect = (plan: Plan) => void;

const showPlans = (
  picker: Pick<PickerOptions<Plan>, 'title' | 'emptyText' | 'fetchPage' | 'renderItem' | 'onSelect'>,
) =>
  showPickerModal({
    ...picker,
    searchPlaceholder: t('stocktaking.plan.list.searchPlaceholder'),
    heightRatio: 0.9,
  });

/** Lets the user choose the plan that he counts for: those that can still be counted, the newest first. */
export function showPlanPicker(onSelect: OnSelect) {
  const api = container.resolve(StocktakingApi);
  let plans: Plan[] = [];
  return showPlans({
    title: t('stocktaking.common.selectPlan'),
    emptyText: t('stocktaking.common.noAvailablePlan'),
    fetchPage: async ({ keyword, ...page }) => {
      if (page.pageNo === 1) plans = await countablePlans(api, keyword);
      return pageAmong(plans, page);
    },
    renderItem: ({ item }) => <PlanRow plan={item} hasStatus />,
    // Some lists know too little of a plan to count for it.
    onSelect: plan =>
      plan.warehouseId && plan.materialType
        ? onSelect(plan)
        : readFirst(() => api.getPlanDetail(plan.id), onSelect),
  });
}

/** Lets the user choose the plan that he executes: one that has been counted. */
export function showProcessPlanPicker(onSelect: OnSelect) {
  const api = container.resolve(StocktakingApi);
  return showPlans({
    title: t('stocktaking.common.selectPlanProcessing'),
    emptyText: t('stocktaking.common.noAvailableProcessingPlan'),
    fetchPage: ({ keyword, ...page }) =>
      api.queryPlanPage({ status: PlanStatus.PROCESSING, code: keyword || undefined, ...page }),
    renderItem: ({ item }) => <PlanRow plan={item} />,
    onSelect,
  });
}

/** The server lists one status at a time. When one of them fails, the plans of the other can still be chosen. */
async function countablePlans(api: StocktakingApi, keyword: string) {
  const answers = await Promise.allSettled(
    [PlanStatus.PENDING, PlanStatus.PROCESSING].map(status =>
      readAllPages(page => api.queryPlanPage({ status, code: keyword || undefined, ...page }), 20),
    ),
  );
  const plans = answers.flatMap(answer => (answer.status === 'fulfilled' ? answer.value : []));
  const failure = answers.find(answer => answer.status === 'rejected');
  if (failure && plans.length === 0) throw failure.reason;
  if (failure) tellFailure(failure.reason, 'toast');
  // One that is being counted right now may come under both.
  const known = rowsNotIn([], plans, ({ id }) => id);
  const madeAt = ({ createdDate }: Plan) => createdDate ?? '';
  return known.toSorted((a, b) => madeAt(b).localeCompare(madeAt(a)));
}

function PlanRow({ plan, hasStatus }: { plan: Plan; hasStatus?: boolean }) {
  const styles = useStyles(createStyles);
  const type = <MaterialTypeTag type={plan.materialType} />;
  return (
    <View style={styles.plan}>
      <View style={styles.line}>
        <Text style={styles.code}>{plan.code || '-'}</Text>
        {hasStatus ? <StatusTag {...listedStatusLook('plan', plan.status)} dot /> : type}
      </View>
      <View style={styles.line}>
        {hasStatus && type}
        <Text style={styles.fact}>{plan.warehouseName || '-'}</Text>
      </View>
      {hasStatus && (
        <Text style={styles.fact}>{`${t('stocktaking.plan.field.bizDate')} ${plan.bizDate || '-'}`}</Text>
      )}
    </View>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    plan: { gap: spacing.xs },
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    code: { ...text.base, flex: 1, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    fact: { ...text.sm, flexShrink: 1, minWidth: 0, color: colors.textSecondary },
  });
