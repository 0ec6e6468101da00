/*
 * Feeds opening stock into the stock movements and lists what lies in the warehouses. The present
 * quantities come from holdings, by warehouse and Sku; two row builders divide them by the type of
 * the key, a number for a material Sku and a string for a garment. The show functions add names
 * and pictures, and both lists share the same totals. checkKind serves callers that are about to
 * write material lines for a warehouse.
 */
import { type Ctx, domain, garmentSku, holdings, type Row, refuse, round } from '../core/domain.ts';
import { named } from '../core/links.ts';
import { eq, like, list } from '../core/routes.ts';
import { captions } from './documents.ts';
import type { Sku } from './materials.ts';
import { pictureIds } from './skus.ts';
import { seedStock } from './stock.seed.ts';
import type { Style } from './styles.ts';

export interface Warehouse extends Row {
  code: string;
  name: string;
  /** 1 for fabric, 2 for accessories. */
  type: 1 | 2;
  factoryId?: number;
  flag: 0 | 1;
}

export interface FinishedWarehouse extends Row {
  name: string;
  delflag: 0 | 1;
}

/** Of a material Sku, or of one colour and size of a style. */
export interface OpeningStock extends Row {
  warehouseId: number;
  /**
   * Either skuId is set or the three garment ids are. moves looks at skuId first and builds a
   * garment key only where it is missing.
   */
  skuId?: number;
  styleId?: number;
  colorId?: number;
  sizeId?: number;
  /** null where nobody has counted yet. */
  quantity: number | null;
}

interface StockRow {
  id: number;
  warehouseId: number;
  materialSkuId: number;
  quantity: number | null;
}

/**
 * Has no null quantity: a garment that nobody has counted goes into the movements as 0 and stays a
 * number.
 */
interface StyleStockRow {
  id: number;
  warehouseId: number;
  styleId: number;
  colorId: number;
  sizeId: number;
  quantity: number;
}

/** Stock rows are not stored; a number made of those of their parts stays the same from one reply to the next. */
const rowId = (...ids: number[]) => ids.reduce((made, id) => made * 100_000 + (id % 100_000), 1);

/**
 * Returning an empty list drops the garment keys. For warehouse 3 and Sku 1207 the id is (100000 +
 * 3) * 100000 + 1207 = 10000301207.
 */
const stockRows = (c: Ctx): StockRow[] =>
  c.db.sum('stockRows', () =>
    [...holdings(c)].flatMap(([warehouseId, shelf]) =>
      [...shelf].flatMap(([skuId, quantity]) =>
        typeof skuId === 'number'
          ? {
              id: rowId(warehouseId, skuId),
              warehouseId,
              materialSkuId: skuId,
              quantity: counted(c, warehouseId, skuId, quantity),
            }
          : [],
      ),
    ),
  );

/**
 * Brings back the null that moves had to turn into 0. A Sku counts as uncounted only while its
 * quantity is 0 and its opening row in this warehouse holds null; once 5 have come in, the row
 * shows 5.
 */
function counted(c: Ctx, warehouseId: number, skuId: number, quantity: number) {
  const opening = c.db.where<OpeningStock>('openingStock', 'skuId', skuId);
  const isOpen =
    quantity === 0 && opening.some(row => row.warehouseId === warehouseId && row.quantity === null);
  return isOpen ? null : quantity;
}

const styleStockRows = (c: Ctx): StyleStockRow[] =>
  c.db.sum('styleStockRows', () =>
    [...holdings(c)].flatMap(([warehouseId, shelf]) =>
      [...shelf].flatMap(([skuId, quantity]) => {
        if (typeof skuId === 'number') return [];
        // A key such as 12_3_45 gives style 12, colour 3 and size 45.
        const [styleId, colorId, sizeId] = skuId.split('_').map(Number);
        // Warehouse 3, style 12, colour 3 and size 45 give 1000030120003045. Colour and size take
        // up six digits at most and the style starts at the eighth, so the parts don't run into
        // each other, and the sum stays within the integers that a number holds exactly.
        const id = rowId(warehouseId, (styleId % 1000) * 100, 0) + (colorId % 1000) * 1000 + (sizeId % 1000);
        return { id, warehouseId, styleId, colorId, sizeId, quantity };
      }),
    ),
  );

