import { container } from '@/app/storeContainer';
import { fakeServer } from '@/services/fakeServer';
import { InventoryTransferApi } from './InventoryTransferApi';
import { OutsourceApi } from './OutsourceApi';
import { ProductionOrderApi } from './ProductionOrderApi';
import { StocktakingApi } from './StocktakingApi';

test.each([
  ['a production order', () => container.resolve(ProductionOrderApi).getProductionOrderDetail(7)],
  ['an outsource order', () => container.resolve(OutsourceApi).getOutsourceOrderDetail(7)],
  ['a transfer', () => container.resolve(InventoryTransferApi).getTransferOutDetail(7)],
  ['a count', () => container.resolve(StocktakingApi).getOrderDetail(7)],
])('%s whose own reply leaves out its id is known by the one that it was asked for by', async (_, read) => {
  fakeServer({ code: 0, data: { remark: '急用' } });
  expect(await read()).toEqual({ id: 7, remark: '急用' });
});
