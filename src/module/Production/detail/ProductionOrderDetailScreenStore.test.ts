import { when } from 'mobx';
import type { ProductionOrderDetail } from '@/api/ProductionOrder';
import type { ProductionOrderApi } from '@/api/ProductionOrderApi';
import { alert } from '@/platform/alert';
import type { OrderRecords } from './OrderRecords';
import { ProductionOrderDetailScreenStore } from './ProductionOrderDetailScreenStore';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));

const records = { load() {} } as unknown as OrderRecords;

test('the steps that are shown stay when only the order could be read again', async () => {
  const steps = [{ processName: '车缝' }];
  const listed = jest.fn().mockResolvedValueOnce({ rows: [{ id: 5, processRouteItems: steps }] });
  const api = { getProductionOrderDetail: async (id: number) => ({ id }), listProductionOrders: listed };
  const { order } = new ProductionOrderDetailScreenStore(api as unknown as ProductionOrderApi, records);
  order.open(5);
  await when(() => !!order.value);

  listed.mockRejectedValue(new Error());
  await order.refresh();
  expect(listed).toHaveBeenCalledTimes(2);
  expect(order.value?.processRouteItems).toEqual(steps);
});

test('an order that has begun since the user looked is voided only once he has seen that', async () => {
  const cancelProductionOrder = jest.fn(async () => {});
  const seen = { id: 5, status: 'ORDERED', inboundQty: 0 } as ProductionOrderDetail;
  const now = { ...seen, status: 'IN_PROGRESS', inboundQty: 40 } as ProductionOrderDetail;
  const api = { getProductionOrderDetail: async () => now, cancelProductionOrder };
  const store = new ProductionOrderDetailScreenStore(api as unknown as ProductionOrderApi, records);
  jest.mocked(alert).mockImplementation((_title, _message, buttons) => buttons?.at(-1)?.onPress?.());
  await store.voidOrder(seen);
  expect(cancelProductionOrder).not.toHaveBeenCalled();
  expect(alert).toHaveBeenLastCalledWith(
    '数据已有变化，请核对后再提交',
    '状态 · 已下单 → 生产中\n已入库 · 0 → 40',
  );
  await store.voidOrder(now);
  expect(cancelProductionOrder).toHaveBeenCalledTimes(1);
});