function showStock(row: StockRow, c: Ctx) {
  // Has to come first, because the pictures are looked up by the materialId that named adds.
  const names = named(c, row);
  const images = pictureIds(c, names.materialId);
  return { ...names, ...captions(c, { materialDocIds: images, imgIds: images }) };
}

function showStyleStock(row: StyleStockRow, c: Ctx) {
  // The style's names are taken out here and put back as material fields, since totals reads
  // materialCode and unitName for both kinds of stock.
  const { styleCode, styleName, sizeName, ...names } = named(c, row);
  const images = c.db.find<Style>('style', row.styleId)?.centerDocIds;
  return {
    ...names,
    materialCode: styleCode,
    materialName: styleName,
    spec: sizeName,
    unitName: '件',
    ...captions(c, { materialDocIds: images, imgIds: images }),
  };
}

/** Quantities by unit, and how many materials lie in how many warehouses. */
function totals(rows: ((field: string) => unknown)[]) {
  const sum: Record<string, number> = {};
  // Each row is a function that reads a field by its name.
  for (const read of rows) {
    const unit = String(read('unitName'));
    // An uncounted null becomes 0 here and adds nothing. Rounding at each step keeps
    // floating-point errors from piling up.
    sum[unit] = round((sum[unit] ?? 0) + Number(read('quantity')));
  }
  // Two colours of one fabric in the same warehouse share a code and count as one group; the same
  // fabric in two warehouses counts as two.
  const groups = new Set(rows.map(read => `${read('warehouseId')} ${read('materialCode')}`));
  return { sum: { ...sum, __groupCount: groups.size } };
}

/**
 * Has an effect only when the wanted value is truthy. It then drops negative and uncounted rows as
 * well as empty ones, since Number(null) is 0.
 */
const onlyPositiveStock = (read: (field: string) => unknown, wanted: unknown) =>
  !wanted || Number(read('quantity')) > 0;

/** Refuses to put fabric where accessories lie, and the other way round. */
export function checkKind(c: Ctx, warehouseId: number, skuIds: readonly number[]) {
  const { type } = c.db.get<Warehouse>('warehouse', warehouseId);
  const kind = type === 1 ? 'FABRIC' : 'ACCESSORY';
  // An empty list of Skus passes.
  const fits = skuIds.every(id => c.db.get<Sku>('sku', id).materialType === kind);
  if (!fits) refuse(-6, '仓库类型与物料不符');
}

export default domain({
  tables: { warehouse: '仓库', finishedWarehouse: '成品仓库', openingStock: '期初库存' },
  seed: seedStock,
  // An uncounted quantity enters as 0 so that it can be added up.
  moves: c =>
    c.db
      .all<OpeningStock>('openingStock')
      .map(({ warehouseId, skuId, styleId = 0, colorId = 0, sizeId = 0, quantity }) => ({
        warehouseId,
        skuId: skuId ?? garmentSku(styleId, colorId, sizeId),
        quantity: quantity ?? 0,
      })),
  routes: {
    'POST inventory/warehouses/list': list<Warehouse>(
      c => c.db.all('warehouse'),
      {
        type: eq('type'),
        flag: eq('flag'),
        keyword: like('code', 'name'),
        // A factory may use the warehouses that belong to nobody.
        factoryId: (read, wanted) => !read('factoryId') || String(read('factoryId')) === String(wanted),
      },
      undefined,
      { reply: 'rows,total' },
    ),
    'GET mdm/inventories': list<FinishedWarehouse>(c => c.db.all('finishedWarehouse'), {
      delflag: eq('delflag'),
      name: like('name'),
    }),
    'POST inventory/stocks/list': list(
      stockRows,
      {
        warehouseType: eq('materialType'),
        warehouseId: eq('warehouseId'),
        materialKeyword: like('materialCode', 'materialName'),
        onlyPositiveStock,
      },
      showStock,
      { reply: 'rows,count,total', totals },
    ),
    'POST inventory/style-stocks/list': list(
      styleStockRows,
      {
        warehouseId: eq('warehouseId'),
        styleKeyword: like('styleCode', 'styleName'),
        onlyPositiveStock,
      },
      showStyleStock,
      { reply: 'rows,count,total', totals },
    ),
  },
});
