import { observer } from 'mobx-react-lite';
import { type Factory, FactoryApi } from '@/api/FactoryApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { injectable, useLocalStore, withLocalStore } from '@/app/storeContainer';
import { StatusList } from '@/components/statusList/StatusList';
import { StatusListPage } from '@/components/statusList/StatusListPage';
import { PartnerCard } from './PartnerCard';

@injectable()
class FactoryListScreenStore {
  readonly factories = new StatusList<Factory, 'status'>({
    field: 'status',
    enabled: 'ACTIVE',
    disabled: 'INACTIVE',
    nameOf: ({ factoryName, factoryCode }) => factoryName || factoryCode || '',
    fetchPage: (page, status) => this.api.queryFactoryPage({ ...page, status }),
    changeStatus: ({ id }, status) => this.api.setFactoryStatus(id, status),
  });

  constructor(private readonly api: FactoryApi) {}
}

const FactoryList = observer(() => {
  const { factories } = useLocalStore<FactoryListScreenStore>();
  const { navigate } = useNavigation();
  const { t } = useI18n();
  return (
    <StatusListPage
      title={t('factory.list.title')}
      records={factories}
      placeholder={t('factory.list.searchPlaceholder')}
      emptyText={t('factory.list.empty')}
      onAdd={() => navigate('FactoryEditor', { mode: 'edit' })}
      renderCard={(factory, card) => (
        <PartnerCard
          {...card}
          partner={factory}
          code={factory.factoryCode}
          name={factory.factoryName}
          kinds={[
            t(`factory.types.${factory.factoryType}`) || factory.factoryType,
            t(`factory.processingTypes.${factory.processingType}`) || factory.processingType,
          ]}
          onPress={() => navigate('FactoryEditor', { factory, mode: 'view' })}
        />
      )}
    />
  );
});

export const FactoryListScreen = withLocalStore(FactoryList, FactoryListScreenStore);
