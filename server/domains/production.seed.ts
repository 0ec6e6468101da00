import { addDays } from '../core/days.ts';
import type { Ctx, New } from '../core/domain.ts';
import { series, upTo, words } from '../core/seed.ts';
import type { BomLine } from './bom.ts';
import type { Fabric, Sku } from './materials.ts';
import type { Customer, Factory } from './partners.ts';
import type { Staff } from './people.ts';
import type { ProductionOrder } from './production.ts';
import { addOrder } from './productionRules.ts';
import { colorsOf, type Style, sizesOf } from './styles.ts';

const LAST_SEASON = 160;
const OLD = 8;
const ALL = 232;

/** Days since the order with this number was made; number 1 is the oldest. */
function ageOf(n: number) {
  if (n <= LAST_SEASON) return 400 - Math.floor((n - 1) * 1.88);
  if (n <= LAST_SEASON + OLD) return 99 - (n - LAST_SEASON);
  const recent = n - LAST_SEASON - OLD;
  return recent < 35 ? 91 - Math.ceil(recent * 1.7) : Math.floor((ALL - n) * 0.95);
}

function endedBy(n: number): ProductionOrder['ended'] {
  if (n <= LAST_SEASON) return n % 16 === 0 ? undefined : 'COMPLETED';
  const recent = n - LAST_SEASON - OLD;
  if (recent <= 0 || recent > 51 || (recent > 32 && recent < 42)) return undefined;
  if (recent % 6 === 3) return 'CANCELLED';
  return recent % 2 === 0 && (recent <= 16 || [44, 46, 48, 50].includes(recent)) ? 'COMPLETED' : undefined;
}

/** The ones with this number have nothing but the order itself so far. */
export const isUntouched = ({ orderCode }: ProductionOrder) => {
  const n = Number(orderCode.replace(/\D/g, ''));
  return n > 219 || n === 202 || n === 209;
};

interface OddOrder extends Partial<ProductionOrder> {
  styleCode?: string;
}

/** Orders that show something a screen must cope with, by their number. */
const ODD: Record<number, OddOrder> = {
  // Its turn would be that of the style without steps, but it is at work.
  176: { styleCode: 'K110' },
  201: { styleCode: 'K101' },
  202: {
    ver: 0,
    factoryId: undefined,
    customerId: undefined,
    purchaserId: undefined,
    merchandiserId: undefined,
    planDeliveryDate: undefined,
    remark: undefined,
  },
  203: { styleCode: 'K109', isUrgent: 1 },
  205: { snapshotItems: [] },
  206: { snapshotItems: undefined },
};

export function seedProduction(c: Ctx) {
  const random = series(c, 'productionOrder');
  const styles = c.db.where<Style>('style', 'flag', 0);
  const factories = c.db.where<Factory>('factory', 'processingType', 'PROCESS').slice(0, 8);
  const customers = c.db.all<Customer>('customer');
  const staff = c.db.where<Staff>('staff', 'flag', 1);

  for (const n of upTo(ALL)) {
    if (c.server === 'B' && n % 5) continue;
    const { styleCode, ...odd } = (c.server === 'A' && ODD[n]) || {};
    const style = styles.find(({ code }) => code === styleCode) ?? styles[((n + 12) % 26) % styles.length];
    const orderDate = addDays(c.today, -ageOf(n));
    const scale = random.int(2, 12);
    const order = addOrder(c, {
      styleId: style.id,
      ended: endedBy(n),
      isUrgent: n % 14 === 0 ? 1 : 0,
      factoryId: random.pick(factories).id,
      customerId: random.chance(0.9) ? random.pick(customers).id : undefined,
      purchaserId: random.pick(staff).id,
      merchandiserId: n % 4 ? random.pick(staff).id : c.user.id,
      orderDate,
      planDeliveryDate: addDays(orderDate, random.int(30, 55)),
      remark: n % 9 === 0 ? '首批先出两百件' : undefined,
      skus: colorsOf(c, style).flatMap(color =>
        sizesOf(c, style).map(size => ({
          colorId: color.sid,
          sizeId: size.sid,
          qty: scale * random.int(3, 9),
        })),
      ),
      ...odd,
    });
    if ('snapshotItems' in odd) c.db.change(order, { snapshotItems: odd.snapshotItems });
    if (c.server === 'A' && n === 209) c.db.change(order, { bomLines: fabricsToBuy(c, order) });
  }
}

/** Fabrics that are bought in all sorts of ways: by weight, at no rate, already bought, from nobody yet. */
function fabricsToBuy(c: Ctx, { skus }: ProductionOrder) {
  const colours = [...new Set(skus.map(({ colorId }) => colorId))];
  return words('F-21 F-22 F-23 F-24').map((code, i): New<BomLine> => {
    const [{ id: materialId }] = c.db.where<Fabric>('fabric', 'code', code);
    const materialSkuId = c.db.where<Sku>('sku', 'materialId', materialId)[i === 3 ? 5 : 0].id;
    const usages = colours.map(garmentColorId => ({ garmentColorId, materialSkuId, quantity: 0.5 }));
    return { materialType: 'FABRIC', materialId, quantity: 0.5, usageType: 'MAIN', sortOrder: i + 1, usages };
  });
}
