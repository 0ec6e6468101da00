import { observer } from 'mobx-react-lite';
import { StocktakingApi, type StocktakingOrderDetailVO } from '@/api/StocktakingApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { injectable, useLocalStore, withLocalStore } from '@/app/storeContainer';
import { useTheme } from '@/app/theme/useTheme';
import { formatDateTime } from '@/components/date/format';
import { DocumentCard, Fact, FactLine } from '../DocumentCard';
import { differenceColor } from '../difference';
import { showPlanPicker } from '../plan/showPlanPicker';
import { StocktakingList } from '../StocktakingList';
import { StocktakingListPage } from '../StocktakingListPage';
import { newOrderOf } from './newOrderOf';

@injectable()
class StocktakingOrderListStore {
  readonly orders = new StocktakingList('order', query => this.api.queryOrderPage(query));

  constructor(private readonly api: StocktakingApi) {}
}

const StocktakingOrderList = observer(() => {
  const { orders } = useLocalStore<StocktakingOrderListStore>();
  const { isInFront, navigate } = useNavigation();
  const { t } = useI18n();
  return (
    <StocktakingListPage
      documents={orders}
      addLabel={t('stocktaking.order.list.create')}
      onAdd={() => showPlanPicker(plan => isInFront() && navigate('StocktakingOrderEdit', newOrderOf(plan)))}
      renderCard={order => (
        <OrderCard order={order} onPress={() => navigate('StocktakingOrderDetail', { id: order.id })} />
      )}
    />
  );
});

export const StocktakingOrderListScreen = withLocalStore(StocktakingOrderList, StocktakingOrderListStore);

function OrderCard({ order, onPress }: { order: StocktakingOrderDetailVO; onPress: () => void }) {
  const { colors } = useTheme();
  const { t } = useI18n();
  const { planCode, batchNo, warehouseName, bizDate, totalQty, totalDiffQty, createdDate } = order;
  const plan = `${t('stocktaking.order.field.planCode')} ${planCode || '-'}`;
  const batch = batchNo ? ` · ${t('stocktaking.order.field.batchNo')} ${batchNo}` : '';
  return (
    <DocumentCard kind="order" document={order} fact={plan + batch} onPress={onPress}>
      <FactLine>
        <Fact value={warehouseName || '-'} />
        <Fact label={t('stocktaking.order.field.bizDate')} value={bizDate || '-'} />
      </FactLine>
      <FactLine>
        <Fact label={t('stocktaking.order.field.totalQty')} value={totalQty ?? 0} />
        <Fact
          label={t('stocktaking.order.field.totalDiffQty')}
          value={totalDiffQty ?? 0}
          color={differenceColor(totalDiffQty, colors)}
        />
        <Fact value={formatDateTime(createdDate)} />
      </FactLine>
    </DocumentCard>
  );
}
