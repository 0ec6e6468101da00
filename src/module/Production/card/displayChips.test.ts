import type { FabricProcessOrder, ProcessItem, ProcessMetric, ProductionOrder } from '@/api/ProductionOrder';
import {
  buildMaterialChips,
  buildPreprocessChips,
  buildProcessChips,
  getProductionDisplayChips,
  inferMaterialVisualState,
} from './displayChips';

const orderWith = (fields: object) =>
  ({ status: 'IN_PROGRESS', totalQty: 500, ...fields }) as ProductionOrder;

const step = (processName: string, fields: Partial<ProcessItem> = {}) =>
  ({ processId: 12, processName, ...fields }) as ProcessItem;

const cut = step('裁剪', { sequence: 1 });
const sew = step('缝制', { sequence: 2 });

test.each<[string, object, string[]]>([
  ['the style’s route when the order kept none', { snapshotItems: [], processRouteItems: [cut] }, ['裁剪']],
  ['the order’s own route first', { snapshotItems: [sew], processRouteItems: [cut] }, ['缝制']],
  ['steps by their sequence', { snapshotItems: [sew, cut] }, ['裁剪', '缝制']],
  [
    'neither nameless steps nor parts of other steps',
    { snapshotItems: [step(' '), step('上袖', { parentProcessName: '缝制' }), sew] },
    ['缝制'],
  ],
])('an order’s processes are %s', (_, fields, labels) =>
  expect(buildProcessChips(orderWith(fields)).map(({ label }) => label)).toEqual(labels),
);

const none: ProcessMetric | null = null;

test.each<[string, ProductionOrder['status'], ProcessMetric | null, string[]]>([
  ['no figures yet', 'ORDERED', none, ['blue', 'gray']],
  ['nothing cut yet', 'IN_PROGRESS', { taskCount: 500, completedCount: 500 }, ['blue', 'gray']],
  ['completed without figures', 'COMPLETED', none, ['green', 'green']],
  ['voided', 'CANCELLED', { taskCount: 10, completedCount: 10, inProgressQty: 0 }, ['gray', 'gray']],
  [
    'cut, not begun',
    'IN_PROGRESS',
    // How an empty figure of the server arrives.
    { taskCount: 10, completedCount: 0, inProgressQty: undefined },
    ['orange', 'orange'],
  ],
  ['in work', 'IN_PROGRESS', { taskCount: '10', inProgressQty: '4' }, ['blue', 'blue']],
  ['done', 'IN_PROGRESS', { taskCount: '10', completedCount: '10', inProgressQty: 0 }, ['green', 'green']],
  ['nothing to do', 'IN_PROGRESS', { taskCount: 0, completedCount: 3, inProgressQty: 0 }, ['gray', 'gray']],
])('processes of an order: %s', (_, status, metric, states) => {
  const processMetrics = { '12-1-裁剪': metric, '12-2-缝制': metric };
  const chips = buildProcessChips(orderWith({ status, snapshotItems: [cut, sew], processMetrics }));
  expect(chips.map(({ visualState }) => visualState)).toEqual(states);
});

test('a process without figures plans the whole order and has nothing done', () => {
  const [chip] = buildProcessChips(orderWith({ snapshotItems: [cut] }));
  expect(chip).toMatchObject({ planQty: 500, doneQty: null, inProgressQty: 0 });
});

test.each([
  [0, 0, 'gray'],
  [0, 5, 'blue'],
  [10, 0, 'orange'],
  [10, 4, 'blue'],
  [10, 10, 'green'],
])('material of which %d are planned and %d picked is %s', (plan, done, state) =>
  expect(inferMaterialVisualState(plan, done)).toBe(state),
);

test('an order shows the kinds of material that it buys or is made of', () => {
  const kinds = (fields: object) => buildMaterialChips(orderWith(fields)).map(({ label }) => label);
  expect(kinds({ hasAccessoryPurchaseNode: 1, materialItems: [{ materialType: 'fabric' }] })).toEqual([
    '面料',
    '辅料',
  ]);
  expect(kinds({ hasFabricPurchaseNode: '1', materialItems: [{ materialType: 'OTHER' }, {}] })).toEqual([]);
  expect(buildMaterialChips(orderWith({ hasFabricPurchaseNode: 1, fabricPickedQty: '5' }))).toMatchObject([
    { planQty: null, doneQty: 5, visualState: 'blue' },
  ]);
});

test('a treatment of fabric counts the orders given out for it, but no voided ones', () => {
  const sent = (
    processName: string,
    totalQty: number | string,
    completedQty: number,
    actualSendDate: string,
  ) => ({ processName, totalQty, completedQty, actualSendDate }) as FabricProcessOrder;
  const chips = buildPreprocessChips(
    orderWith({
      fabricPreprocessList: [
        { id: 2, sortOrder: 2, preprocessMethodName: '染色', unitPrice: '' },
        { id: 1, sortOrder: 1, preprocessMethodName: ' 预缩 ', unitPrice: '1.5' },
      ],
      fabricProcessOrders: [
        sent('预缩', '10.1', 3, '2027-01-02'),
        sent('印花', 99, 99, ''),
        sent('预缩', 0.2, 0.1, ''),
        { ...sent('预缩', 70, 7, ''), status: 'CANCELLED' },
        { ...sent('染色', 80, 8, '2027-01-02'), status: 'CANCELLED' },
      ],
    }),
  );
  expect(chips).toMatchObject([
    {
      label: '预缩',
      planQty: 10.3,
      doneQty: 3.1,
      visualState: 'blue',
      preprocessUnitPrice: 1.5,
      dates: { sendDate: '2027-01-02', receiveDate: null },
    },
    {
      label: '染色',
      planQty: 500,
      doneQty: null,
      visualState: 'orange',
      preprocessUnitPrice: null,
      dates: { sendDate: null },
    },
  ]);
  expect(chips.map(({ matchedFabricOrders }) => matchedFabricOrders.length)).toEqual([3, 1]);
});

test('what was given out for a treatment without a name is found by the one that it went out under', () => {
  const before = orderWith({ fabricPreprocessList: [{ id: 1, preprocessMethodName: ' ' }] });
  const [{ label: processName }] = buildPreprocessChips(before);
  const fabricProcessOrders = [{ processName, totalQty: 30 }, { totalQty: 5 }] as FabricProcessOrder[];
  expect(buildPreprocessChips({ ...before, fabricProcessOrders })).toMatchObject([{ givenQty: 35 }]);
});

test('steps stand in the order in which goods pass them', () => {
  const order = orderWith({
    snapshotItems: [cut],
    hasFabricPurchaseNode: 1,
    fabricPreprocessList: [{ id: 1, preprocessMethodName: '预缩' }],
  });
  expect(getProductionDisplayChips(order).map(({ kind }) => kind)).toEqual([
    'material',
    'preprocess',
    'process',
  ]);
});
