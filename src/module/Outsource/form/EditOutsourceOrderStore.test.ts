import type { OutsourceApi } from '@/api/OutsourceApi';
import type { OutsourceOrderDetail } from '@/api/OutsourceOrder';
import type { Navigation } from '@/app/navigation/useNavigation';
import { alert } from '@/platform/alert';
import { DLError, NetErrorType } from '@/services/http';
import { EditOutsourceOrderStore } from './EditOutsourceOrderStore';

// Whatever is told is closed at once.
jest.mock('@/platform/alert', () => ({
  alert: jest.fn((_title, _text, buttons) => buttons?.[0]?.onPress?.()),
}));

async function edit(receivedQty = 0) {
  const skuItems = [
    { id: 1, colorId: 3, colorName: '深棕', sizeId: 4, sizeName: '100', sentQty: 20, receivedQty },
  ];
  let order = { id: 7, ver: 1, factoryId: 2, unitPrice: 8, skuItems } as OutsourceOrderDetail;
  const updateOutsourceOrder = jest.fn();
  const api = { getOutsourceOrderDetail: async () => order, updateOutsourceOrder };
  const store = new EditOutsourceOrderStore(api as unknown as OutsourceApi);
  const { editor } = store;
  editor.open(7);
  await editor.record.catchUp();
  const goBack = jest.fn();
  const save = () => store.save({ isInFront: () => true, onReturn() {}, goBack } as unknown as Navigation);
  const pay = (stored: Partial<OutsourceOrderDetail> = {}) => {
    order = { ...order, ...stored, ver: 2, paidBillNo: 'FK0009' };
  };
  return { editor, updateOutsourceOrder, goBack, save, pay };
}

test.each<[unknown, boolean]>([
  [true, true],
  ['1', true],
  ['true', true],
  ['0', false],
  ['false', false],
  [undefined, false],
])('an order whose payment is told as %j is paid: %s', async (hasPaymentRecord, isPaid) => {
  const api = { getOutsourceOrderDetail: async () => ({ id: 7, hasPaymentRecord }) };
  const store = new EditOutsourceOrderStore(api as unknown as OutsourceApi);
  store.editor.open(7);
  await store.editor.record.catchUp();
  expect(store.isPaid).toBe(isPaid);
});

test('an order that is paid meanwhile takes back factory, price and quantities; the rest is saved', async () => {
  const { editor, updateOutsourceOrder, save, pay } = await edit();
  editor.set({
    factoryId: 9,
    factoryName: '明泽制衣',
    unitPrice: '9.5',
    qty: { '3_4': 25 },
    remark: '周五前要',
  });
  pay();
  await editor.reloadQuietly();
  await save();
  const [, { ver, factoryId, unitPrice, remark, ...sent }] = updateOutsourceOrder.mock.lastCall;
  expect([ver, factoryId, unitPrice, remark]).toEqual([2, 2, 8, '周五前要']);
  expect(sent.skuItems).toEqual([{ colorId: 3, sizeId: 4, sentQty: 20 }]);
});

test('where more came back than went out, a remark is saved once the order is paid: nobody can change that', async () => {
  const { editor, updateOutsourceOrder, save, pay } = await edit(24);
  editor.set({ remark: '周五前要' });
  await save();
  expect(updateOutsourceOrder).not.toHaveBeenCalled();
  pay();
  await editor.reloadQuietly();
  await save();
  expect(updateOutsourceOrder.mock.lastCall[1]).toMatchObject({
    remark: '周五前要',
    skuItems: [{ colorId: 3, sizeId: 4, sentQty: 20 }],
  });
});

test('a price that never arrived is not said to be saved because the order, paid meanwhile, has taken it back', async () => {
  const { editor, updateOutsourceOrder, goBack, save, pay } = await edit();
  editor.set({ unitPrice: '9.5' });
  updateOutsourceOrder.mockRejectedValueOnce(new DLError('', { type: NetErrorType.TimeOut }));
  await save();
  pay();
  await save();
  expect(goBack).not.toHaveBeenCalled();
  expect(alert).toHaveBeenLastCalledWith('数据已有变化，请核对后再提交', '加工单价 · 9.5 → 8');
});

test('quantities that an order takes back right before it is sent are told', async () => {
  const { editor, updateOutsourceOrder, save, pay } = await edit();
  editor.set({ qty: { '3_4': 25 } });
  updateOutsourceOrder.mockRejectedValueOnce(
    new DLError('数据已被他人修改', { type: NetErrorType.BusinessError }),
  );
  pay();
  await save();
  await save();
  expect(updateOutsourceOrder).toHaveBeenCalledTimes(1);
  expect(alert).toHaveBeenLastCalledWith('数据已有变化，请核对后再提交', '深棕 100 · 25 → 20');
});

test('a price that was stored without an answer, and then paid, is not told as another', async () => {
  const { editor, updateOutsourceOrder, goBack, save, pay } = await edit();
  editor.set({ unitPrice: '8.50' });
  updateOutsourceOrder.mockImplementationOnce(async () => {
    pay({ unitPrice: 8.5 });
    throw new DLError('', { type: NetErrorType.TimeOut });
  });
  await save();
  await save();
  await new Promise(done => setTimeout(done));
  expect(goBack).toHaveBeenCalled();
});
