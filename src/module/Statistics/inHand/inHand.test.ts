import type { WorkOrder } from '@/api/WorkOrderApi';
import { groupInHand } from './inHand';

const work = (id: number, assigneeName?: string, receiveTime?: string) =>
  ({ id, assigneeName, receiveTime }) as WorkOrder;

test('whoever holds most comes first, with the newest work on top and what has no date last', () => {
  const groups = groupInHand([
    work(1, '周敏', '2027-01-02 08:00:00'),
    work(2, '', '2027-01-02 08:00:00'),
    work(3, '李涛'),
    work(4, '李涛', '2027-01-01 08:00:00'),
    work(5, '李涛', '2027-01-03 08:00:00'),
    work(6),
    work(7, '周敏', '2027-01-02 08:00:00'),
  ]);
  expect(groups.map(({ assigneeName, items }) => [assigneeName, ...items.map(({ id }) => id)])).toEqual([
    ['李涛', 5, 4, 3],
    ['周敏', 1, 7],
    ['未分配', 2, 6],
  ]);
});
