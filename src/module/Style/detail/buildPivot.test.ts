import { buildPivot } from './buildPivot';

test('uneven measurements make one table', () => {
  const { sizeColumns, rows } = buildPivot([
    { positionName: '胸围', rowOrder: 2, sizeName: 'M', colOrder: 2, measureValue: '98' },
    { positionName: '衣长', rowOrder: 1, sizeName: 'S', colOrder: 1, measureValue: '62', extraCol2: '2' },
    { positionName: '衣长 ', sizeName: ' S', measureValue: 0, toleranceRange: '±1', extraCol2: '3' },
    { positionName: '衣长', sizeName: '', extraCol1: '平量' },
    { positionName: ' ', sizeName: 'XL', colOrder: 0 },
  ]);
  expect(sizeColumns).toEqual(['XL', 'S', 'M']);
  expect(rows).toEqual([
    {
      positionName: '衣长',
      values: new Map([['S', 0]]),
      measureMethod: '平量',
      tolerance: '±1',
      grading: '2',
      rowOrder: 1,
    },
    {
      positionName: '胸围',
      values: new Map([['M', '98']]),
      measureMethod: '',
      tolerance: '',
      grading: '',
      rowOrder: 2,
    },
  ]);
});

test('sizes and positions without an order stand as they came', () => {
  const specs = ['袖长', '下摆'].flatMap(positionName => [
    { positionName, sizeName: 'L' },
    { positionName, sizeName: 'M' },
  ]);
  const { sizeColumns, rows } = buildPivot(specs);
  expect([sizeColumns, rows.map(row => row.positionName)]).toEqual([
    ['L', 'M'],
    ['袖长', '下摆'],
  ]);
});
