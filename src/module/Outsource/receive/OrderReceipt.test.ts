import type { OutsourceApi } from '@/api/OutsourceApi';
import type { Navigation } from '@/app/navigation/useNavigation';
import { alert } from '@/platform/alert';
import { OrderReceipt } from './OrderReceipt';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));
jest.mock('@/platform/network', () => ({ isOffline: jest.fn(async () => false) }));

test('where more has come back than was sent, the change that is told is that of the form', async () => {
  let receivedQty = 12;
  const skuItems = () => [
    { id: 1, colorId: 3, colorName: '暮棕', sizeId: 4, sizeName: 'XS', sentQty: 10, receivedQty },
  ];
  const api = { getOutsourceOrderDetail: async () => ({ id: 7, ver: 1, skuItems: skuItems() }) };
  const receipt = new OrderReceipt(api as unknown as OutsourceApi, { isPriced: false });
  receipt.editor.open(7);
  await receipt.editor.record.catchUp();
  receipt.editor.set({ receiverId: 9, qty: { '3_4': 3 } });
  receivedQty = 14;
  await receipt.save({} as Navigation);
  expect(jest.mocked(alert).mock.lastCall?.[1]).toBe('暮棕 XS · 3 → 0');
});
