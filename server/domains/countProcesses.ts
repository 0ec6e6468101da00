/*
 * Turns a finished stock count into a document that corrects the warehouse, and lets that document
 * be revoked. The moves are worked out once, on creation, and kept in the document. The domain
 * reports the moves of effective documents only, so revoking withdraws the correction by a change
 * of status, without any opposite moves.
 */
import { now } from '../core/days.ts';
import { type Ctx, domain, type Move, type Row, refuse, round, total } from '../core/domain.ts';
import { named } from '../core/links.ts';
import { list, one, versioned } from '../core/routes.ts';
import { sends } from '../core/sends.ts';
import {
  COUNTED,
  type CountPlan,
  countsOf,
  FILTERS,
  placeOf,
  planOf,
  planStatus,
  reply,
} from './stocktaking.ts';

/** Corrects the stock by what was counted. */
export interface CountProcess extends Row {
  code: string;
  /** 1 effective, 2 revoked. */
  status: 1 | 2;
  processScope: 1 | 2;
  planId: number;
  bizDate: string;
  executedAt: string;
  remark?: string;
  revokeAt?: string;
  revokeBy?: string;
  revokeReason?: string;
  /** What it changed in the warehouse. */
  moves: Move[];
}

/**
 * The moves are taken out here and so don't appear in replies; the fields of the place come from
 * the plan.
 */
const showProcess = ({ moves, ...process }: CountProcess, c: Ctx) => ({
  ...named(c, process),
  ...placeOf(c, planOf(c, process)),
});

/**
 * By how much the counts of each material, summed up, differ from the book quantity that the last of them was set
 * against. What has been handed out or taken in since then stays so.
 */
function correction(c: Ctx, plan: CountPlan): Move[] {
  const items = countsOf(c, plan).flatMap(order => order.items);
  // Counts of 40 and 25 for one Sku, with a bookQty of 60 in the last, give 65 - 60 = 5 to add. A
  // shortfall gives a negative quantity.
  return [...Map.groupBy(items, ({ materialSkuId }) => materialSkuId)].map(([skuId, ofSku]) => {
    const counted = total(ofSku.map(({ countQty }) => countQty));
    // "Last" means last in the order in which countsOf returns the counts, so this depends on that
    // order.
    const { bookQty } = ofSku[ofSku.length - 1];
    return { warehouseId: plan.warehouseId, skuId, quantity: round(counted - bookQty) };
  });
}

function execute(c: Ctx) {
  const { planId, scope = 1, bizDate = c.today, remark } = c.body;
  const plan = versioned(c, planOf(c, c.body));
  // Tested before anything is added, so a plan that isn't ready uses up no code and leaves no
  // document behind.
  if (planStatus(c, plan) !== COUNTED) refuse(-6, '当前状态不能处理');
  const process = c.db.add<CountProcess>('countProcess', {
    code: c.db.nextCode('PL'),
    status: 1,
    processScope: scope,
    planId,
    bizDate,
    remark,
    executedAt: now(c),
    moves: correction(c, plan),
  });
  return showProcess(process, c);
}

const path = 'inventory/stocktaking-processes';

export default domain({
  tables: { countProcess: '盘点处理单' },
  // Without the filter on status 1 a revoked document would go on changing the stock.
  moves: c => c.db.where<CountProcess>('countProcess', 'status', 1).flatMap(({ moves }) => moves),
  routes: {
    [`POST ${path}/list`]: list('countProcess', FILTERS, showProcess, reply),
    [`GET ${path}/:id`]: one('countProcess', showProcess),
    [`POST ${path}`]: sends({ planId: '盘点计划' }, 'scope bizDate remark', execute),
    [`PUT ${path}/:id/revoke`]: sends({}, 'revokeReason', c => {
      const process = versioned(c, c.db.get<CountProcess>('countProcess', c.params.id));
      // A second revocation is refused, which keeps the time, name and reason of the first.
      if (process.status === 2) refuse(-6, '当前状态不能撤销');
      const { revokeReason } = c.body;
      c.db.change(process, { status: 2, revokeAt: now(c), revokeBy: c.user.name, revokeReason });
    }),
  },
});
