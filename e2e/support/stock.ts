import { sample } from './sample.ts';

type Row = { warehouseName: string; colorName: string; quantity: number };

/** What a warehouse holds of a material: the quantity by colour. */
export async function stockOf(materialKeyword: string, warehouseName: string) {
  const reply = await fetch(`${sample.addresses.A}/zvkiv/inventory/stocks/list?pageSize=100`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', 'X-Session-Id': 'A.zhangsan.7.1' },
    body: JSON.stringify({ materialKeyword }),
  });
  const { data } = (await reply.json()) as { data: { rows: Row[] } };
  const rows = data.rows.filter(row => row.warehouseName === warehouseName);
  return Object.fromEntries(rows.map(({ colorName, quantity }) => [colorName, quantity]));
}
