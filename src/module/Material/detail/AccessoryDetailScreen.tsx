import { observer } from 'mobx-react-lite';
import type { Accessory } from '@/api/Material';
import { ProductCenterApi } from '@/api/ProductCenterApi';
import { PurchaseOrderApi } from '@/api/PurchaseOrderApi';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { injectable, useLocalStore, withLocalStore } from '@/app/storeContainer';
import { EmptyView } from '@/components/basic/EmptyView';
import { fromZvDocCaptions } from '@/components/image/captions';
import { RecordPage } from '@/components/record/RecordPage';
import { numberText } from '@/components/values/number';
import { SkuRow } from '../SkuRow';
import { MaterialDetail } from './MaterialDetail';
import { type Facts, MaterialSummary } from './MaterialSummary';
import { UsesSection } from './UsesSection';

@injectable()
class AccessoryDetailScreenStore {
  readonly detail: MaterialDetail<Accessory>;

  constructor(api: ProductCenterApi, purchases: PurchaseOrderApi) {
    this.detail = new MaterialDetail({
      type: 'ACCESSORY',
      read: id => api.getAccessoryById(id),
      readStyles: id => api.getRelatedStylesByAccessory(id),
      purchases,
      missingId: '未找到辅料',
    });
  }
}

const factsOf = (accessory: Accessory): Facts => [
  ['分类', accessory.categoryName],
  ['供应商', accessory.supplierName],
  ['材质', accessory.material],
  ['使用单位', accessory.unitLabel],
  ['采购单位', accessory.purchaseUnitLabel],
  accessory.enableUnitConversion && [
    '换算比',
    numberText(accessory.conversionRate) && `1 : ${accessory.conversionRate}`,
  ],
];

const AccessoryDetail = observer(() => {
  const { detail } = useLocalStore<AccessoryDetailScreenStore>();
  const { accessoryId } = useParams<'AccessoryDetail'>();
  const { navigate } = useNavigation();
  return (
    <RecordPage
      title="辅料详情"
      record={detail.material}
      id={accessoryId}
      rightItem="编辑"
      onRightItemClick={() => accessoryId && navigate('AccessoryEditor', { accessoryId })}
    >
      {accessory => {
        const skus = (accessory.skus ?? []).filter(({ isDeleted }) => Number(isDeleted) !== 1);
        return (
          <>
            <MaterialSummary
              material={accessory}
              pictures={fromZvDocCaptions(accessory.zvDocCaptions, 'centerDocIds')}
              isEnabled={accessory.status !== 'inactive'}
              figures={[
                ['SKU 总数', `${skus.length} 个`],
                ['已停用', `${accessory.disabledSkus?.length ?? 0} 个`],
              ]}
              facts={factsOf(accessory)}
            />
            <UsesSection detail={detail} materialId={accessory.id} skuTitle={`色号 / 规格·${skus.length}`}>
              {skus.map(({ id, color, spec, price }) => (
                <SkuRow key={id} title={[color || '—', spec].filter(Boolean).join(' · ')} price={price} />
              ))}
              {!skus.length && <EmptyView title="暂无 SKU" />}
            </UsesSection>
          </>
        );
      }}
    </RecordPage>
  );
});

export const AccessoryDetailScreen = withLocalStore(AccessoryDetail, AccessoryDetailScreenStore);
