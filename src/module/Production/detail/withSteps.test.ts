import type { ProcessItem, ProductionOrder } from '@/api/ProductionOrder';
import { withSteps } from './withSteps';

const steps = [{ processName: '车缝' } as ProcessItem];
const order = { id: 5, remark: 'own', processRouteItems: [] as ProcessItem[] } as ProductionOrder;

test.each<[string, object, ProcessItem[]]>([
  ['of the same order', { id: '5', remark: 'other', processRouteItems: steps }, steps],
  ['without an id', { processRouteItems: steps }, steps],
  ['without steps', { id: 5, processRouteItems: null }, []],
  ['of another order', { id: 6, processRouteItems: steps }, []],
])('a row %s', (_, row, expected) =>
  expect(withSteps(order, [row as ProductionOrder])).toMatchObject({
    remark: 'own',
    processRouteItems: expected,
  }),
);
