import { PurchaseOrderApi } from '@/api/PurchaseOrderApi';
import { container, Opened } from '@/app/storeContainer';
import { fakeServer } from '@/services/fakeServer';
import { PurchaseOrderListScreenStore } from './PurchaseOrderListScreenStore';

const settled = () => new Promise(done => setTimeout(done));

test('what the list was opened for can be changed in the filter, but not cleared', async () => {
  const sent = fakeServer({ code: 0, data: { rows: [], count: 0 } });
  const opened = new Opened({ materialType: 'FABRIC' as const });
  const store = new PurchaseOrderListScreenStore(container.resolve(PurchaseOrderApi), opened);
  store.list.open();
  await settled();
  store.list.setKeyword(' CG01 ');
  for (const value of [{ status: 'DRAFT' } as const, { materialType: 'ACCESSORY' } as const, {}]) {
    store.filter.apply(value);
    await settled();
  }
  const purchaseOrderCode = 'CG01';
  expect(sent.map(({ body }) => body)).toEqual([
    { materialType: 'FABRIC' },
    { materialType: 'FABRIC', status: 'DRAFT', purchaseOrderCode },
    { materialType: 'ACCESSORY', purchaseOrderCode },
    { materialType: 'FABRIC', purchaseOrderCode },
  ]);
  expect(store.filter.isChanged).toBe(true);
});
