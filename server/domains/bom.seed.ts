/*
 * Makes up bills of material, process routes and fabric treatments for seeding. They point to
 * Skus, processes and factories by id, so those tables must have been filled before. The functions
 * return new records without storing them; only reading is done on the database. Choices come from
 * the random series that the caller passes in.
 */
import type { Ctx, New, Row } from '../core/domain.ts';
import { type series, words } from '../core/seed.ts';
import type { Bom, BomLine, Preprocess, RouteStep, SizeSpec } from './bom.ts';
import type { Colour, Size } from './dictionaries.ts';
import type { Accessory, Fabric, Sku } from './materials.ts';
import type { OtherMaterial } from './otherMaterials.ts';
import type { Factory } from './partners.ts';
import type { Process } from './workers.ts';

type Random = ReturnType<typeof series>;

/** One line: each colour of the garment takes its own Sku of the material, as far as there are enough. */
export function bomLine(
  c: Ctx,
  materialType: 'FABRIC' | 'ACCESSORY',
  materialId: number,
  colours: readonly Colour[],
  quantity: number,
  more: Partial<New<BomLine>> = {},
): New<BomLine> {
  // The material must have at least one Sku that isn't deleted: with none, the remainder below is
  // NaN and reading the id of undefined throws. With 2 Skus and 3 colours the places taken are 0,
  // 1, 0.
  const skus = c.db.where<Sku>('sku', 'materialId', materialId).filter(({ deleted }) => deleted === 0);
  const usages = colours.map(({ sid }, i) => ({
    garmentColorId: sid,
    materialSkuId: skus[i % skus.length].id,
    quantity,
  }));
  // The extra fields come last, so that a caller can replace the usage type MAIN or any other
  // default.
  return { materialType, materialId, quantity, usageType: 'MAIN', usages, ...more };
}

/**
 * Takes the context first, so that what it returns can be handed straight to filter.
 */
const hasSkus = (c: Ctx) => (material: Row) => c.db.where<Sku>('sku', 'materialId', material.id).length > 0;

/** Cloth in use of which there are colours. */
export const usableFabrics = (c: Ctx) =>
  c.db
    .where<Fabric>('fabric', 'categoryId', 1)
    .filter(({ flag }) => flag === 1)
    .filter(hasSkus(c));

export const usableAccessories = (c: Ctx) =>
  c.db.where<Accessory>('accessory', 'status', 'active').filter(hasSkus(c));

export function makeBom(
  c: Ctx,
  random: Random,
  colours: readonly Colour[],
  sizes: readonly Size[],
): New<Bom> {
  const fabrics = usableFabrics(c);
  const accessories = usableAccessories(c);
  const main = random.pick(fabrics);
  const lining = random.pick(fabrics);
  const items = [
    bomLine(c, 'FABRIC', main.id, colours, random.int(8, 18) / 10, {
      fabricTypeLabel: '主面料',
      lossRate: 3,
    }),
  ];
  // Both fabrics are drawn from the same list and may turn out to be the same row; then there is
  // no second fabric line, since it would repeat the first.
  if (lining !== main && random.chance(0.6)) {
    const usageType = random.pick(['SECONDARY', '里料']);
    items.push(bomLine(c, 'FABRIC', lining.id, colours, 0.4, { usageType, fabricTypeLabel: '辅面料' }));
  }
  // At most 4 neighbours are taken from here, so the upper bound keeps the slice inside the list:
  // with 20 accessories it starts at 16 at the latest. Fewer than 4 accessories would make the
  // bound negative.
  const start = random.int(0, accessories.length - 4);
  for (const accessory of accessories.slice(start, start + random.int(2, 4))) {
    items.push(bomLine(c, 'ACCESSORY', accessory.id, colours, random.int(1, 6)));
  }
  if (random.chance(0.4)) {
    const { id } = random.pick(c.db.all<OtherMaterial>('otherMaterial'));
    // Without usages this line adds nothing to materialNeed, which counts through usages alone.
    items.push({ materialType: 'OTHER', materialId: id, quantity: 1, usageType: 'SECONDARY', usages: [] });
  }
  return {
    processKind: random.chance(0.9) ? 'FABRIC' : 'YARN',
    styleType: random.pick(['修身版', '宽松版', '合体版']),
    fabricComposition: main.composition,
    patternMakerName: '周明月',
    sampleMakerName: '林芳',
    merchandiserName: '张三',
    items: items.map((line, i) => ({ ...line, sortOrder: i + 1 })),
    sizeSpecs: makeSizeSpecs(sizes),
  };
}

const POSITIONS = words('衣长 胸围 肩宽 袖长 下摆');

function makeSizeSpecs(sizes: readonly Size[]): New<SizeSpec>[] {
  // One record for each crossing of position and size. In row 1, column 2 the measure is 40 + 8 +
  // 2 * 2 = 52; in row 0, column 1 it is 40 + 0 + 1.5 = 41.5.
  return POSITIONS.flatMap((positionName, row) =>
    sizes.map(({ name: sizeName }, column) => ({
      positionName,
      rowOrder: row + 1,
      sizeName,
      colOrder: column + 1,
      measureValue: String(40 + row * 8 + column * (row % 2 ? 2 : 1.5)),
      extraCol1: '平量',
      tolerance: row % 2 ? '±1' : undefined,
      toleranceRange: '±0.5',
      extraCol2: '2',
    })),
  );
}

/** From the cut to the packing, a few steps left out here and there. */
export function makeRoute(c: Ctx, random: Random): New<RouteStep>[] {
  const all = c.db.all<Process>('process').filter(({ flag }) => flag === 1);
  // The result keeps the order of the process table, not that of the names, and the route relies
  // on it: cutting, sewing and finishing must be stored in this order and all be in use. If one is
  // missing, reading its id below throws.
  const main = all.filter(({ name }) => ['裁剪', '缝制', '后整'].includes(name));
  const some = all.filter(
    ({ category, parentId }) => category === 'SPECIAL' && !parentId && random.chance(0.3),
  );
  // Steps that belong to sewing, placed right after it in the route.
  const parts = all.filter(({ parentId }) => parentId === main[1].id && random.chance(0.35));
  return [main[0], ...some, main[1], ...parts, main[2]].map((process, i) => ({
    processId: process.id,
    sequence: i + 1,
    sortOrder: i + 1,
    unitPrice: random.int(20, 400) / 100,
    standardTime: String(random.int(30, 600)),
    remark: i % 5 === 4 ? '注意对条对格' : undefined,
  }));
}

export function makePreprocess(c: Ctx, random: Random, count: number): New<Preprocess>[] {
  const factories = c.db
    .all<Factory>('factory')
    .filter(({ processingType, status }) => processingType === 'MATERIAL' && status === 'ACTIVE');
  // There are two treatments to choose from, so a count above 2 still gives two, and 0 gives none.
  return ['预缩', '染色'].slice(0, count).map((preprocessMethodName, i) => ({
    sortOrder: i + 1,
    preprocessMethodName,
    factoryId: random.pick(factories).id,
    unitPrice: i ? 2.8 : 0.6,
  }));
}
