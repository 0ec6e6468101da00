import { type Ctx, domain, type Row, total } from '../core/domain.ts';
import { eq, from, like, list, oneOf, until, versioned } from '../core/routes.ts';
import { lines, patches, sends } from '../core/sends.ts';
import type { BomLine, Preprocess, RouteStep } from './bom.ts';
import type { CuttingOrder } from './cuttingOrders.ts';
import type { OutsourceOrder } from './outsourcing.ts';
import { seedProduction } from './production.seed.ts';
import type { ProductionInbound } from './productionInbounds.ts';
import { showOrder, showOrderRow } from './productionReply.ts';
import { addOrder, openOrder } from './productionRules.ts';
import { stepProgress } from './productionSteps.ts';
import type { Requisition } from './requisitions.ts';
import type { Schedule } from './schedules.ts';

export interface ProductionOrder extends Row {
  orderCode: string;
  ended?: 'COMPLETED' | 'CANCELLED';
  isUrgent: 0 | 1;
  styleId: number;
  factoryId?: number;
  customerId?: number;
  purchaserId?: number;
  merchandiserId?: number;
  orderDate: string;
  planDeliveryDate?: string;
  remark?: string;
  /** Pieces ordered without colour or size have 0 there. */
  skus: { id: number; colorId: number; sizeId: number; qty: number }[];
  /** As the style had them when the order was made. */
  bomLines: BomLine[];
  snapshotItems?: RouteStep[];
  fabricPreprocessList: Preprocess[];
}

const isValid = ({ status }: { status: string }) => status !== 'CANCELLED' && status !== 'DRAFT';

function figures(c: Ctx, { id, ended, skus }: ProductionOrder) {
  const of = <T extends Row & { productionOrderId: number }>(table: string) =>
    c.db.where<T>(table, 'productionOrderId', id);
  const inbounds = of<ProductionInbound>('productionInbound').filter(isValid);
  const inboundQty = total(inbounds.flatMap(({ items }) => items.map(item => item.inboundQty)));
  const totalQty = total(skus.map(({ qty }) => qty));
  const hasBegun =
    inboundQty > 0 ||
    of<CuttingOrder>('cuttingOrder').some(isValid) ||
    of<Requisition>('requisition').some(isValid) ||
    of<OutsourceOrder>('outsourceOrder').some(({ cancelled }) => !cancelled);
  return {
    status: ended ?? (hasBegun ? 'IN_PROGRESS' : 'ORDERED'),
    totalQty,
    inboundQty,
    inboundStatus:
      inboundQty === 0 ? 'NOT_INBOUND' : inboundQty < totalQty ? 'PARTIAL_INBOUND' : 'FULL_INBOUND',
  };
}

/** An order with what follows from the documents that belong to it. */
export type OrderWithFigures = ProductionOrder & ReturnType<typeof figures>;

/** All orders, newest first. */
export const ordersWithFigures = (c: Ctx) =>
  c.db.sum('productionOrders', () =>
    c.db
      .all<ProductionOrder>('productionOrder')
      .map((order): OrderWithFigures => ({ ...order, ...figures(c, order) }))
      .reverse(),
  );

const orderOf = (c: Ctx) => c.db.get<ProductionOrder>('productionOrder', c.params.id);

const showDetail = (c: Ctx) => {
  const order = orderOf(c);
  return showOrder({ ...order, ...figures(c, order) }, c);
};

/** Some orders answer with quantities as text. */
const numbersAsText = (row: object) =>
  Object.fromEntries(
    Object.entries(row).map(([field, value]) => [field, field.endsWith('Qty') ? String(value) : value]),
  );

/** Completes or cancels an order; the schedule of a cancelled one waits for production again. */
export function endOrder(c: Ctx, id: number, ended: 'COMPLETED' | 'CANCELLED') {
  const order = c.db.change(openOrder(c, id), { ended });
  const [schedule] = c.db.where<Schedule>('schedule', 'productionOrderId', order.id);
  if (ended === 'COMPLETED' || !schedule) return undefined;
  return c.db.change(schedule, { status: 'PENDING_PRODUCTION_AGAIN', productionOrderId: 0 });
}

export default domain({
  tables: { productionOrder: '生产单' },
  seed: seedProduction,
  routes: {
    'POST api/v1/production/orders/list': list(
      ordersWithFigures,
      {
        keyword: like('orderCode', 'styleCode', 'styleName'),
        statuses: oneOf('status'),
        id: eq('id'),
        orderDateStart: from('orderDate'),
        orderDateEnd: until('orderDate'),
        planDeliveryDateStart: from('planDeliveryDate'),
        planDeliveryDateEnd: until('planDeliveryDate'),
        isUrgent: eq('isUrgent'),
      },
      showOrderRow,
      { reply: 'rows,count,total' },
    ),
    'GET api/v1/production/orders/:id': showDetail,
    'GET api/v1/production/orders/:id/production-tracking': showDetail,
    'GET api/v1/production/orders/:id/process-progress/:processId': c => {
      const order = orderOf(c);
      const rows = stepProgress(c, order, Number(c.params.processId));
      return { rows: order.id % 2 ? rows.map(row => numbersAsText(row)) : rows };
    },
    'POST api/v1/production/orders/create': sends(
      {
        styleId: '款式',
        skus: lines('颜色尺码', { colorId: '颜色', sizeId: '尺码', '>qty': '数量' }, 'colorName sizeName'),
      },
      'factoryId purchaserId merchandiserId customerId planDeliveryDate orderDate isUrgent remark ' +
        'factoryName purchaserName merchandiserName',
      c => {
        const { factoryName, purchaserName, merchandiserName, ...fields } = c.body;
        const skus = fields.skus as ProductionOrder['skus'];
        const order = addOrder(c, {
          ...fields,
          skus: skus.map(({ colorId, sizeId, qty }) => ({ colorId, sizeId, qty })),
          isUrgent: Number(fields.isUrgent ?? 0),
          orderDate: fields.orderDate ?? c.today,
        });
        return showOrder({ ...order, ...figures(c, order) }, c);
      },
    ),
    'POST api/v1/production/orders/:id/cancel': c => {
      endOrder(c, c.params.id, 'CANCELLED');
    },
    'POST api/v1/production/orders/:id/complete': c => {
      endOrder(c, c.params.id, 'COMPLETED');
    },
    'PUT api/v1/production/orders/:id/assign': patches({}, 'purchaserId merchandiserId', c => {
      c.db.change(versioned(c, orderOf(c)), c.body);
    }),
  },
});
