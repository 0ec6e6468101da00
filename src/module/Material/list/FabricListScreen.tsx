import { observer } from 'mobx-react-lite';
import type { Fabric } from '@/api/Material';
import { ProductCenterApi } from '@/api/ProductCenterApi';
import { codeOrName } from '@/api/query';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { injectable, useLocalStore, withLocalStore } from '@/app/storeContainer';
import { StatusList } from '@/components/statusList/StatusList';
import { StatusListPage } from '@/components/statusList/StatusListPage';
import { FabricCard } from './FabricCard';
import { latestFirst, nameOf } from './materialList';

@injectable()
class FabricListScreenStore {
  readonly fabrics = new StatusList<Fabric, 'flag'>({
    field: 'flag',
    enabled: 1,
    disabled: 0,
    nameOf,
    fetchPage: ({ keyword, ...page }, flag) =>
      this.api.queryFabricPage({ ...page, ...codeOrName(keyword), flag, orderBy: latestFirst }),
    changeStatus: ({ id }, flag) => this.api.updateFabric(id, { flag }),
  });

  constructor(private readonly api: ProductCenterApi) {}
}

const FabricList = observer(() => {
  const { fabrics } = useLocalStore<FabricListScreenStore>();
  const { navigate } = useNavigation();
  const { t } = useI18n();
  return (
    <StatusListPage
      title={t('fabricList.title')}
      records={fabrics}
      placeholder={t('fabricList.searchPlaceholder')}
      onAdd={() => navigate('FabricEditor')}
      renderCard={(fabric, card) => (
        <FabricCard
          {...card}
          fabric={fabric}
          onPress={() => navigate('FabricDetail', { fabricId: fabric.id })}
        />
      )}
    />
  );
});

export const FabricListScreen = withLocalStore(FabricList, FabricListScreenStore);
