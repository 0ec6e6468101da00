import { type Ctx, domain, type Row, refuse } from '../core/domain.ts';
import { named } from '../core/links.ts';
import { one, versioned } from '../core/routes.ts';
import { lines, sends } from '../core/sends.ts';
import { addOutsourceOrder, type OutsourceOrder } from './outsourcing.ts';
import { openOrder } from './productionRules.ts';

/** Goods that came back from an outside factory. */
export interface RecoveryRecord extends Row {
  recordCode: string;
  outsourceOrderId: number;
  recoveryDate: string;
  receiverId?: number;
  remark?: string;
  status: 'VALID' | 'VOIDED';
  skuItems: { id: number; outsourceOrderSkuId: number; receivedQty: number }[];
}

function show(record: RecoveryRecord, c: Ctx) {
  const order = c.db.get<OutsourceOrder>('outsourceOrder', record.outsourceOrderId);
  const skuItems = record.skuItems.map(item => {
    const { colorId, sizeId } = order.skuItems.find(({ id }) => id === item.outsourceOrderSkuId) ?? {};
    return named(c, { ...item, colorId, sizeId });
  });
  return { ...named(c, record), skuItems };
}

type Receipt = Pick<RecoveryRecord, 'recoveryDate' | 'receiverId' | 'remark'> & {
  skuItems: Omit<RecoveryRecord['skuItems'][0], 'id'>[];
};

function addRecovery(c: Ctx, order: OutsourceOrder, { recoveryDate, receiverId, remark, skuItems }: Receipt) {
  const lines = skuItems.map(({ outsourceOrderSkuId, receivedQty }) => {
    if (!order.skuItems.some(({ id }) => id === outsourceOrderSkuId)) refuse(1, '接收明细不正确');
    return { outsourceOrderSkuId, receivedQty };
  });
  c.db.add<RecoveryRecord>('recoveryRecord', {
    recordCode: c.db.nextCode('JS'),
    outsourceOrderId: order.id,
    status: 'VALID',
    recoveryDate: recoveryDate ?? c.today,
    receiverId,
    remark,
    skuItems: lines,
  });
}

function recover(c: Ctx) {
  const order = versioned(c, c.db.get<OutsourceOrder>('outsourceOrder', c.params.id));
  if (order.cancelled) refuse(-6, '当前状态不能接收');
  addRecovery(c, order, c.body);
  if (c.body.unitPrice !== undefined) c.db.change(order, { unitPrice: c.body.unitPrice });
}

interface Item {
  colorId: number;
  sizeId: number;
  plannedQty: number;
  receivedQty: number;
  unitPrice?: number;
}

/** For goods that come back without ever having been written down: the order and its receipt at once. */
function recoverWithOrder(c: Ctx) {
  const { productionOrderId, processId, factoryId, recoveryDate } = c.body;
  const items = c.body.items as Item[];
  openOrder(c, productionOrderId);
  const order = addOutsourceOrder(c, {
    productionOrderId,
    processId,
    factoryId,
    orderDate: recoveryDate,
    unitPrice: items[0].unitPrice,
    skuItems: items.map(({ colorId, sizeId, plannedQty }) => ({ colorId, sizeId, sentQty: plannedQty })),
  });
  const skuItems = items.map(({ receivedQty }, i) => ({
    outsourceOrderSkuId: order.skuItems[i].id,
    receivedQty,
  }));
  addRecovery(c, order, { ...c.body, skuItems });
}

const ITEMS = lines(
  '接收明细',
  { colorId: '颜色', sizeId: '尺码', '>plannedQty': '应交数量', '>receivedQty': '接收数量' },
  'unitPrice',
);

export default domain({
  tables: { recoveryRecord: '接收记录' },
  routes: {
    'GET api/v1/outsource/recovery-records/:id': one('recoveryRecord', show),
    'POST api/v1/outsource/orders/:id/recover': sends(
      { skuItems: lines('接收明细', { outsourceOrderSkuId: '外发明细', '>receivedQty': '接收数量' }) },
      'recoveryDate receiverId unitPrice remark',
      recover,
    ),
    'POST api/v1/outsource/orders/recover-with-create': sends(
      { productionOrderId: '生产单', processId: '工序', factoryId: '加工厂', items: ITEMS },
      'recoveryDate receiverId remark feiTicketMode',
      recoverWithOrder,
    ),
  },
});
