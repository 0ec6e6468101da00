import type { OutsourceApi } from '@/api/OutsourceApi';
import type { OutsourceOrder } from '@/api/OutsourceOrder';
import { Opened } from '@/app/storeContainer';
import { askForValue } from '@/components/form/askForValue';
import { OutsourceOrderListScreenStore } from './OutsourceOrderListScreenStore';

jest.mock('@/components/form/askForValue', () => ({ askForValue: jest.fn() }));

test('an order that a change has taken out of the list meanwhile is voided as it is by now', async () => {
  const order = { id: 7, ver: 1, remark: '急' } as OutsourceOrder;
  let rows = [order];
  const cancelOutsourceOrder = jest.fn();
  const api = {
    listOutsourceOrders: async () => ({ rows, total: rows.length }),
    getOutsourceOrderDetail: async () => ({ ...order, ver: 2 }),
    cancelOutsourceOrder,
  };
  const store = new OutsourceOrderListScreenStore(api as unknown as OutsourceApi, new Opened({}));
  await store.list.reload();
  store.voidOrder(order);
  rows = [];
  await store.list.reload();
  await jest.mocked(askForValue).mock.lastCall?.[0].send?.('下错单');
  expect(cancelOutsourceOrder).toHaveBeenCalledWith(7, '下错单', 2);
});
