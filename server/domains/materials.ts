import { type Ctx, domain, type Row } from '../core/domain.ts';
import { enums, label } from '../core/enums.ts';
import { named } from '../core/links.ts';
import { eq, like, list, one, unique } from '../core/routes.ts';
import { patches, sends, someLines } from '../core/sends.ts';
import { dictName } from './dictionaries.ts';
import { captions, imageUrl } from './documents.ts';
import { seedMaterials } from './materials.seed.ts';
import type { ProductionOrder } from './production.ts';
import type { Style } from './styles.ts';

/** One colour or kind of a fabric or an accessory: what is bought, stored and used. */
export interface Sku extends Row {
  materialId: number;
  materialType: 'FABRIC' | 'ACCESSORY';
  colorName?: string;
  colorCode?: string;
  colorHex?: string;
  /** A fabric's is its width. */
  spec?: string;
  price?: number;
  deleted: 0 | 1;
}

export interface Fabric extends Row {
  code: string;
  name: string;
  flag?: 0 | 1;
  categoryId: 1 | 2;
  composition?: string;
  supplierId?: number;
  remark?: string;
  enableUnitConversion: boolean;
  /** Values of the enumeration FabricUnit. */
  purchaseUnit?: number;
  usageUnit: number;
  /** Usage units in one purchase unit. */
  conversionRate?: number;
  width?: string;
  rollLength?: number;
  shrinkageRate?: number;
  crossShrinkRate?: number;
  verticalShrinkRate?: number;
  emptyLossType?: 'fixed' | 'rate' | 'percent';
  emptyLossValue?: number;
  /** g/m² */
  specification?: number;
  paperTube?: number;
  tubeWeight?: number;
  imgIds?: string;
}

export interface Accessory extends Row {
  code: string;
  name: string;
  status: 'active' | 'inactive';
  categoryId?: number;
  material?: string;
  supplierId?: number;
  /** Units are entries of the accessory unit dictionary. */
  unit?: number;
  purchaseUnit?: number;
  conversionUnit?: number;
  enableUnitConversion: boolean;
  conversionRate?: number;
  minOrder?: number;
  remark?: string;
  centerDocIds?: string;
}

const skusOf = (c: Ctx, materialId: number, deleted: 0 | 1) =>
  c.db.where<Sku>('sku', 'materialId', materialId).filter(sku => sku.deleted === deleted);

const fabricSku = ({ id, colorName, colorCode, colorHex, price, deleted }: Sku) => {
  return { id, colorName, colorCode, colorHex, price, deleted };
};

const showFabric = (fabric: Fabric, c: Ctx) => ({
  ...named(c, fabric),
  categoryName: label('FabricCategory', fabric.categoryId),
  purchaseUnitLabel: label('FabricUnit', fabric.purchaseUnit),
  usageUnitLabel: label('FabricUnit', fabric.usageUnit),
  unitLabel: label('FabricUnit', fabric.usageUnit),
  skus: skusOf(c, fabric.id, 0).map(fabricSku),
  disabledSkus: skusOf(c, fabric.id, 1).map(fabricSku),
  ...captions(c, { imgIds: fabric.imgIds }),
});

const accessorySku = ({ id, colorName, spec, price, deleted }: Sku) => {
  return { id, color: colorName, spec, price, isDeleted: deleted };
};

function showAccessory(accessory: Accessory, c: Ctx) {
  const { unit, purchaseUnit, conversionUnit, categoryId, centerDocIds } = accessory;
  const skus = skusOf(c, accessory.id, 0).map(accessorySku);
  return {
    ...named(c, accessory),
    categoryName: dictName(c, categoryId),
    usageUnit: unit,
    unitLabel: dictName(c, unit),
    usageUnitLabel: dictName(c, unit),
    purchaseUnitLabel: dictName(c, purchaseUnit),
    conversionUnitLabel: dictName(c, conversionUnit),
    skuCount: skus.length,
    skus,
    disabledSkus: skusOf(c, accessory.id, 1).map(accessorySku),
    ...captions(c, { centerDocIds }),
  };
}

/** A line of an editor: fabrics and accessories name its fields differently. */
interface SentSku extends Partial<Sku> {
  color?: string;
  isDeleted?: 0 | 1;
}

