import type { WorkOrder } from '@/api/WorkOrderApi';
import { amountOf, groupWorkOrders } from './workOrderCards';

let lastId = 0;
const work = (fields: Partial<WorkOrder> = {}) =>
  ({
    id: ++lastId,
    assigneeName: '李涛',
    ticketCode: 'FP1',
    status: 'IN_PROGRESS',
    unitPrice: 2,
    planQty: 5,
    ...fields,
  }) as WorkOrder;

const cardsOf = (...works: WorkOrder[]) =>
  groupWorkOrders(works, 100).map(({ assigneeName, rawCount, items }) => [
    assigneeName,
    rawCount,
    ...items.map(({ totalPlanQty, totalQualifiedQty }) => `${totalQualifiedQty}/${totalPlanQty}`),
  ]);

test('the same work of one worker is one card, which stands for its first work order', () => {
  const first = work({ qualifiedQty: 1 });
  const second = work({ qualifiedQty: 2, hasReports: true });
  expect(cardsOf(first, work({ assigneeName: '' }), second)).toEqual([
    ['李涛', 2, '3/10'],
    ['未分配', 1, '0/5'],
  ]);
  expect(groupWorkOrders([first, second], 100)[0].items[0].primary).toBe(first);
});

test.each<[string, Partial<WorkOrder>]>([
  ['status', { status: 'CANCELLED' }],
  ['price', { unitPrice: 0 }],
  ['process', { processName: '合肩' }],
  ['package', { packageNo: 2 }],
])('work of another %s has a card of its own', (_, fields) =>
  expect(cardsOf(work(), work(fields))).toEqual([['李涛', 2, '0/5', '0/5']]),
);

test('work that comes later moves nothing: it stands below, or joins the last worker', () => {
  const works = ['李涛', '周敏', '李涛', '李涛', '周敏', '李涛', '李涛'].map((assigneeName, packageNo) =>
    work({ assigneeName, packageNo }),
  );
  const groupsOf = (count: number) =>
    groupWorkOrders(works.slice(0, count), 3).map(({ assigneeName, items }) =>
      [assigneeName, ...items.map(({ primary }) => primary.packageNo)].join(' '),
    );
  expect(groupsOf(3)).toEqual(['李涛 0 2', '周敏 1']);
  expect(groupsOf(6)).toEqual(['李涛 0 2', '周敏 1', '李涛 3 5', '周敏 4']);
  works[6] = work({ assigneeName: '周敏', packageNo: 6 });
  expect(groupsOf(7)).toEqual(['李涛 0 2', '周敏 1', '李涛 3 5', '周敏 4 6']);
});

test.each([
  [2, 3, 10, '6'],
  [2, 0, 10, '20'],
  [0.7, 15, 20, '11'],
  [2, 0, 0, '-'],
  [0, 3, 10, '-'],
  [undefined, 3, 10, '-'],
])('a price of %s with %s good pieces of %s makes %s', (price, qualified, plan, amount) =>
  expect(amountOf(price, qualified, plan)).toBe(amount),
);
