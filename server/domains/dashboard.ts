/*
 * Serves the current user's tasks and a list of Skus that have run out. Tasks are stored rows, and
 * the only change made to them here is from PENDING to DONE. The alerts are worked out at each
 * request, by setting what the warehouses hold beside what open purchase orders have yet to bring.
 */
import { now } from '../core/days.ts';
import { type Ctx, domain, holdings, type Row, refuse, round } from '../core/domain.ts';
import { named } from '../core/links.ts';
import { sends } from '../core/sends.ts';
import { seedTasks } from './dashboard.seed.ts';
import type { Sku } from './materials.ts';
import { type PurchaseOrder, received } from './purchaseOrders.ts';

export interface Task extends Row {
  title: string;
  status: 'PENDING' | 'DONE' | 'CANCELLED';
  description?: string;
  sourceCode?: string;
  /** "YYYY-MM-DD HH:mm" */
  dueDate?: string;
  assigneeId: number;
  assignerName?: string;
  createdDate: string;
  doneDate?: string;
  notes?: { id: number; operatorName: string; createdDate: string; content: string }[];
}

/**
 * A finished task is measured by when it was done, so it doesn't become overdue afterwards. The
 * comparison is one of text and needs the year-first form of the dates; due at "18:00" and done at
 * "18:00:00" counts as overdue, since the shorter text sorts first.
 */
const show = (c: Ctx, task: Task) => ({
  ...named(c, task),
  overdue: task.dueDate !== undefined && task.dueDate < (task.doneDate ?? now(c)),
});

/** Ordered and not yet received, by Sku and in usage units. */
function onTheRoad(c: Ctx) {
  const coming = new Map<number, number>();
  // Orders that have ended in whatever way bring nothing more and are left out.
  for (const { items } of c.db.where<PurchaseOrder>('purchaseOrder', 'ended', undefined)) {
    for (const { id, skuId, quantity, conversionRate } of items) {
      // Deliveries beyond the order count as 0 open, not as a negative amount that would lower
      // other orders. A rate that is missing or 0 counts as 1. With 10 ordered, 4 received and a
      // rate of 2.5 there are 6 * 2.5 = 15 to come.
      const open = Math.max(0, quantity - (received(c).get(id) ?? 0)) * (conversionRate || 1);
      coming.set(skuId, round((coming.get(skuId) ?? 0) + open));
    }
  }
  return coming;
}

/** Every Sku in use of which nothing is left in any warehouse. */
function inventoryAlerts(c: Ctx) {
  const stock = new Map<number | string, number>();
  for (const shelf of holdings(c).values()) {
    // Added up over the warehouses, so a Sku that is gone from one but left in another raises no
    // alert.
    for (const [skuId, quantity] of shelf) stock.set(skuId, round((stock.get(skuId) ?? 0) + quantity));
  }
  const coming = onTheRoad(c);
  // A Sku that no shelf mentions counts as 0 and is listed too, as is one with a total below 0.
  return c.db
    .where<Sku>('sku', 'deleted', 0)
    .filter(({ id }) => (stock.get(id) ?? 0) <= 0)
    .map(({ id: materialSkuId, materialType }) => {
      const { materialName, colorName, spec, unitName } = named(c, { materialSkuId });
      return {
        materialSkuId,
        materialType: materialType === 'FABRIC' ? 1 : 2,
        materialName,
        skuSpec: [colorName, spec].filter(Boolean).join(' '),
        quantity: stock.get(materialSkuId) ?? 0,
        onroadQuantity: coming.get(materialSkuId) ?? 0,
        unitName,
      };
    });
}

const taskOf = (c: Ctx) => c.db.get<Task>('task', c.params.id);

export default domain({
  tables: { task: '待办' },
  seed: seedTasks,
  routes: {
    'POST mdm/dashboard/tasks/query': sends({}, 'scope status', c => {
      const tasks = c.db.where<Task>('task', 'assigneeId', c.user.id).toReversed();
      const { status } = c.body;
      // Without a status in the request, tasks of every status are returned.
      return { rows: tasks.filter(task => !status || task.status === status).map(task => show(c, task)) };
    }),
    'GET mdm/dashboard/tasks/:id': c => show(c, taskOf(c)),
    'PATCH mdm/dashboard/tasks/:id/done': c => {
      const task = taskOf(c);
      // Both refusals come before the change, so the doneDate of a finished task can't be
      // overwritten.
      if (task.status === 'CANCELLED') refuse(-6, '任务已被撤销');
      if (task.status === 'DONE') refuse(-6, '任务已完成');
      c.db.change(task, { status: 'DONE', doneDate: now(c) });
    },
    'GET analytics/dashboard/inventory-alerts': c => ({ rows: inventoryAlerts(c) }),
  },
});
