import { now } from '../core/days.ts';
import { type Ctx, domain, type Row, refuse, total } from '../core/domain.ts';
import { named } from '../core/links.ts';
import { eq, list } from '../core/routes.ts';
import { sends } from '../core/sends.ts';
import { seedFabricProcessOrders } from './fabricProcessOrders.seed.ts';
import { openOrder } from './productionRules.ts';

/** Fabric that a factory treats before it is cut. */
export interface FabricProcessOrder extends Row {
  orderCode: string;
  productionOrderId: number;
  processName: string;
  preprocessItemId?: number;
  factoryId: number;
  totalQty: number;
  unitPrice?: number;
  orderDate: string;
  planDeliveryDate?: string;
  remark?: string;
  returns: { id: number; date: string; quantity: number; remark?: string }[];
  ended?: 'COMPLETED' | 'CANCELLED';
}

const returned = ({ returns }: FabricProcessOrder) => total(returns.map(({ quantity }) => quantity));

function statusOf(order: FabricProcessOrder) {
  if (order.ended) return order.ended;
  if (returned(order) >= order.totalQty) return 'COMPLETED';
  return order.returns.length > 0 ? 'PARTIAL_COMPLETED' : 'PROCESSING';
}

export function showFabricProcessOrder(order: FabricProcessOrder, c: Ctx) {
  const { ended, returns, ...fields } = order;
  return {
    ...named(c, fields),
    status: statusOf(order),
    completedQty: returned(order),
    actualSendDate: order.orderDate,
    actualCompleteDate: returns.at(-1)?.date,
  };
}

/** The order, unless it has ended. */
function unfinished(c: Ctx) {
  const order = c.db.get<FabricProcessOrder>('fabricProcessOrder', c.params.id);
  const status = statusOf(order);
  if (status === 'COMPLETED') refuse(-6, '面料加工单已完成');
  if (status === 'CANCELLED') refuse(-6, '面料加工单已作废');
  return order;
}

const path = 'api/v1/fabric-process-orders';

export default domain({
  tables: { fabricProcessOrder: '面料加工单' },
  seed: seedFabricProcessOrders,
  routes: {
    [`POST ${path}/list`]: list(
      'fabricProcessOrder',
      { productionOrderId: eq('productionOrderId'), factoryId: eq('factoryId'), status: eq('status') },
      showFabricProcessOrder,
    ),
    [`GET ${path}/:id`]: c =>
      showFabricProcessOrder(c.db.get<FabricProcessOrder>('fabricProcessOrder', c.params.id), c),
    [`POST ${path}/create`]: sends(
      { productionOrderId: '生产单', processName: '加工工序', factoryId: '加工厂', totalQty: '加工数量' },
      'preprocessItemId orderDate unitPrice planDeliveryDate remark',
      c => {
        openOrder(c, c.body.productionOrderId);
        const made = { orderCode: c.db.nextCode('JG'), orderDate: c.body.orderDate ?? c.today, returns: [] };
        const order = c.db.add<FabricProcessOrder>('fabricProcessOrder', { ...c.body, ...made });
        return showFabricProcessOrder(order, c);
      },
    ),
    [`PUT ${path}/:id/record-completion`]: sends({ '>completedQty': '回货数量' }, 'remark', c => {
      const order = unfinished(c);
      const { completedQty: quantity, remark } = c.body;
      if (total([returned(order), quantity]) > order.totalQty) refuse(-6, '回货数量超过剩余数量');
      c.db.change(order, { returns: [...order.returns, { date: now(c).slice(0, 10), quantity, remark }] });
    }),
    [`PUT ${path}/:id/complete`]: c => {
      c.db.change(unfinished(c), { ended: 'COMPLETED' });
    },
    [`PUT ${path}/:id/cancel`]: c => {
      c.db.change(unfinished(c), { ended: 'CANCELLED' });
    },
  },
});
