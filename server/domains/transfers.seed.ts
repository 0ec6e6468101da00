/*
 * Generates transfers between warehouses, with receipts for those that are neither pending nor
 * voided. The stock on hand is read once before the loop and decides which SKUs may appear. The
 * loop then adds each transfer ahead of its receipts, which need the ids of its lines. On server A
 * two of the early transfers are reshaped afterwards into special cases.
 */
import { addDays, earliest } from '../core/days.ts';
import { type Ctx, holdings } from '../core/domain.ts';
import { amount, series, upTo } from '../core/seed.ts';
import type { Warehouse } from './stock.ts';
import type { TransferIn } from './transferIns.ts';
import type { TransferOut } from './transfers.ts';

const ALL = 64;
/**
 * A number of bills to leave unreceived, not a status code.
 */
const PENDING = 24;

export function seedTransfers(c: Ctx) {
  const random = series(c, 'transferOut');
  const held = holdings(c);
  const warehouses = c.db.where<Warehouse>('warehouse', 'flag', 1);
  const ofKind = (type: 1 | 2) => {
    // The first warehouse of a kind sends and the second is passed over, so each kind needs at
    // least three for there to be a receiver.
    const [main, , ...others] = warehouses.filter(warehouse => warehouse.type === type);
    // Only SKUs with more than 200 on hand are sent.
    const skus = [...(held.get(main.id) ?? [])].filter(([, quantity]) => quantity > 200);
    return { main, others, skuIds: skus.map(([skuId]) => Number(skuId)) };
  };
  const kinds = { 1: ofKind(1), 2: ofKind(2) };

  for (const n of upTo(amount(c, ALL))) {
    // Every third bill is of type 2, the others of type 1.
    const materialType = n % 3 ? 1 : 2;
    const { main, others, skuIds } = kinds[materialType];
    // Dates rise with n: out of 64 bills, n = 60 is dated four days before today.
    const day = addDays(c.today, n - amount(c, ALL));
    // With amounts of 64 and 24, bills from n = 43 on stay pending. On server A those below 3 do
    // as well, because makeOdd needs the first two unreceived.
    const isPending = n > amount(c, ALL) - amount(c, PENDING) + 2 || (n < 3 && c.server === 'A');
    // Line i takes SKU n * 11 + i modulo the list's length, so the lines of one bill hold
    // different SKUs as long as the list has at least four.
    const bill = c.db.add<TransferOut>('transferOut', {
      code: c.db.nextCode('DC'),
      voided: !isPending && n % 10 === 5,
      materialType,
      billTime: n % 9 ? day : `${day} 14:30:00`,
      fromWarehouseId: main.id,
      toWarehouseId: random.pick(others).id,
      transferPerson: c.user.id,
      receivedBy: random.chance(0.7) ? c.user.id : undefined,
      remark: random.chance(0.2) ? '急用' : undefined,
      details: upTo(random.int(1, 4)).map(i => ({
        materialSkuId: skuIds[(n * 11 + i) % skuIds.length],
        quantity: random.int(2, 30),
        remark: random.chance(0.1) ? '整卷' : undefined,
      })),
    });
    if (isPending || bill.voided) continue;
    // Some were received once by mistake, voided, and received again.
    for (const status of n % 13 === 3 ? ([2, 1] as const) : ([1] as const)) {
      // The receipt is never dated after today: a bill of yesterday with 3 days drawn would land
      // two days ahead and is pulled back.
      c.db.add<TransferIn>('transferIn', {
        code: c.db.nextCode('DR'),
        transferOutId: bill.id,
        status,
        receivedBy: c.user.id,
        billTime: earliest(addDays(day, random.int(0, 3)), c.today),
        details: bill.details.map(({ id, quantity }) => ({ transferOutDetailId: id, quantity })),
      });
    }
  }
  if (c.server === 'A') makeOdd(c);
}

/** One dated tomorrow that nobody is to receive, and one for which the stock has run out since. */
function makeOdd(c: Ctx) {
  // Relies on the first two rows of the table being the bills that the loop left pending.
  const [tomorrows, unmet] = c.db.all<TransferOut>('transferOut');
  c.db.change(tomorrows, {
    billTime: `${addDays(c.today, 1)} 08:00:00`,
    receivedBy: undefined,
    details: tomorrows.details.map(detail => ({ ...detail, remark: '先发' })),
  });
  // Holdings are read afresh, as the receipts added by the loop have moved stock. There must be a
  // SKU at exactly 0 in that warehouse: asking for 5 of it then fails the stock check on receipt.
  const ranOut = [...(holdings(c).get(unmet.fromWarehouseId) ?? [])].find(([, quantity]) => quantity === 0);
  c.db.change(unmet, { details: [{ materialSkuId: Number(ranOut?.[0]), quantity: 5 }, ...unmet.details] });
}
