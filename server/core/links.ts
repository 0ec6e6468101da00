import { type Ctx, type Row, refuse } from './domain.ts';
import { label } from './enums.ts';

/** The texts that ids bring along. */
export interface Names {
  styleCode?: string;
  styleName?: string;
  colorName?: string;
  colorCode?: string;
  colorHex?: string;
  styleColorName?: string;
  sizeName?: string;
  sizeCode?: string;
  materialId?: number;
  materialType?: string;
  materialCode?: string;
  materialName?: string;
  specification?: string;
  spec?: string;
  unitName?: string;
  supplierName?: string;
  factoryName?: string;
  customerName?: string;
  warehouseName?: string;
  processName?: string;
  workGroupName?: string;
  purchaserName?: string;
  merchandiserName?: string;
  receiverName?: string;
  inboundUserName?: string;
  assigneeName?: string;
  depname?: string;
  productionOrderCode?: string;
  planCode?: string;
  fromWarehouseName?: string;
  toWarehouseName?: string;
  transferPersonName?: string;
  receivedByName?: string;
}

/** Where an id leads, and the names that come with it. */
interface Link {
  /** The first names the record in refusals. */
  tables: string;
  names: (c: Ctx, id: unknown) => Names | undefined;
}

/** Names that are fields of the linked record, looked for in each of the tables. */
const fieldsOf = (tables: string, names: Record<string, string>): Link => ({
  tables,
  names: (c, id) => {
    const row = tables
      .split(' ')
      .map(table => c.db.find(table, id))
      .find(Boolean) as Record<string, string> | undefined;
    return row && Object.fromEntries(Object.entries(names).map(([name, field]) => [name, row[field]]));
  },
});

/** Colours and sizes go by the number of their dictionary. */
const bySid = (c: Ctx, table: string, sid: unknown) =>
  c.db.where<Row & { sid: number; name: string; code: string; hex?: string }>(table, 'sid', sid)[0];

const color: Link = {
  tables: 'color',
  names: (c, sid) => {
    const found = bySid(c, 'color', sid);
    return found && { colorName: found.name, colorCode: found.code, colorHex: found.hex };
  },
};

interface MaterialSku extends Row {
  materialId: number;
  materialType: string;
  colorName?: string;
  colorCode?: string;
  colorHex?: string;
  spec?: string;
}

interface Material extends Row {
  code: string;
  name: string;
  /** Fabrics have a width and a unit of use, accessories a unit of the dictionary. */
  width?: string;
  usageUnit?: number;
  unit?: number;
}

const material: Link = {
  tables: 'sku',
  names: (c, id) => {
    const sku = c.db.find<MaterialSku>('sku', id);
    if (!sku) return undefined;
    const ofFabric = sku.materialType === 'FABRIC';
    const owner = c.db.find<Material>(ofFabric ? 'fabric' : 'accessory', sku.materialId);
    const spec = sku.spec ?? owner?.width;
    return {
      materialId: sku.materialId,
      materialType: sku.materialType,
      materialCode: owner?.code,
      materialName: owner?.name,
      colorCode: sku.colorCode,
      colorName: sku.colorName,
      colorHex: sku.colorHex,
      specification: spec,
      spec,
      unitName: ofFabric
        ? label('FabricUnit', owner?.usageUnit)
        : c.db.find<Row & { name: string }>('dictEntry', owner?.unit)?.name,
    };
  },
};

const links: Record<string, Link> = {
  styleId: fieldsOf('style', { styleCode: 'code', styleName: 'name' }),
  colorId: color,
  styleColorId: {
    ...color,
    names: (c, sid) => {
      const names = color.names(c, sid);
      return names && { ...names, styleColorName: names.colorName };
    },
  },
  sizeId: {
    tables: 'size',
    names: (c, sid) => {
      const found = bySid(c, 'size', sid);
      return found && { sizeName: found.name, sizeCode: found.code };
    },
  },
  skuId: material,
  materialSkuId: material,
  supplierId: fieldsOf('supplier', { supplierName: 'supplierName' }),
  factoryId: fieldsOf('factory', { factoryName: 'factoryName' }),
  customerId: fieldsOf('customer', { customerName: 'name' }),
  warehouseId: fieldsOf('warehouse finishedWarehouse', { warehouseName: 'name' }),
  processId: fieldsOf('process', { processName: 'name' }),
  workGroupId: fieldsOf('department', { workGroupName: 'name' }),
  purchaserId: fieldsOf('staff', { purchaserName: 'name' }),
  merchandiserId: fieldsOf('staff', { merchandiserName: 'name' }),
  receiverId: fieldsOf('staff', { receiverName: 'name' }),
  inboundUserId: fieldsOf('staff', { inboundUserName: 'name' }),
  // Tasks go to staff, work orders to workers.
  assigneeId: fieldsOf('staff worker', { assigneeName: 'name' }),
  depid: fieldsOf('department', { depname: 'name' }),
  productionOrderId: fieldsOf('productionOrder', { productionOrderCode: 'orderCode' }),
  planId: fieldsOf('countPlan', { planCode: 'code' }),
  fromWarehouseId: fieldsOf('warehouse', { fromWarehouseName: 'name' }),
  toWarehouseId: fieldsOf('warehouse', { toWarehouseName: 'name' }),
  transferPerson: fieldsOf('staff', { transferPersonName: 'name' }),
  receivedBy: fieldsOf('staff', { receivedByName: 'name' }),
};

/** The record with the names of everything it points to; what the record says itself stays. */
export function named<T extends object>(c: Ctx, record: T): T & Names {
  const reply = { ...record } as T & Names;
  for (const [field, id] of Object.entries(record)) {
    const names = id && field in links ? links[field].names(c, id) : undefined;
    for (const name in names) reply[name as keyof Names] ??= names[name as keyof Names] as never;
  }
  return reply;
}

/** Where ids lead that bring no names along. */
const others: Record<string, string> = {
  consignFactoryId: 'factory',
  sourceOrderId: 'productionOrder',
  toAssigneeId: 'worker',
  roleid: 'role',
  brandid: 'dictEntry',
  classid: 'styleClass',
};

/** Refuses an id that leads nowhere; 0 stands for none. */
export function checkLink(c: Ctx, field: string, id: unknown) {
  if (!id) return;
  if (field in others) c.db.get(others[field], id);
  else if (field in links && !links[field].names(c, id)) {
    refuse(404, `${c.db.titleOf(links[field].tables.split(' ')[0])}不存在或已删除`);
  }
}
