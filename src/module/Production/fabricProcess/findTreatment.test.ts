import type { FabricPreprocess, ProductionOrder } from '@/api/ProductionOrder';
import { buildPreprocessChips } from '../card/displayChips';
import { findTreatment } from './findTreatment';

const orderWith = (fabricPreprocessList: FabricPreprocess[]) => ({ fabricPreprocessList }) as ProductionOrder;

const shrunk = (factoryId: number, fields: Partial<FabricPreprocess> = {}) => ({
  preprocessMethodName: '预缩',
  factoryId,
  ...fields,
});
const dyed = { preprocessMethodName: '染色', factoryId: 3 };

test.each<[string, FabricPreprocess[], FabricPreprocess[], number]>([
  [
    'by its id',
    [shrunk(1, { id: 1 }), shrunk(1, { id: 2 })],
    [shrunk(1, { id: 1 }), shrunk(5, { id: 2 })],
    5,
  ],
  ['by its name', [shrunk(1), dyed], [shrunk(1), dyed], 3],
  ['by its name when it has another factory', [shrunk(1), dyed], [{ ...dyed, factoryId: 5 }, shrunk(1)], 5],
  ['among others of its name', [shrunk(1), shrunk(2)], [shrunk(1), shrunk(2)], 2],
  ['when another of its name is gone', [shrunk(1), shrunk(2)], [shrunk(2)], 2],
  [
    'in its place when its price is another',
    [shrunk(1), shrunk(2)],
    [shrunk(1), shrunk(2, { unitPrice: 9 })],
    2,
  ],
])('the last treatment of an order is found %s', (_, before, now, factoryId) => {
  const [order, read] = [before, now].map(orderWith);
  const [treatment] = buildPreprocessChips(order).toReversed();
  expect(findTreatment(treatment, order, read)).toMatchObject({ preprocessFactoryId: factoryId });
});
