/*
 * Measures stock by asking the sample server directly, without the page. `watchStock` reads the
 * quantities first and returns a function that reads them again and subtracts, so await it before
 * the action to be measured.
 */
import { sample } from './sample.ts';

type Row = { warehouseName: string; colorName: string; quantity: number };

async function stockOf(materialKeyword: string, warehouseName: string) {
  const reply = await fetch(`${sample.addresses.A}/zvkiv/inventory/stocks/list?pageSize=100`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', 'X-Session-Id': 'A.zhangsan.7.1' },
    body: JSON.stringify({ materialKeyword }),
  });
  const { data } = (await reply.json()) as { data: { rows: Row[] } };
  const rows = data.rows.filter(row => row.warehouseName === warehouseName);
  return new Map(rows.map(({ colorName, quantity }) => [colorName, quantity]));
}

/** Tells by how much a warehouse's stock of these colours of a material has changed from now on. */
export async function watchStock(material: string, warehouse: string, ...colors: string[]) {
  const before = await stockOf(material, warehouse);
  return async () => {
    const now = await stockOf(material, warehouse);
    // A colour without a row counts as 0. Rounding drops floating-point residue: 0.3 - 0.1 yields
    // 0.19999999999999998 and is told as 0.2.
    return colors.map(color => Number(((now.get(color) ?? 0) - (before.get(color) ?? 0)).toFixed(6)));
  };
}
