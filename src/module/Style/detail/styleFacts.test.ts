import type { ProcessItem } from '@/api/ProductionOrder';
import type { StyleBomItem } from '@/api/Style';
import { filterByType, getMainFabric, stepsInOrder } from './styleFacts';

const line = (materialName: string, materialType: string, sortOrder?: number) =>
  ({ materialName, materialCode: `${materialName}-1`, materialType, sortOrder }) as StyleBomItem;

test('the lines of a bill stand by kind and order, however the kind is written', () => {
  const items = [
    line('里布', 'FABRIC', 1),
    line('拉链', 'accessory'),
    line('吊牌', ''),
    line('面布', 'fabric'),
    line('', 'Fabric'),
  ];
  expect(filterByType(items, 'FABRIC').map(item => item.materialName)).toEqual(['面布', '', '里布']);
  expect(filterByType(items, 'OTHER').map(item => item.materialName)).toEqual(['吊牌']);
  expect([getMainFabric({ items }), getMainFabric({ items: items.slice(4) })]).toEqual(['面布', '-1']);
  expect([getMainFabric({ items: items.slice(1, 2) }), getMainFabric()]).toEqual(['', '']);
});

test('steps follow their numbers, else their order', () => {
  const steps = [{ sequence: 3 }, { sortOrder: 2 }, { sequence: 1, sortOrder: 9 }, {}] as ProcessItem[];
  expect(stepsInOrder(steps)).toEqual([steps[3], steps[2], steps[1], steps[0]]);
});
