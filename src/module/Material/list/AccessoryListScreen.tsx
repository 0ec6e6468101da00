import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import type { Accessory } from '@/api/Material';
import { ProductCenterApi } from '@/api/ProductCenterApi';
import { codeOrName } from '@/api/query';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { injectable, useLocalStore, withLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { fromZvDocCaptions } from '@/components/image/captions';
import { StatusList } from '@/components/statusList/StatusList';
import { StatusListPage } from '@/components/statusList/StatusListPage';
import { MaterialCard } from './MaterialCard';
import { latestFirst, nameOf } from './materialList';

@injectable()
class AccessoryListScreenStore {
  readonly accessories = new StatusList<Accessory, 'status'>({
    field: 'status',
    enabled: 'active',
    disabled: 'inactive',
    nameOf,
    fetchPage: ({ keyword, ...page }, status) =>
      this.api.queryAccessoryPage({ ...page, ...codeOrName(keyword), status, orderBy: latestFirst }),
    changeStatus: ({ id }, status) => this.api.updateAccessory(id, { status }),
  });

  constructor(private readonly api: ProductCenterApi) {}
}

const AccessoryList = observer(() => {
  const { accessories } = useLocalStore<AccessoryListScreenStore>();
  const styles = useStyles(createStyles);
  const { navigate } = useNavigation();
  const { t } = useI18n();
  return (
    <StatusListPage
      title={t('accessoryList.title')}
      records={accessories}
      placeholder={t('accessoryList.searchPlaceholder')}
      onAdd={() => navigate('AccessoryEditor')}
      renderCard={(accessory, card) => (
        <MaterialCard
          {...card}
          material={accessory}
          pictures={fromZvDocCaptions(accessory.zvDocCaptions, 'centerDocIds')}
          facts={[accessory.categoryName, accessory.material, accessory.supplierName]}
          onPress={() => navigate('AccessoryDetail', { accessoryId: accessory.id })}
        >
          <Text style={styles.count}>
            {`${t('accessoryList.card.skuCountLabel')} ${accessory.skuCount ?? 0}`}
          </Text>
        </MaterialCard>
      )}
    />
  );
});

export const AccessoryListScreen = withLocalStore(AccessoryList, AccessoryListScreenStore);

const createStyles = ({ colors, text }: AppTheme) =>
  StyleSheet.create({ count: { ...text.sm, marginLeft: 'auto', color: colors.textSecondary } });
