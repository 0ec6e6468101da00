import type { Ctx } from '../core/domain.ts';
import { DictType } from '../core/enums.ts';
import { amount, series, upTo, words } from '../core/seed.ts';
import type { Colour, DictEntry } from './dictionaries.ts';
import { pictures } from './documents.ts';
import type { Accessory, Fabric, Sku } from './materials.ts';
import type { Supplier } from './partners.ts';

const QUALITIES = words('精梳棉 亚麻 天丝 涤棉 羊毛混纺 竹纤维 莫代尔 再生涤');
const CLOTHS = words('平纹布 斜纹布 汗布 卫衣布 牛仔布 灯芯绒 府绸 罗纹');
const COMPOSITIONS = [
  '棉100%',
  '亚麻55% 棉45%',
  '天丝100%',
  '涤65% 棉35%',
  '羊毛50% 涤50%',
  '竹纤维70% 棉30%',
];
const GARNISHES = words('树脂扣 四合扣 尼龙拉链 金属拉链 缝纫线 松紧带 织唛 洗水唛 吊牌 胶袋');
const KINDS = words('经典 哑光 加厚 轻薄 环保');

export function seedMaterials(c: Ctx) {
  seedFabrics(c);
  seedAccessories(c);
}

const suppliersOf = (c: Ctx, type: string) =>
  c.db
    .all<Supplier>('supplier')
    .filter(({ supplierType, status }) => supplierType?.includes(type) && status === 'ACTIVE');

/** Fabrics that show what real ones can be like, by their number. */
const ODD_FABRICS: Record<number, Partial<Fabric>> = {
  // Yarn that is weighed by the gram.
  18: { usageUnit: 4 },
  20: { enableUnitConversion: true, purchaseUnit: 3, conversionRate: 3.2 },
  21: { enableUnitConversion: true, purchaseUnit: 3, conversionRate: 3 },
  22: { conversionRate: 0 },
  24: { supplierId: undefined },
  30: { flag: undefined },
  40: { imgIds: undefined, supplierId: undefined },
};

function seedFabrics(c: Ctx) {
  const random = series(c, 'fabric');
  const suppliers = suppliersOf(c, 'FABRIC');
  const colours = c.db.all<Colour>('color').filter(({ delflag }) => delflag === 0);
  const count = amount(c, 50);
  for (const n of upTo(count)) {
    // The last of the first company jumps ahead: F-1, F-10 and F-100 begin alike.
    const code = n === 50 ? 'F-100' : c.db.nextCode('F-', 1);
    const isYarn = n % 9 === 0;
    const bought = random.chance(0.25) && !isYarn;
    const start = random.int(0, colours.length - 12);
    const fabric = c.db.add<Fabric>('fabric', {
      code,
      name: QUALITIES[n % 8] + (isYarn ? '纱' : CLOTHS[Math.floor(n / 8 + n) % 8]),
      flag: n < count && n >= count - amount(c, 5) ? 0 : 1,
      categoryId: isYarn ? 2 : 1,
      composition: COMPOSITIONS[n % 6],
      supplierId: n === 1 ? suppliers[0].id : random.pick(suppliers).id,
      remark: n % 8 === 0 ? '颜色以样布为准' : undefined,
      enableUnitConversion: bought,
      purchaseUnit: isYarn ? undefined : bought ? 2 : 1,
      usageUnit: isYarn ? 3 : 1,
      conversionRate: isYarn ? undefined : bought ? 0.9144 : 1,
      width: isYarn ? undefined : n % 7 === 0 ? '1.5m' : String(random.int(14, 18) * 10),
      rollLength: random.chance(0.6) ? random.int(50, 120) : undefined,
      ...(random.chance(0.5) && { shrinkageRate: 3, crossShrinkRate: 2, verticalShrinkRate: 2.5 }),
      ...(random.chance(0.4) && {
        emptyLossType: random.pick(['fixed', 'rate', 'percent']),
        emptyLossValue: 1.5,
      }),
      specification: random.int(12, 36) * 10,
      imgIds: n === 40 ? undefined : pictures(c, code, colours[start].hex, 'roll'),
      ...ODD_FABRICS[n],
    });
    if (n === 40) continue;
    for (const [i, { name, code: colorCode, hex }] of colours.slice(start, start + 12).entries()) {
      c.db.add<Sku>('sku', {
        materialId: fabric.id,
        materialType: 'FABRIC',
        colorName: name,
        colorCode,
        colorHex: hex,
        price: i % 6 === 5 ? undefined : random.int(90, 480) / 10,
        deleted: 0,
      });
    }
  }
}

const SPECS = words('12mm 15mm 18mm 20cm 40cm 60cm');

function seedAccessories(c: Ctx) {
  const random = series(c, 'accessory');
  const suppliers = suppliersOf(c, 'ACCESSORY');
  const entries = c.db.all<DictEntry>('dictEntry');
  const units = entries.filter(({ typeid }) => typeid === DictType.accessoryUnit);
  const categories = entries.filter(({ typeid }) => typeid === DictType.accessoryCategory);
  const colours = c.db.all<Colour>('color');
  const count = amount(c, 50);
  for (const n of upTo(count)) {
    const code = c.db.nextCode('FL-', 1);
    const unit = units[n % 10 === 4 ? 2 : n % 10 === 5 ? 1 : 0].id;
    const bought = random.chance(0.2);
    const accessory = c.db.add<Accessory>('accessory', {
      code,
      name: KINDS[Math.floor(n / 10) % 5] + GARNISHES[n % 10],
      status: n > count - amount(c, 5) ? 'inactive' : 'active',
      categoryId: random.chance(0.9) ? random.pick(categories).id : undefined,
      material: random.pick(['树脂', '金属', '涤纶', undefined]),
      supplierId: n === 1 ? suppliers[0].id : random.pick(suppliers).id,
      unit,
      conversionUnit: unit,
      purchaseUnit: bought ? units[4].id : unit,
      enableUnitConversion: bought,
      conversionRate: bought ? 100 : 1,
      minOrder: random.chance(0.3) ? random.int(1, 20) * 100 : undefined,
      centerDocIds:
        n % 11 === 0 ? undefined : pictures(c, code, colours[(n * 5) % colours.length].hex, 'button'),
    });
    for (const i of upTo(random.int(1, 6))) {
      const { name, code: colorCode, hex } = colours[(n * 7 + i) % colours.length];
      c.db.add<Sku>('sku', {
        materialId: accessory.id,
        materialType: 'ACCESSORY',
        ...(i > 1 && { colorName: name, colorCode, colorHex: hex }),
        spec: SPECS[(n + i) % 6],
        price: random.int(5, 300) / 100,
        deleted: i === 6 ? 1 : 0,
      });
    }
  }
}
