import { observer } from 'mobx-react-lite';
import { PlanStatus, type StocktakingPlanDetailVO } from '@/api/StocktakingApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { LabelValue } from '@/components/basic/LabelValue';
import { formatDateOnly, formatDateTime } from '@/components/date/format';
import { RecordPage } from '@/components/record/RecordPage';
import { DocumentHead } from '../DocumentHead';
import { newOrderOf } from '../order/newOrderOf';
import { OrdersSection, ProcessesSection } from './PlanSections';
import type { CountedPlan } from './readPlan';
import { StocktakingPlanDetailStore } from './StocktakingPlanDetailStore';

const StocktakingPlanDetail = observer(() => {
  const store = useLocalStore<StocktakingPlanDetailStore>();
  const { id } = useParams<'StocktakingPlanDetail'>();
  const { t } = useI18n();
  return (
    <RecordPage
      title={t('stocktaking.plan.detail.title')}
      record={store.plan}
      id={id}
      footer={counted => isOpen(counted.plan) && <Actions counted={counted} />}
    >
      {({ plan, orders, processes }) => (
        <>
          <DocumentHead kind="plan" document={plan}>
            <LabelValue label={t('stocktaking.plan.field.warehouseName')} value={plan.warehouseName} />
            <LabelValue label={t('stocktaking.plan.field.bizDate')} value={formatDateOnly(plan.bizDate)} />
            <LabelValue label={t('stocktaking.plan.field.remark')} value={plan.remark} />
            <LabelValue
              label={t('stocktaking.plan.field.createdDate')}
              value={formatDateTime(plan.createdDate)}
            />
          </DocumentHead>
          <OrdersSection orders={orders} />
          <ProcessesSection processes={processes} />
        </>
      )}
    </RecordPage>
  );
});

export const StocktakingPlanDetailScreen = withLocalStore(StocktakingPlanDetail, StocktakingPlanDetailStore);

const isOpen = ({ status }: StocktakingPlanDetailVO) =>
  status === PlanStatus.PENDING || status === PlanStatus.PROCESSING;

/** What comes next for a plan. */
const Actions = observer(({ counted }: { counted: CountedPlan }) => {
  const store = useLocalStore<StocktakingPlanDetailStore>();
  const { navigate } = useNavigation();
  const { t } = useI18n();
  const { plan } = counted;
  return (
    <ActionBar>
      {plan.status === PlanStatus.PENDING ? (
        <Button
          kind="dangerOutline"
          label={t('stocktaking.plan.action.void')}
          disabled={store.submit.isBusy}
          onPress={() => store.voidPlan(plan)}
        />
      ) : (
        <Button
          kind="secondary"
          label={t('stocktaking.plan.action.executeProcess')}
          // Whoever comes back from a count of his own would be told of it as a change.
          isBusy={!!store.plan.loading.kind}
          onPress={() => navigate('StocktakingProcessCreate', { planId: plan.id, seen: counted })}
        />
      )}
      <Button
        label={t('stocktaking.plan.action.createOrder')}
        onPress={() => navigate('StocktakingOrderEdit', newOrderOf(plan))}
      />
    </ActionBar>
  );
});
