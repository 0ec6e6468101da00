import { dataOf } from './reply';

test('what a reply has as null is missing, wherever it stands', () => {
  const data = { name: null, price: 0, rows: [{ skus: null, remark: '' }, null], bom: { items: null } };
  const {
    name = '未填',
    rows,
    bom,
  } = dataOf<{ name?: string; rows: object[]; bom: object }>({
    code: 0,
    data: data as never,
  });
  expect([name, rows, bom]).toEqual(['未填', [{ remark: '' }, undefined], {}]);
});
