import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import type { OtherMaterial } from '@/api/Material';
import { ProductCenterApi } from '@/api/ProductCenterApi';
import { codeOrName } from '@/api/query';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { injectable, useLocalStore, withLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { formatDateTime } from '@/components/date/format';
import { StatusList } from '@/components/statusList/StatusList';
import { StatusListPage } from '@/components/statusList/StatusListPage';
import { parseNumber, round } from '@/components/values/number';
import { MaterialCard } from './MaterialCard';
import { nameOf } from './materialList';

@injectable()
class OtherMaterialListScreenStore {
  readonly materials = new StatusList<OtherMaterial, 'flag'>({
    field: 'flag',
    enabled: 1,
    disabled: 0,
    nameOf,
    fetchPage: ({ keyword, ...page }, flag) =>
      this.api.queryOtherMaterialPage({
        ...page,
        ...codeOrName(keyword),
        flag,
        orderBy: 'sort_order ASC, id ASC',
      }),
    changeStatus: ({ id }, flag) =>
      flag === 1 ? this.api.enableOtherMaterial(id) : this.api.disableOtherMaterial(id),
  });

  constructor(private readonly api: ProductCenterApi) {}
}

const OtherMaterialList = observer(() => {
  const { materials } = useLocalStore<OtherMaterialListScreenStore>();
  const styles = useStyles(createStyles);
  const { navigate } = useNavigation();
  const { t } = useI18n();
  const word = (name: 'sortOrder' | 'createdDate' | 'defaultPrice' | 'currency') =>
    t(`otherMaterialList.card.${name}`);
  const priceOf = (material: OtherMaterial) => {
    const price = parseNumber(material.price);
    return price === undefined ? '-' : word('currency') + round(price, 4);
  };
  return (
    <StatusListPage
      title={t('otherMaterialList.title')}
      records={materials}
      placeholder={t('otherMaterialList.searchPlaceholder')}
      onAdd={() => navigate('OtherMaterialEditor')}
      renderCard={(material, card) => (
        <MaterialCard
          {...card}
          material={material}
          facts={[
            word('sortOrder') + (material.sortOrder ?? '-'),
            word('createdDate') + formatDateTime(material.createdDate),
          ]}
          onPress={() => navigate('OtherMaterialEditor', { material })}
        >
          <Text style={styles.label}>{word('defaultPrice')}</Text>
          <Text style={styles.price}>{priceOf(material)}</Text>
        </MaterialCard>
      )}
    />
  );
});

export const OtherMaterialListScreen = withLocalStore(OtherMaterialList, OtherMaterialListScreenStore);

const createStyles = ({ colors, fontWeight, text }: AppTheme) =>
  StyleSheet.create({
    label: { ...text.sm, color: colors.textSecondary },
    price: { ...text.md, fontWeight: fontWeight.semibold, color: colors.textPrimary },
  });
