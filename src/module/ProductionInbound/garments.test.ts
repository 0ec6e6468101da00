import type { ProductionOrderDetail } from '@/api/ProductionOrder';
import { changedLines, haveArrived } from '@/components/editor/openLines';
import { axesOf, linesInOrder, openGarments, orderedQty, pendingQty } from './garments';

const orderOf = (...skus: object[]) => ({ skus }) as ProductionOrderDetail;
const cell = { colorId: 1, sizeId: 2 };

test.each<[object, number | undefined]>([
  [{ pendingInboundQty: 12.7 }, 12],
  [{ pendingInboundQty: -3 }, undefined],
  [{ pendingInboundQty: 0, lastProcessCompletedQty: 9 }, undefined],
  [{ pendingInboundQty: null, lastProcessCompletedQty: 9, inboundedQty: 4 }, 5],
  [{ lastProcessCompletedQty: 9 }, 9],
  [{ inboundedQty: 4 }, undefined],
])('%j has %s pieces to take in', (sku, pending) =>
  expect(pendingQty(orderOf({ ...cell, ...sku }))['1_2']).toBe(pending),
);

test('colours and sizes keep their first place and name, the last line of a cell counts', () => {
  const order = orderOf(
    { colorId: 7, colorName: '黑', sizeId: 2, sizeName: 'M', qty: 5 },
    { colorId: 3, colorCode: 'W01', sizeId: 1, qty: 6 },
    { colorId: 0, sizeId: 1, qty: 9 },
    { sizeId: 1, qty: 9 },
    { colorId: 7, colorName: '墨黑', sizeId: 2, sizeName: 'M', qty: 8 },
  );
  const { rows, columns } = axesOf(order);
  expect([...rows, ...columns].map(({ name }) => name)).toEqual(['黑', 'W01', 'M', '1']);
  expect(orderedQty(order)).toEqual({ '7_2': 8, '3_1': 6 });
  expect(linesInOrder(order, { '3_1': 2, '7_2': 4, '7_1': 1 })).toEqual([
    { colorId: 7, sizeId: 2, inboundQty: 4 },
    { colorId: 3, sizeId: 1, inboundQty: 2 },
  ]);
});

test.each([
  [{ qty: 12 }, []],
  [{ inboundedQty: 7 }, [{ before: 4, now: 7 }]],
])('whoever takes pieces in is told of %j only what has come meanwhile', (change, told) => {
  const sku = { ...cell, qty: 10, inboundedQty: 4 };
  const linesOf = (fields: object) => openGarments(orderOf(fields), { '1_2': 3 });
  expect(changedLines(linesOf(sku), linesOf({ ...sku, ...change }))).toEqual(
    told.map(figures => expect.objectContaining(figures)),
  );
});

test.each([
  [16, true],
  // A colleague has taken in what was to come.
  [10, false],
])('12 pieces more than 4 of 10 have come where %i are there by now: %s', (inboundedQty, haveCome) => {
  const linesOf = (there: number) =>
    openGarments(orderOf({ ...cell, qty: 10, inboundedQty: there }), { '1_2': 12 });
  expect(haveArrived(linesOf(4), linesOf(inboundedQty))).toBe(haveCome);
});
