import type { InventoryApi } from '@/api/InventoryApi';
import type { ProductionInboundApi } from '@/api/ProductionInboundApi';
import type { ProductionOrderApi } from '@/api/ProductionOrderApi';
import { Opened } from '@/app/storeContainer';
import type { UserStore } from '@/app/UserStore';
import { ProductionInboundBatchSummaryScreenStore } from './ProductionInboundBatchSummaryScreenStore';

const settled = () => new Promise(done => setTimeout(done));

test('a warehouse that was chosen as the only one stays when there are more of them later', async () => {
  let rows = [{ id: 5, name: '成品一仓' }];
  const inventory = { queryFinishedWarehousePage: async () => ({ rows, total: rows.length }) };
  const { terms } = new ProductionInboundBatchSummaryScreenStore(
    {} as ProductionOrderApi,
    {} as ProductionInboundApi,
    inventory as unknown as InventoryApi,
    {} as UserStore,
    new Opened({ selectedOrderIds: [] }),
  );
  terms.record.open();
  await settled();
  expect(terms.draft).toMatchObject({ warehouseId: 5, warehouseName: '成品一仓' });
  rows = [{ id: 9, name: '成品二仓' }, ...rows];
  terms.reloadQuietly();
  await settled();
  expect([terms.draft.warehouseId, terms.isTouched]).toEqual([5, false]);
});
