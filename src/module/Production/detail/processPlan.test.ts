import type { ProcessItem, ProcessMetric } from '@/api/ProductionOrder';
import { hasOutsourcing, type PlannedProcess, processPlan } from './processPlan';

const step = { id: 1, processId: 7, processName: '车缝', sequence: 2 };

/** The plan of an order with this one step, whose figures stand under the given key. */
const planned = (metric?: Partial<ProcessMetric>, key = '7-2-车缝', item: Partial<ProcessItem> = step) =>
  processPlan({
    snapshotItems: [item as ProcessItem],
    processMetrics: metric && { [key]: metric as ProcessMetric },
  })[0];

test.each<[string, Partial<ProcessMetric> | undefined, Partial<PlannedProcess>]>([
  ['no figures', undefined, { state: 'gray', ratio: 0, progress: '—', foot: '待排工序' }],
  [
    'not begun',
    { taskCount: 10, inProgressQty: 4 },
    { state: 'orange', progress: '0/10 件', foot: '待开工' },
  ],
  [
    'in work',
    { taskCount: '10', completedCount: '3', inProgressQty: 4 },
    { state: 'blue', ratio: 0.3, progress: '3/10 件', foot: '进行中 · 在制 4' },
  ],
  ['done without a plan', { taskCount: 0, completedCount: 3 }, { state: 'blue', ratio: 0, progress: '—' }],
  ['finished', { taskCount: 10, completedCount: 10 }, { state: 'green', foot: '工序已完成' }],
  [
    'partly back from a factory',
    { taskCount: 10, outsourceSentQty: 8, outsourceReceivedQty: 2, pendingRecoverOutsourceCount: 6 },
    { isOutsourced: true, state: 'blue', ratio: 0.25, progress: '2/8 件', foot: '外协进行中 · 待回收 6' },
  ],
  [
    'all back from a factory',
    { taskCount: 20, outsourceSentQty: 10, outsourceReceivedQty: 10 },
    { isOutsourced: true, state: 'green', ratio: 1, foot: '外协进行中' },
  ],
  [
    'back from a factory, never sent',
    { taskCount: 0, outsourceReceivedQty: 4 },
    { state: 'blue', ratio: 0, progress: '4/0 件' },
  ],
])('a step with %s', (_, metric, expected) => expect(planned(metric)).toMatchObject(expected));

test('figures are found by step, else by process', () => {
  const done = { taskCount: 1, completedCount: 1 };
  expect(planned(done, '7').state).toBe('green');
  expect(planned(done, '0-1-', {}).state).toBe('green');
});

test('an order frozen without steps has no plan; one that was not frozen has that of its style', () => {
  expect(processPlan({ snapshotItems: [], processRouteItems: [step] })).toEqual([]);
  expect(processPlan({ processRouteItems: [step] })).toHaveLength(1);
});

test('outsourcing is known by process alone', () => {
  const processMetrics = { '7': { taskCount: 10, pendingOutsourceQty: 4 } };
  expect(hasOutsourcing({ snapshotItems: [step], processMetrics })).toBe(true);
  expect(hasOutsourcing({ snapshotItems: [{ ...step, processId: 8 }], processMetrics })).toBe(false);
});
