/*
 * Adds one count plan a day up to today and takes each as far as its state says: nothing more, one
 * count order, or two orders and a process that books the differences. The state follows from the
 * plan's number and the server, so the pattern is the same on each run. Warehouses must hold stock
 * beforehand, because plans are made only for those with enough on their shelves.
 */
import { addDays } from '../core/days.ts';
import { type Ctx, holdings, round } from '../core/domain.ts';
import { amount, series, upTo } from '../core/seed.ts';
import type { CountProcess } from './countProcesses.ts';
import type { Warehouse } from './stock.ts';
import type { CountOrder, CountPlan } from './stocktaking.ts';

const ALL = 60;

/** The older ones are done, the newest haven't begun. */
function stateOf(n: number) {
  // Tested first, so 17 is voided although it is below 26, and 37 although its neighbours are
  // waiting.
  if (n % 10 === 7) return 'voided';
  if (n <= 26) return 'processed';
  return n <= 35 ? 'counted' : 'waiting';
}

export function seedStocktaking(c: Ctx) {
  const random = series(c, 'countPlan');
  const held = holdings(c);
  // Keeps warehouses with more than 50 of at least one Sku. The loop filters by the same limit, so
  // skus is not empty there and the remainder by its length is a number.
  const filled = c.db
    .where<Warehouse>('warehouse', 'flag', 1)
    .filter(({ id }) => [...(held.get(id)?.values() ?? [])].some(quantity => quantity > 50));

  for (const n of upTo(amount(c, ALL))) {
    // Away from server A the numbers go in steps of five: plan 5 counts as 25 and is processed, 6
    // as 30 is counted, 8 as 40 is waiting. No multiple of five ends in 7, so none is voided
    // there.
    const state = stateOf(c.server === 'A' ? n : n * 5);
    // Odd plans all go to the first warehouse. Even ones go round: with three warehouses, plans 2,
    // 4 and 6 get places 1, 2 and 0.
    const warehouse = n % 2 ? filled[0] : filled[(n / 2) % filled.length];
    const bizDate = addDays(c.today, n - amount(c, ALL));
    const plan = c.db.add<CountPlan>('countPlan', {
      code: c.db.nextCode('PJ'),
      voided: state === 'voided',
      warehouseId: warehouse.id,
      bizDate,
      remark: n % 8 === 0 ? '月末盘点' : undefined,
      createdDate: `${bizDate} 08:40:00`,
    });
    if (state === 'waiting') continue;

    const skus = [...(held.get(warehouse.id) ?? [])].filter(([, quantity]) => quantity > 50);
    const start = (n * 13) % skus.length;
    // Near the end of the list this gives fewer Skus than drawn, but at least one, as start lies
    // within the list.
    const counted = skus.slice(start, start + random.int(2, 6));
    const half = Math.ceil(counted.length / 2);
    const batches = state === 'processed' ? [counted.slice(0, half), counted.slice(half)] : [counted];
    // i gives batch numbers 1 and 2 and the times 10:20 and 11:20.
    for (const [i, batch] of batches.entries()) {
      c.db.add<CountOrder>('countOrder', {
        code: c.db.nextCode('PD'),
        voided: state === 'voided',
        planId: plan.id,
        batchNo: i + 1,
        bizDate,
        createdDate: `${bizDate} 1${i}:20:00`,
        items: batch.map(([skuId, bookQty]) => ({
          materialSkuId: Number(skuId),
          bookQty,
          countQty: round(bookQty + (random.chance(0.5) ? 0 : random.int(-20, 20) / 4)),
        })),
      });
    }
    // Plans 28, 31 and 34 on server A. Their process has status 2, which planStatus doesn't take
    // as processed, so they remain counted.
    const isRevoked = state === 'counted' && n % 3 === 1;
    if (state !== 'processed' && !isRevoked) continue;
    const items = c.db.where<CountOrder>('countOrder', 'planId', plan.id).flatMap(order => order.items);
    c.db.add<CountProcess>('countProcess', {
      code: c.db.nextCode('PL'),
      status: isRevoked ? 2 : 1,
      processScope: n % 4 ? 1 : 2,
      planId: plan.id,
      bizDate,
      executedAt: `${bizDate} 17:30:00`,
      ...(isRevoked && {
        revokeAt: `${addDays(bizDate, 1)} 09:00:00`,
        revokeBy: c.user.name,
        revokeReason: '漏盘一排货架',
      }),
      moves: items.map(({ materialSkuId: skuId, countQty, bookQty }) => {
        // Counting 95 where the books say 100 moves -5, which brings the stock to what was found.
        return { warehouseId: warehouse.id, skuId, quantity: round(countQty - bookQty) };
      }),
    });
  }
}
