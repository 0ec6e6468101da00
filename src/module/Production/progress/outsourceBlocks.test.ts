/*
 * Checks the titles and the grouping of the blocks made from outsource orders and receipts, above
 * all where ids, names, dates or sums are absent.
 */
import type { OutsourceOrderDetail, RecoveryRecord } from '@/api/OutsourceOrder';
import { receivedBlock, sentBlock } from './outsourceBlocks';

const sku = (colorId: number, sizeId: number, fields: object) => ({ colorId, sizeId, ...fields });

// Colours 7 and 8 share a name but stay apart, because the id decides. The second has a size
// without a name, which shows its id, 1. Colour 9 has only a quantity of 0 and disappears.
test('goods sent out are listed by colour; what counts 0 is left out', () => {
  const order = {
    id: 1,
    orderCode: 'WX1',
    orderDate: '2001-02-03',
    totalSentQty: 12,
    skuItems: [
      sku(7, 1, { colorName: '红', sizeName: 'S', sentQty: 5 }),
      sku(8, 1, { colorName: '红', sentQty: 3 }),
      sku(7, 2, { colorName: '红', sizeName: 'M', sentQty: 4 }),
      sku(9, 1, { sentQty: 0 }),
    ],
  } as OutsourceOrderDetail;
  expect(sentBlock(order)).toEqual({
    id: 1,
    title: 'WX1 · - · 下单 01-02-03 · 共 12 件',
    colors: [
      {
        key: 7,
        colorName: '红',
        sizes: [
          { sizeName: 'S', qty: 5 },
          { sizeName: 'M', qty: 4 },
        ],
      },
      { key: 8, colorName: '红', sizes: [{ sizeName: '1', qty: 3 }] },
    ],
  });
});

test('an order that leaves out ids, names and its sum still tells its colours apart', () => {
  // Without ids the names separate the colours. One quantity is a string, and the title still adds
  // up 5 + 3 + 1 = 9.
  const skuItems = [{ colorName: '红', sentQty: 5 }, { colorName: '蓝', sentQty: '3.00' }, { sentQty: 1 }];
  const { title, colors } = sentBlock({ skuItems } as unknown as OutsourceOrderDetail);
  expect(title).toBe('- · - · 下单 - · 共 9 件');
  expect(colors.map(({ colorName, sizes }) => [colorName, ...sizes])).toEqual([
    ['红', { sizeName: '-', qty: 5 }],
    ['蓝', { sizeName: '-', qty: 3 }],
    ['-', { sizeName: '-', qty: 1 }],
  ]);
});

test('goods that came back name the factory of their order, if that is known', () => {
  // The record carries no sum and no date: 2 + 3 gives the 5 of the title, and the day reads as a
  // dash.
  const record = {
    id: 5,
    recordCode: 'HS1',
    outsourceOrderId: 1,
    skuItems: [sku(7, 1, { receivedQty: 2 }), sku(7, 2, { receivedQty: 3 })],
  } as RecoveryRecord;
  const title = (orders: object[]) => receivedBlock(record, orders as OutsourceOrderDetail[]).title;
  expect(title([{ id: 1, factoryName: '江南' }])).toBe('HS1 · 江南 · 接收 - · 共 5 件');
  expect(title([{ id: 2, factoryName: '江南' }])).toBe('HS1 · - · 接收 - · 共 5 件');
});
