import { observer } from 'mobx-react-lite';
import { StocktakingApi } from '@/api/StocktakingApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { injectable, useLocalStore, withLocalStore } from '@/app/storeContainer';
import { formatDateTime } from '@/components/date/format';
import { DocumentCard, Fact, FactLine } from '../DocumentCard';
import { showProcessPlanPicker } from '../plan/showPlanPicker';
import { StocktakingList } from '../StocktakingList';
import { StocktakingListPage } from '../StocktakingListPage';
import { scopeText } from '../scopeText';

@injectable()
class StocktakingProcessListStore {
  readonly processes = new StocktakingList('process', query => this.api.queryProcessPage(query));

  constructor(private readonly api: StocktakingApi) {}
}

const StocktakingProcessList = observer(() => {
  const { processes } = useLocalStore<StocktakingProcessListStore>();
  const { navigate } = useNavigation();
  const { t } = useI18n();
  return (
    <StocktakingListPage
      documents={processes}
      addLabel={t('stocktaking.plan.action.executeProcess')}
      onAdd={() => showProcessPlanPicker(({ id }) => navigate('StocktakingProcessCreate', { planId: id }))}
      renderCard={process => (
        <DocumentCard
          kind="process"
          document={process}
          fact={`${t('stocktaking.process.field.planCode')} ${process.planCode || '-'}`}
          onPress={() => navigate('StocktakingProcessDetail', { id: process.id })}
        >
          <FactLine>
            <Fact value={process.warehouseName || '-'} />
            <Fact label={t('stocktaking.process.field.scope')} value={scopeText(process.processScope, t)} />
          </FactLine>
          <FactLine>
            <Fact label={t('stocktaking.process.field.bizDate')} value={process.bizDate || '-'} />
            <Fact
              label={t('stocktaking.process.field.executedAt')}
              value={formatDateTime(process.executedAt)}
            />
          </FactLine>
        </DocumentCard>
      )}
    />
  );
});

export const StocktakingProcessListScreen = withLocalStore(
  StocktakingProcessList,
  StocktakingProcessListStore,
);
