import type { FabricProcessOrder } from '@/api/ProductionOrder';
import { fabricProcessLook, remainingQty } from './fabricProcessOrder';

test.each<[string | undefined, string, string[]]>([
  [undefined, '加工中', ['return', 'complete', 'void']],
  ['PARTIAL_COMPLETED', '部分完成', ['return', 'complete', 'void']],
  ['COMPLETED', '已完成', []],
  ['CANCELLED', '已作废', []],
  ['LOST', 'LOST', ['void']],
])('status %s', (status, label, actions) =>
  expect(fabricProcessLook({ status } as FabricProcessOrder)).toMatchObject({ label, actions }),
);

test.each<[Pick<FabricProcessOrder, 'totalQty' | 'completedQty'>, number]>([
  [{ totalQty: '3.4', completedQty: 0.1 }, 3.3],
  [{ totalQty: 10 }, 10],
  [{ totalQty: 10, completedQty: 12 }, 0],
])('what is left of %o', (order, left) => expect(remainingQty(order)).toBe(left));
