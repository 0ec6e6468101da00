/*
 * Checks what OutsourceDetail keeps when one of two order details fails to load, using a fake API.
 */
import type { OutsourceApi } from '@/api/OutsourceApi';
import { Toast } from '@/components/message/Toast';
import { DLError } from '@/services/http';
import { OutsourceDetail } from './OutsourceDetail';

afterEach(() => Toast.dismiss());

// Code 1 drops order 2 and keeps WX1; code -1 fails the load, so not even order 1 is shown.
test.each([
  ['one that the server refuses is left out', 1, ['WX1'], true],
  ['trouble at the server fails them all', -1, [], false],
])('of outsource orders, %s', async (_, errorCode, codes, isLoaded) => {
  // Order 1 has no recoveryRecords, so the fake needs no call for them.
  const api = {
    listOutsourceOrders: async () => ({ rows: [{ id: 1 }, { id: 2 }] }),
    getOutsourceOrderDetail: async (id: number) => {
      if (id === 2) throw new DLError('', { errorCode });
      return { id, orderCode: 'WX1' };
    },
  } as unknown as OutsourceApi;
  const detail = new OutsourceDetail(api, { productionOrderId: 5, processId: 6 }, 'send');
  await detail.reload();
  expect(detail.blocks.send.map(({ title }) => title.split(' ')[0])).toEqual(codes);
  expect(detail.loading.isLoaded).toBe(isLoaded);
});
