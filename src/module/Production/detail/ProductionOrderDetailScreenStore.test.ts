import { when } from 'mobx';
import type { ProductionOrderApi } from '@/api/ProductionOrderApi';
import type { OrderRecords } from './OrderRecords';
import { ProductionOrderDetailScreenStore } from './ProductionOrderDetailScreenStore';

test('the steps that are shown stay when only the order could be read again', async () => {
  const steps = [{ processName: '车缝' }];
  const listed = jest.fn().mockResolvedValueOnce({ rows: [{ id: 5, processRouteItems: steps }] });
  const api = { getProductionOrderDetail: async (id: number) => ({ id }), listProductionOrders: listed };
  const records = { load() {} } as unknown as OrderRecords;
  const { order } = new ProductionOrderDetailScreenStore(api as unknown as ProductionOrderApi, records);
  order.open(5);
  await when(() => !!order.value);

  listed.mockRejectedValue(new Error());
  await order.refresh();
  expect(listed).toHaveBeenCalledTimes(2);
  expect(order.value?.processRouteItems).toEqual(steps);
});
