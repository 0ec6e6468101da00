/*
 * Serves count plans and the count orders that belong to them. A plan's status is not stored but
 * worked out from its voided mark, its processes and its valid count orders; an order's status
 * follows from its own mark and its plan. The routes that add an order or change an existing row
 * check this status first and refuse what has been processed or voided. The show functions then
 * add names, status and differences to the reply.
 */
import { now } from '../core/days.ts';
import { type Ctx, domain, type Row, refuse, round, total } from '../core/domain.ts';
import { named } from '../core/links.ts';
import { eq, from, like, list, one, until, versioned } from '../core/routes.ts';
import { lines, sends } from '../core/sends.ts';
import type { CountProcess } from './countProcesses.ts';
import { checkKind, type Warehouse } from './stock.ts';
import { seedStocktaking } from './stocktaking.seed.ts';

export interface CountPlan extends Row {
  code: string;
  voided: boolean;
  warehouseId: number;
  bizDate: string;
  remark?: string;
  createdDate: string;
}

export interface CountOrder extends Row {
  code: string;
  voided: boolean;
  planId: number;
  batchNo: number;
  bizDate: string;
  remark?: string;
  createdDate: string;
  items: {
    id: number;
    materialSkuId: number;
    /**
     * Taken from the request and stored with the line, so later stock movements don't alter the
     * difference.
     */
    bookQty: number;
    countQty: number;
    remark?: string;
  }[];
}

/**
 * Leaves out voided orders, so a plan whose orders are all voided is waiting again.
 */
export const countsOf = (c: Ctx, { id }: CountPlan) =>
  c.db.where<CountOrder>('countOrder', 'planId', id).filter(({ voided }) => !voided);

/**
 * The order of the four numbers matters: createOrder refuses everything from PROCESSED upwards,
 * which includes VOIDED.
 */
const WAITING = 1;
export const COUNTED = 2;
const PROCESSED = 3;
const VOIDED = 4;

export function planStatus(c: Ctx, plan: CountPlan) {
  if (plan.voided) return VOIDED;
  const processes = c.db.where<CountProcess>('countProcess', 'planId', plan.id);
  // Only a process with status 1 counts. When it is revoked, the plan falls back to counted, or to
  // waiting if no valid order is left.
  if (processes.some(({ status }) => status === 1)) return PROCESSED;
  return countsOf(c, plan).length > 0 ? COUNTED : WAITING;
}

export const planOf = (c: Ctx, { planId }: { planId: number }) => c.db.get<CountPlan>('countPlan', planId);

/** Warehouses hold one kind of material, and so do their counts. */
export const placeOf = (c: Ctx, { warehouseId }: CountPlan) => ({
  ...named(c, { warehouseId }),
  materialType: c.db.get<Warehouse>('warehouse', warehouseId).type,
});

/**
 * voided stays out of the reply, where status stands for it, but is put back for the two calls
 * that need a whole plan.
 */
const showPlan = ({ voided, ...plan }: CountPlan, c: Ctx) => ({
  ...plan,
  ...placeOf(c, { voided, ...plan }),
  status: planStatus(c, { voided, ...plan }),
});

/**
 * 1 is open, 2 processed and 3 voided. The order's own mark is looked at before its plan.
 */
function orderStatus(c: Ctx, order: CountOrder) {
  if (order.voided) return 3;
  return planStatus(c, planOf(c, order)) === PROCESSED ? 2 : 1;
}

/**
 * Positive where more was found than the books say: 12 counted against 10 gives 2.
 */
const difference = ({ countQty, bookQty }: CountOrder['items'][0]) => round(countQty - bookQty);

/**
 * The list shows totals in place of the lines. Surplus and shortage cancel out in totalDiffQty: 3
 * too many of one Sku and 3 too few of another give 0.
 */
function showOrder(order: CountOrder, c: Ctx) {
  const { voided, items, ...fields } = order;
  return {
    ...named(c, fields),
    ...placeOf(c, planOf(c, order)),
    status: orderStatus(c, order),
    totalQty: total(items.map(({ countQty }) => countQty)),
    totalDiffQty: total(items.map(difference)),
  };
}

function showOrderDetail(order: CountOrder, c: Ctx) {
  const { materialType } = placeOf(c, planOf(c, order));
  const items = order.items.map(item => ({ ...named(c, item), materialType, diffQty: difference(item) }));
  return { ...showOrder(order, c), items };
}

/**
 * Reads the lines of the current request and refuses them if a material doesn't fit the plan's
 * warehouse. detailId becomes the line's id and is undefined for a new line; materialId and
 * materialType may be sent but are not stored.
 */
