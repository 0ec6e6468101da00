import {
  InventoryTransferApi,
  type InvTransferDetailVO,
  InvTransferOutStatus,
  type InvTransferOutVO,
} from '@/api/InventoryTransferApi';
import { container } from '@/app/storeContainer';
import { haveArrived } from '@/components/editor/openLines';
import { fakeServer } from '@/services/fakeServer';
import { canReceive, openGoods, receiptDay, receiptDraftOf, receiptOf, receiverOf } from './receipt';

beforeEach(() => jest.useFakeTimers({ now: new Date(2027, 2, 5, 0, 30) }));
afterEach(() => jest.useRealTimers());

const me = { id: 9, name: '张三' };
const picked = { id: 4, name: '李四' };

const bill: InvTransferOutVO = {
  id: 5,
  ver: 2,
  remark: '急用',
  details: [
    { id: 50, materialSkuId: 7, quantity: 2.5, remark: '整卷' },
    { id: 51, quantity: 4 },
    { id: 52, materialSkuId: 8, remark: ' ' },
  ],
};

test.each<[string, string, string | null, string]>([
  ['', '2027-03-05', '2027-03-01', 'today'],
  ['', '2027-03-06', '2027-03-06 08:00:00', 'the day of a bill for tomorrow'],
  ['', '2027-03-05', null, 'today without a day on the bill'],
  ['2027-03-02', '2027-03-02', '2027-03-01', 'the day that was picked'],
])('picked "%s", received on %s', (day, received, billTime) =>
  expect(receiptDay({ ...receiptDraftOf(bill), day }, { ...bill, billTime })).toBe(received),
);

test.each([
  [picked, { receivedBy: 7, receivedByName: '王五' }, me, picked],
  [undefined, { receivedBy: 7, receivedByName: '王五' }, me, { id: 7, name: '王五' }],
  [undefined, { receivedBy: 7 }, me, { id: 7, name: '#7' }],
  [undefined, {}, me, me],
  [undefined, {}, undefined, undefined],
])('picked %j, named %j, signed in %j: %j', (receiver, named, signedIn, expected) =>
  expect(receiverOf({ ...receiptDraftOf(bill), receiver }, { ...bill, ...named }, signedIn)).toEqual(
    expected,
  ),
);

test('all that was sent is received, by whoever was picked, with the remarks as typed', () => {
  const draft = { ...receiptDraftOf(bill), remark: ' 少一卷' };
  expect(receiptOf({ ...draft, receiver: picked }, bill, me).receivedBy).toBe(4);
  expect(receiptOf(draft, bill)).toEqual({
    transferOutId: 5,
    transferOutVer: 2,
    billTime: '2027-03-05',
    receivedBy: null,
    remark: ' 少一卷',
    details: [
      { transferOutDetailId: 50, materialSkuId: 7, quantity: 2.5, remark: '整卷' },
      { transferOutDetailId: 51, quantity: 4, remark: null },
      { transferOutDetailId: 52, materialSkuId: 8, quantity: null, remark: null },
    ],
  });
});

test('what is entered into a line stays with its goods, also where nothing has an id', () => {
  const details = ['拉链', '扣子'].map(materialName => ({ materialName }) as InvTransferDetailVO);
  const draft = receiptDraftOf({ ...bill, details });
  draft.lines[0].remark = '少一条';
  const now = { ...bill, details: details.toReversed() };
  expect(receiptOf(draft, now).details.map(({ remark }) => remark)).toEqual([null, '少一条']);
});

test.each([
  ['1', true],
  ['2', false],
])('a bill can be received once, also where its status %j is a text', async (status, isOpen) => {
  fakeServer({ code: 0, data: { ...bill, status } });
  expect(canReceive(await container.resolve(InventoryTransferApi).getTransferOutDetail(5))).toBe(isOpen);
});

test.each<[boolean, string, Partial<InvTransferOutVO>]>([
  [true, 'been received', { status: InvTransferOutStatus.RECEIVED }],
  [
    false,
    'been given another colour by its sender',
    { details: [{ id: 60, materialSkuId: 9, quantity: 2.5 }] },
  ],
])('a receipt without an answer has arrived (%s) where the bill has %s', (hasArrived, _, now) => {
  const sent = { ...bill, details: [{ id: 50, materialSkuId: 7, quantity: 2.5 }] };
  expect(haveArrived(openGoods(sent), openGoods({ ...sent, ...now }))).toBe(hasArrived);
});
