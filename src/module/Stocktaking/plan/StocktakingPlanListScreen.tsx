import { observer } from 'mobx-react-lite';
import { StocktakingApi } from '@/api/StocktakingApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { injectable, useLocalStore, withLocalStore } from '@/app/storeContainer';
import { formatDateTime } from '@/components/date/format';
import { DocumentCard, Fact, FactLine } from '../DocumentCard';
import { MaterialTypeTag } from '../MaterialTypeTag';
import { StocktakingList } from '../StocktakingList';
import { StocktakingListPage } from '../StocktakingListPage';

@injectable()
class StocktakingPlanListStore {
  readonly plans = new StocktakingList('plan', query => this.api.queryPlanPage(query));

  constructor(private readonly api: StocktakingApi) {}
}

const StocktakingPlanList = observer(() => {
  const { plans } = useLocalStore<StocktakingPlanListStore>();
  const { navigate } = useNavigation();
  const { t } = useI18n();
  return (
    <StocktakingListPage
      documents={plans}
      addLabel={t('stocktaking.plan.list.create')}
      onAdd={() => navigate('StocktakingPlanCreate')}
      renderCard={plan => (
        <DocumentCard
          kind="plan"
          document={plan}
          fact={`${plan.warehouseName || '-'} · ${t('stocktaking.plan.field.bizDate')} ${plan.bizDate || '-'}`}
          onPress={() => navigate('StocktakingPlanDetail', { id: plan.id })}
        >
          <FactLine>
            <MaterialTypeTag type={plan.materialType} />
            <Fact label={t('stocktaking.plan.field.createdDate')} value={formatDateTime(plan.createdDate)} />
          </FactLine>
        </DocumentCard>
      )}
    />
  );
});

export const StocktakingPlanListScreen = withLocalStore(StocktakingPlanList, StocktakingPlanListStore);
