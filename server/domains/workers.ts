/*
 * Keeps the workers and the tree of processes they can do, and serves their lists and changes.
 * Rows refer to processes by id, and the names are looked up when an answer is built. Work orders
 * guard a worker's status: nobody with work in progress can be made inactive.
 */
import { type Ctx, domain, type Row, refuse } from '../core/domain.ts';
import { named } from '../core/links.ts';
import { eq, like, list, one } from '../core/routes.ts';
import { patches, sends } from '../core/sends.ts';
import { seedWorkers } from './workers.seed.ts';
import { type WorkOrder, workOrderStatus } from './workOrders.ts';

export interface Worker extends Row {
  workerCode: string;
  name: string;
  phone?: string;
  workerType?: 'REGULAR' | 'TEMPORARY';
  status?: 'ACTIVE' | 'INACTIVE';
  workGroupId?: number;
  processIds: number[];
}

export interface Process extends Row {
  name: string;
  /**
   * Missing for a process at the top of the tree.
   */
  parentId?: number;
  category: string;
  flag: 0 | 1;
}

/**
 * The names keep the positions of processIds, so a process that isn't found leaves undefined in
 * its place.
 */
const showWorker = (worker: Worker, c: Ctx) => ({
  ...named(c, worker),
  code: worker.workerCode,
  processNames: worker.processIds.map(id => c.db.find<Process>('process', id)?.name),
});

const showProcess = (process: Process, c: Ctx) => ({
  ...process,
  parentName: c.db.find<Process>('process', process.parentId)?.name,
});

/**
 * Completed and cancelled orders don't hold a worker back, but one without pieces does, as it
 * never completes.
 */
const hasOpenWork = (c: Ctx, { id }: Worker) =>
  c.db
    .where<WorkOrder>('workOrder', 'assigneeId', id)
    .some(order => workOrderStatus(c, order) === 'IN_PROGRESS');

export default domain({
  tables: { process: '工序', worker: '工人' },
  seed: seedWorkers,
  routes: {
    'POST api/v1/workers/list': list(
      'worker',
      {
        keyword: like('name', 'workerCode'),
        workerType: eq('workerType'),
        status: eq('status'),
        workGroupId: eq('workGroupId'),
      },
      showWorker,
      { reply: 'rows,total' },
    ),
    'GET api/v1/workers/:id': one('worker', showWorker),
    'POST api/v1/workers/create': sends({ name: '姓名' }, 'phone workerType workGroupId processIds', c => {
      const { processIds = [], ...fields } = c.body;
      // Spread after the sent fields, so a new worker gets the next code and starts ACTIVE
      // whatever the body says. Missing processIds become an empty list, which showWorker can map.
      const made = { workerCode: c.db.nextCode('W', 3), status: 'ACTIVE', processIds };
      return showWorker(c.db.add<Worker>('worker', { ...fields, ...made }), c);
    }),
    'PUT api/v1/workers/update/:id': patches(
      { name: '姓名' },
      'phone workerType workGroupId processIds',
      c => {
        const worker = c.db.get<Worker>('worker', c.params.id);
        // If they are left out, the skills stay as they are; an empty list clears them.
        const { processIds = worker.processIds } = c.body;
        return showWorker(c.db.change(worker, { ...c.body, processIds }), c);
      },
    ),
    'PUT api/v1/workers/:id/status': sends({ status: '状态' }, '', c => {
      const worker = c.db.get<Worker>('worker', c.params.id);
      const { status } = c.body;
      // Anchored at both ends, so that no other word containing ACTIVE passes.
      if (!/^(IN)?ACTIVE$/.test(status)) refuse(1, '状态不正确');
      if (status !== 'ACTIVE' && hasOpenWork(c, worker)) refuse(-6, '有未完成工单');
      c.db.change(worker, { status });
    }),

    'POST product-center/processes/list': list<Process>(
      c => c.db.all('process'),
      {
        nameLike: like('name'),
        category: eq('category'),
        parentId: eq('parentId'),
        flag: eq('flag'),
      },
      showProcess,
    ),
  },
});
