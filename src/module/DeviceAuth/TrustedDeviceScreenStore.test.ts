/*
 * Runs the store against a fake server to check which reply shapes yield devices, how refusals
 * surface, and what a decision does to the list. `fakeServer` is given the replies and returns the
 * requests that were sent, for comparison.
 */
import { container } from '@/app/storeContainer';
import { Toast } from '@/components/message/Toast';
import { fakeServer } from '@/services/fakeServer';
import { TrustedDeviceScreenStore } from './TrustedDeviceScreenStore';

const devices = Array.from({ length: 25 }, (_, at) => ({ id: at + 1 }));

jest.useFakeTimers();
afterEach(Toast.dismiss);

// The same 25 devices come in three shapes. Even a `count` of 240 must not bring a second request
// when `loadMore` is called.
test.each([
  ['under "rows"', { code: 0, data: { rows: devices, count: 240 } }],
  ['as the data itself', { code: 0, data: devices }],
  ['beside the code', { code: 0, rows: devices }],
])('takes the devices %s, and no second page', async (_, reply) => {
  const sent = fakeServer(reply);
  const { list } = container.createChildContainer().resolve(TrustedDeviceScreenStore);
  await list.reload();
  await list.loadMore();
  expect(list.rows).toEqual(devices);
  expect(sent.map(({ body }) => body)).toEqual([{ status: ['pending'], pageNo: 1, pageSize: 100 }]);
});

// Replies without devices count as an empty list with no error; only the refusal leaves its
// message.
test.each([
  ['names no devices', { code: 0, data: {} }, ''],
  ['has no data', { code: 0 }, ''],
  ['is a refusal', { code: 7, msg: '没有权限' }, '没有权限'],
])('a reply that %s', async (_, reply, error) => {
  fakeServer(reply);
  const { list } = container.createChildContainer().resolve(TrustedDeviceScreenStore);
  await list.reload();
  expect([list.rows, list.loading.error]).toEqual([[], error]);
});

test('an approved device leaves the list at once; one that was refused stays', async () => {
  // The replies are used in order: the list, the approval, then the refused rejection. That makes
  // `sent[1]` the approval.
  const sent = fakeServer({ code: 0, data: { rows: devices } }, { code: 0 }, { code: 7, msg: '已处理' });
  const store = container.createChildContainer().resolve(TrustedDeviceScreenStore);
  await store.list.reload();
  expect(await store.approve(devices[0])).toBe(true);
  expect(store.list.rows).toEqual(devices.slice(1));
  expect(await store.reject(devices[1])).toBe(false);
  expect(store.list.rows).toEqual(devices.slice(1));
  expect(sent[1]).toEqual({ request: 'POST api/v1/device/approve', body: { id: 1 } });
});
