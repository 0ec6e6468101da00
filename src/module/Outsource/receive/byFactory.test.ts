import type { OutsourceOrder } from '@/api/OutsourceOrder';
import { byFactory } from './byFactory';

const order = (id: number, factoryId?: number, sentDate?: string, factoryName?: string) =>
  ({ id, factoryId, sentDate, factoryName, totalSentQty: 10 }) as OutsourceOrder;

test('orders stand by factory, the first sent first, those without a day behind them', () => {
  const factories = byFactory([
    order(1, 5, 'soon', '明泽制衣'),
    order(2, undefined, '2027-01-02'),
    order(3, 5),
    order(4, 5, '2027-01-02 08:00'),
    order(5, 5, '2026-12-30'),
    order(6, 8),
    order(7, undefined, undefined, '长宁制衣'),
  ]);
  const read = factories.map(({ factoryName, totalSentQty, orders }) => [
    factoryName,
    totalSentQty,
    ...orders.map(({ id }) => id),
  ]);
  expect(read).toEqual([
    ['明泽制衣', 40, 5, 4, 3, 1],
    ['未分配加工厂', 10, 2],
    ['-', 10, 6],
    ['长宁制衣', 10, 7],
  ]);
});
