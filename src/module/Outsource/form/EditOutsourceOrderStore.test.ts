import type { OutsourceApi } from '@/api/OutsourceApi';
import type { OutsourceOrderDetail } from '@/api/OutsourceOrder';
import type { Navigation } from '@/app/navigation/useNavigation';
import { EditOutsourceOrderStore } from './EditOutsourceOrderStore';

test('an order that is paid meanwhile takes back factory, price and quantities; the rest is saved', async () => {
  const skuItems = [{ id: 1, colorId: 3, sizeId: 4, sentQty: 20 }];
  let order = { id: 7, ver: 1, factoryId: 2, unitPrice: 8, skuItems } as OutsourceOrderDetail;
  const updateOutsourceOrder = jest.fn();
  const api = { getOutsourceOrderDetail: async () => order, updateOutsourceOrder };
  const store = new EditOutsourceOrderStore(api as unknown as OutsourceApi);
  const { editor } = store;
  editor.open(7);
  await editor.record.catchUp();
  editor.set({
    factoryId: 9,
    factoryName: '明泽制衣',
    unitPrice: '9.5',
    qty: { '3_4': 25 },
    remark: '周五前要',
  });
  order = { ...order, ver: 2, paidBillNo: 'FK0009' };
  await editor.reloadQuietly();
  await store.save({ isInFront: () => false, onReturn() {} } as unknown as Navigation);
  const [, { ver, factoryId, unitPrice, remark, ...sent }] = updateOutsourceOrder.mock.lastCall;
  expect([ver, factoryId, unitPrice, remark]).toEqual([2, 2, 8, '周五前要']);
  expect(sent.skuItems).toEqual([{ colorId: 3, sizeId: 4, sentQty: 20 }]);
});
