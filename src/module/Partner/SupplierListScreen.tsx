import { observer } from 'mobx-react-lite';
import { type Supplier, SupplierApi } from '@/api/SupplierApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { injectable, useLocalStore, withLocalStore } from '@/app/storeContainer';
import { StatusList } from '@/components/statusList/StatusList';
import { StatusListPage } from '@/components/statusList/StatusListPage';
import { PartnerCard } from './PartnerCard';
import { supplierTypes } from './supplierTypes';

@injectable()
class SupplierListScreenStore {
  readonly suppliers = new StatusList<Supplier, 'status'>({
    field: 'status',
    enabled: 'ACTIVE',
    disabled: 'INACTIVE',
    nameOf: ({ supplierName, supplierCode }) => supplierName || supplierCode || '',
    fetchPage: (page, status) => this.api.querySupplierFullPage({ ...page, status }),
    changeStatus: ({ id }, status) => this.api.setSupplierStatus(id, status),
  });

  constructor(private readonly api: SupplierApi) {}
}

const SupplierList = observer(() => {
  const { suppliers } = useLocalStore<SupplierListScreenStore>();
  const { navigate } = useNavigation();
  const { t } = useI18n();
  return (
    <StatusListPage
      title={t('supplier.list.title')}
      records={suppliers}
      placeholder={t('supplier.list.searchPlaceholder')}
      emptyText={t('supplier.list.empty')}
      onAdd={() => navigate('SupplierEditor', { mode: 'edit' })}
      renderCard={(supplier, card) => (
        <PartnerCard
          {...card}
          partner={supplier}
          code={supplier.supplierCode}
          name={supplier.supplierName}
          kinds={supplierTypes(supplier.supplierType).map(type => t(`supplier.types.${type}`) || type)}
          onPress={() => navigate('SupplierEditor', { supplier, mode: 'view' })}
        />
      )}
    />
  );
});

export const SupplierListScreen = withLocalStore(SupplierList, SupplierListScreenStore);
