import type { FeiTicketApi, FeiTicketDetail } from '@/api/FeiTicketApi';
import type { Navigation } from '@/app/navigation/useNavigation';
import { shownToast } from '@/components/message/Toast';
import { alert } from '@/platform/alert';
import { DLError, NetErrorType } from '@/services/http';
import { FeiTicketSplitScreenStore } from './FeiTicketSplitScreenStore';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));
jest.mock('@/platform/network', () => ({ isOffline: jest.fn(async () => false) }));

test.each([
  ['a colleague has split off with others', [3, 4], undefined],
  ['have gone', [1, 3, 4], '已拆包'],
])('chosen pieces that %s count as split off, or not', async (_, left, told) => {
  const bundleOf = (ids: number[]) =>
    ({ id: 7, ticketCode: 'FP1', quantity: ids.length, items: ids.map(id => ({ id })) }) as FeiTicketDetail;
  let bundle = bundleOf([1, 2, 3, 4]);
  const split = () => Promise.reject(new DLError('网络不给力，请重试', { type: NetErrorType.TimeOut }));
  const store = new FeiTicketSplitScreenStore({
    getById: async () => bundle,
    split,
  } as unknown as FeiTicketApi);
  store.editor.open(7);
  await store.editor.record.catchUp();
  store.setMode('ITEM');
  store.tick(2);
  // Another one that was chosen had gone before.
  store.tick(9);
  // Yes to the question, and the message that no answer came is closed.
  jest.mocked(alert).mockImplementation((_title, _message, buttons) => buttons?.at(-1)?.onPress?.());
  const navigation = { isInFront: () => true, goBack() {}, push() {} } as unknown as Navigation;
  await store.split(navigation);
  bundle = bundleOf(left);
  await store.editor.reloadQuietly();
  await new Promise(done => setTimeout(done));
  expect(shownToast.get()?.text).toBe(told);
});