function linesOf(c: Ctx, { warehouseId }: CountPlan) {
  const items = c.body.items as (CountOrder['items'][0] & { detailId?: number })[];
  const skuIds = items.map(({ materialSkuId }) => materialSkuId);
  checkKind(c, warehouseId, skuIds);
  return items.map(({ detailId: id, materialSkuId, bookQty, countQty, remark }) => {
    return { id, materialSkuId, bookQty, countQty, remark };
  });
}

function createOrder(c: Ctx) {
  const { planId, bizDate = c.today, remark } = c.body;
  const plan = planOf(c, c.body);
  if (planStatus(c, plan) >= PROCESSED) refuse(-6, '计划已处理或已作废');
  // Voided orders count too, so that no batch number is given twice: after batch 1 and a voided
  // batch 2 comes 3.
  const batchNo = c.db.where<CountOrder>('countOrder', 'planId', planId).length + 1;
  // linesOf runs before add is called, so lines of the wrong kind leave no order behind.
  const order = c.db.add<CountOrder>('countOrder', {
    code: c.db.nextCode('PD'),
    voided: false,
    planId,
    batchNo,
    bizDate,
    remark,
    createdDate: now(c),
    items: linesOf(c, plan),
  });
  return showOrderDetail(order, c);
}

/** The count order in its present version, if it can still change. */
function openOrder(c: Ctx) {
  const order = versioned(c, c.db.get<CountOrder>('countOrder', c.params.id));
  // A voided order has status 3 and passes this test, so it gets the message of its own below.
  if (orderStatus(c, order) === 2) refuse(-6, '盘点单已处理');
  if (order.voided) refuse(-6, '盘点单已作废');
  return order;
}

const path = 'inventory/stocktaking';
const ITEMS = lines(
  '盘点明细',
  { materialSkuId: '物料', bookQty: '账面数', countQty: '盘点数' },
  'detailId materialId materialType remark',
);
/**
 * Used by the lists of plans and of orders alike. status is not a stored field of either; the show
 * functions work it out.
 */
export const FILTERS = {
  code: like('code'),
  status: eq('status'),
  warehouseId: eq('warehouseId'),
  planId: eq('planId'),
  bizDateStart: from('bizDate'),
  bizDateEnd: until('bizDate'),
  warehouseName: () => true,
};
export const reply = { reply: 'rows,total' } as const;

export default domain({
  tables: { countPlan: '盘点计划', countOrder: '盘点单' },
  seed: seedStocktaking,
  routes: {
    [`POST ${path}-plans/list`]: list('countPlan', FILTERS, showPlan, reply),
    [`GET ${path}-plans/:id`]: one('countPlan', showPlan),
    [`POST ${path}-plans`]: sends({ warehouseId: '盘点仓库' }, 'bizDate remark', c => {
      const { warehouseId, bizDate = c.today, remark } = c.body;
      c.db.get('warehouse', warehouseId);
      const made = { code: c.db.nextCode('PJ'), voided: false, createdDate: now(c) };
      return showPlan(c.db.add<CountPlan>('countPlan', { ...made, warehouseId, bizDate, remark }), c);
    }),
    [`PUT ${path}-plans/:id/void`]: c => {
      const plan = versioned(c, c.db.get<CountPlan>('countPlan', c.params.id));
      // A plan with valid count orders can't be voided. Once these are voided it is waiting again
      // and can be.
      if (planStatus(c, plan) !== WAITING) refuse(-6, '当前状态不能作废');
      c.db.change(plan, { voided: true });
    },

    [`POST ${path}-orders/list`]: list('countOrder', FILTERS, showOrder, reply),
    [`GET ${path}-orders/:id`]: one('countOrder', showOrderDetail),
    [`POST ${path}-orders`]: sends({ planId: '盘点计划', items: ITEMS }, 'bizDate remark', createOrder),
    [`PUT ${path}-orders/:id`]: sends({ items: ITEMS }, 'bizDate remark', c => {
      const order = openOrder(c);
      // Without a bizDate the order keeps its old one. The remark is passed on as sent, and the
      // sent items take the place of the whole list.
      const { bizDate = order.bizDate, remark } = c.body;
      const items = linesOf(c, planOf(c, order));
      return showOrderDetail(c.db.change(order, { bizDate, remark, items }), c);
    }),
    [`PUT ${path}-orders/:id/void`]: c => {
      // Voiding the last valid order of a plan sets the plan back to waiting.
      c.db.change(openOrder(c), { voided: true });
    },
  },
});
