import { now } from '../core/days.ts';
import { type Ctx, domain, garmentSku, type Row, refuse } from '../core/domain.ts';
import { named } from '../core/links.ts';
import { eq, from, like, list, one, until, versioned } from '../core/routes.ts';
import { lines, sends } from '../core/sends.ts';
import type { ProductionOrder } from './production.ts';
import { seedProductionInbounds } from './productionInbounds.seed.ts';
import { openOrder } from './productionRules.ts';

/** Finished goods of a production order, taken into a warehouse. */
export interface ProductionInbound extends Row {
  inboundCode: string;
  status: 'VALID' | 'CANCELLED';
  productionOrderId: number;
  warehouseId: number;
  inboundDate: string;
  createdDate: string;
  inboundUserId: number;
  remark?: string;
  voidReason?: string;
  items: { id: number; colorId: number; sizeId: number; inboundQty: number }[];
}

const styleIdOf = (c: Ctx, { productionOrderId }: ProductionInbound) =>
  c.db.find<ProductionOrder>('productionOrder', productionOrderId)?.styleId ?? 0;

function showRow({ items, ...inbound }: ProductionInbound, c: Ctx) {
  return {
    ...named(c, { ...inbound, styleId: styleIdOf(c, { items, ...inbound }) }),
    totalQty: items.reduce((sum, { inboundQty }) => sum + inboundQty, 0),
  };
}

const show = (inbound: ProductionInbound, c: Ctx) => ({
  ...showRow(inbound, c),
  items: inbound.items.map(item => named(c, item)),
});

const ITEMS = lines('入库明细', { colorId: '颜色', sizeId: '尺码', '>inboundQty': '入库数量' });

export default domain({
  tables: { productionInbound: '生产入库单' },
  seed: seedProductionInbounds,
  moves: c =>
    c.db.where<ProductionInbound>('productionInbound', 'status', 'VALID').flatMap(inbound =>
      inbound.items.map(({ colorId, sizeId, inboundQty }) => ({
        warehouseId: inbound.warehouseId,
        skuId: garmentSku(styleIdOf(c, inbound), colorId, sizeId),
        quantity: inboundQty,
      })),
    ),
  routes: {
    'POST api/v1/production/inbounds/list': list(
      'productionInbound',
      {
        keyword: like('inboundCode'),
        status: eq('status'),
        productionOrderId: eq('productionOrderId'),
        startDate: from('inboundDate'),
        endDate: until('inboundDate'),
      },
      showRow,
    ),
    'GET api/v1/production/inbounds/:id': one('productionInbound', show),
    'POST api/v1/production/inbounds/create': sends(
      { productionOrderId: '生产单', warehouseId: '成衣仓库', inboundUserId: '入库人', items: ITEMS },
      'inboundDate remark',
      c => {
        openOrder(c, c.body.productionOrderId, '，不能入库');
        c.db.get('finishedWarehouse', c.body.warehouseId);
        const made = { inboundCode: c.db.nextCode('CP'), status: 'VALID', createdDate: now(c) } as const;
        const inboundDate = c.body.inboundDate ?? c.today;
        return show(c.db.add<ProductionInbound>('productionInbound', { ...c.body, ...made, inboundDate }), c);
      },
    ),
    'PUT api/v1/production/inbounds/:id/void': sends({}, 'reason', c => {
      const inbound = versioned(c, c.db.get<ProductionInbound>('productionInbound', c.params.id));
      if (inbound.status === 'CANCELLED') refuse(-6, '当前状态不能作废');
      c.db.change(inbound, { status: 'CANCELLED', voidReason: c.body.reason });
    }),
  },
});