function saveSkus(c: Ctx, materialType: Sku['materialType'], materialId: number, sent: SentSku[] = []) {
  const saved = c.db.where<Sku>('sku', 'materialId', materialId);
  for (const line of sent) {
    const { colorName = line.color, spec, price } = line;
    const old = saved.find(({ id }) => id === line.id);
    // The form of an accessory knows its colours by name only.
    const isSameColor = materialType === 'ACCESSORY' && old?.colorName === colorName;
    const { colorCode, colorHex } = (isSameColor && old) || line;
    const fields = {
      materialType,
      materialId,
      colorName,
      colorCode,
      colorHex,
      spec,
      price,
      deleted: line.deleted ?? line.isDeleted ?? 0,
    };
    if (old) c.db.change(old, fields);
    else c.db.add<Sku>('sku', fields);
  }
}

/** Fields of a colour that both kinds call the same, and the others. */
const SKUS = {
  fabric: someLines({ colorCode: '色号' }, 'id colorName colorHex price deleted'),
  accessory: someLines({}, 'id color spec price isDeleted'),
};

/** Creating and changing a fabric or an accessory together with its Skus. */
function editing<T extends Row & { code: string }>(
  table: 'fabric' | 'accessory',
  codePrefix: string,
  others: string,
  fresh: object,
  show: (row: T, c: Ctx) => object,
) {
  const materialType = table === 'fabric' ? 'FABRIC' : 'ACCESSORY';
  const needed = { name: '名称', skus: SKUS[table] };
  return {
    [`GET product-center/${table}/:id`]: one(table, show),
    [`POST product-center/${table}/create`]: sends(needed, `code ${others}`, c => {
      const { skus, ...fields } = c.body;
      unique<T>(c, table, 'code', '编码');
      const code = fields.code ?? c.db.nextCode(codePrefix, 1);
      for (const [field, value] of Object.entries(fresh)) fields[field] ??= value;
      const added = c.db.add<T>(table, { ...fields, code });
      saveSkus(c, materialType, added.id, skus);
      return show(added, c);
    }),
    [`PUT product-center/${table}/update/:id`]: patches(needed, `code ${others}`, c => {
      const old = c.db.get<T>(table, c.params.id);
      const { skus, code = old.code, ...fields } = c.body;
      unique(c, table, 'code', '编码', old);
      saveSkus(c, materialType, old.id, skus);
      return show(c.db.change(old, { ...fields, code }), c);
    }),
    [`GET product-center/${table}/:id/related-styles`]: (c: Ctx) => {
      const { id } = c.db.get<T>(table, c.params.id);
      const styles = c.db
        .all<Style>('style')
        .filter(({ bom }) => bom?.items.some(line => line.materialId === id));
      return { rows: styles.map(style => relatedStyle(c, style)) };
    },
  };
}

const relatedStyle = (c: Ctx, { id, code, name, flag, centerDocIds }: Style) => ({
  id,
  styleCode: code,
  styleName: name,
  flag,
  styleImageUrl: imageUrl(c, centerDocIds),
  ...(id % 2 === 0 && { flagLabel: flag ? '已停用' : '启用' }),
  productionOrderCount: c.db.where<ProductionOrder>('productionOrder', 'styleId', id).length,
});

export default domain({
  tables: { fabric: '面料', accessory: '辅料', sku: '物料规格' },
  seed: seedMaterials,
  routes: {
    'POST product-center/fabric/list': list(
      'fabric',
      {
        codeLike: like('code'),
        nameLike: like('name'),
        categoryId: eq('categoryId'),
        id: eq('id'),
        // Old records without the field count as enabled.
        flag: (read, wanted) => String(read('flag') ?? 1) === String(wanted),
      },
      showFabric,
    ),
    ...editing<Fabric>(
      'fabric',
      'F-',
      'flag categoryId composition supplierId remark enableUnitConversion purchaseUnit usageUnit conversionRate ' +
        'width rollLength shrinkageRate crossShrinkRate verticalShrinkRate emptyLossType emptyLossValue ' +
        'specification paperTube tubeWeight imgIds',
      { flag: 1, categoryId: 1, enableUnitConversion: false, usageUnit: 1 },
      showFabric,
    ),
    'GET product-center/fabric-category/list': () =>
      Object.entries(enums.FabricCategory).map(([value, name]) => ({ value: Number(value), label: name })),

    'POST product-center/accessory/list': list(
      'accessory',
      {
        codeLike: like('code'),
        nameLike: like('name'),
        categoryId: eq('categoryId'),
        id: eq('id'),
        status: eq('status'),
      },
      showAccessory,
    ),
    ...editing<Accessory>(
      'accessory',
      'FL-',
      'status categoryId material supplierId unit purchaseUnit conversionUnit enableUnitConversion conversionRate ' +
        'minOrder remark centerDocIds',
      { status: 'active', enableUnitConversion: false },
      showAccessory,
    ),
  },
});
