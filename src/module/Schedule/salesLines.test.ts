import { gridOfLines, openCells, spreadOverLines, withNames } from './salesLines';

const line = (id: number, styleColorId: number | null, sizeId: number | null, qty: number) => ({
  salesOrderId: 900 + id,
  salesOrderLineId: id,
  styleColorId,
  styleColorName: styleColorId ? `颜色${styleColorId}` : null,
  sizeId,
  sizeName: ' ',
  qty,
});

const lines = [line(1, 12, 34, 30), line(2, null, 33, 1.1), line(3, 12, 34, 20), line(4, 11, null, 5)];

test.each([
  [
    'as the style has them',
    [
      { sid: 12, disorder: 1 },
      { sid: 11, disorder: 2 },
    ],
    ['颜色12', '颜色11', '未配置颜色'],
  ],
  ['by id where it says nothing', undefined, ['未配置颜色', '颜色11', '颜色12']],
])('puts colours in order %s', (_, known, names) => {
  const colors = known?.map(color => ({ ...color, name: '' }));
  const { rows, qty } = gridOfLines(lines, { colors });
  expect(rows.map(({ name }) => name)).toEqual(names);
  expect(qty).toEqual({ '12_34': 50, '-1_33': 1.1, '11_-1': 5 });
});

test('a colour that no line names is called as the style calls it', () => {
  const colors = [{ id: 1, sid: 12, name: '正红', disorder: 1 }];
  const nameless = lines.map(line => ({ ...line, styleColorName: null }));
  const { rows } = gridOfLines(withNames(nameless, { colors }), { colors });
  expect(rows.map(({ name }) => name)).toEqual(['正红', '未配置颜色', '未配置颜色']);
});

test('a colour is called as its latest line calls it', () => {
  const renamed = { ...line(5, 12, 34, 1), styleColorName: '新名' };
  expect(gridOfLines([...lines, renamed], {}).rows.map(({ name }) => name)).toContain('新名');
});

test.each<[string, number, number[][]]>([
  [
    'all',
    50,
    [
      [1, 30],
      [3, 20],
    ],
  ],
  [
    'less than all',
    40,
    [
      [1, 30],
      [3, 10],
    ],
  ],
  ['what the first line takes', 25, [[1, 25]]],
  [
    'parts of a piece',
    30.1,
    [
      [1, 30],
      [3, 0.1],
    ],
  ],
  ['nothing', 0, []],
])('spreads %s over the lines of a cell', (_, qty, expected) => {
  const items = spreadOverLines(lines, { '12_34': qty });
  expect(items.map(({ salesOrderLineId, planQty }) => [salesOrderLineId, planQty])).toEqual(expected);
});

test.each([
  [25, 30],
  [40, 50],
  [0, 0],
])('who schedules %s pieces takes lines with %s pieces out of the orders', (qty, entered) =>
  expect(openCells(lines, { '12_34': qty })[0]).toEqual({
    key: '12_34',
    name: '颜色12 未配置尺码',
    open: 50,
    entered,
  }),
);
