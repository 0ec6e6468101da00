import type { ProductionOrderApi } from '@/api/ProductionOrderApi';
import type { PurchaseOrderApi } from '@/api/PurchaseOrderApi';
import { Opened } from '@/app/storeContainer';
import { showSupplierPicker } from '@/components/picker/showSupplierPicker';
import { GeneratePurchaseFromOrderScreenStore } from './GeneratePurchaseFromOrderScreenStore';

jest.mock('@/components/picker/showSupplierPicker', () => ({ showSupplierPicker: jest.fn() }));

const settled = () => new Promise(done => setTimeout(done));

test('a supplier is taken although the proposal was read again while he was looked for', async () => {
  const items = [7, 8].map(skuId => ({ skuId, materialId: 1, quantity: 100 }));
  const production = { getMaterialPurchaseDraft: async () => ({ items }) } as unknown as ProductionOrderApi;
  const store = new GeneratePurchaseFromOrderScreenStore(
    production,
    {} as PurchaseOrderApi,
    new Opened({ orderId: 1, category: 'FABRIC' as const }),
  );
  store.editor.open(1);
  await settled();
  store.pickSupplier([store.rows[1]], '修改本条供应商');
  await store.editor.record.catchUp();
  const [[{ onSelect }]] = jest.mocked(showSupplierPicker).mock.calls;
  onSelect({ id: 5, supplierName: '云溪纺织' } as Parameters<typeof onSelect>[0]);
  expect(store.chosen.map(({ skuId, supplierName }) => [skuId, supplierName])).toEqual([
    [7, undefined],
    [8, '云溪纺织'],
  ]);
});
