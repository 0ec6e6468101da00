import type { Accessory } from '@/api/Material';
import { accessoryBody, accessoryDraft } from './accessoryDraft';

test('an old accessory keeps what its form does not show, and its unit', () => {
  const old = { id: 3, code: 'FL-3', name: '拉链', conversionUnit: 13041, minOrder: 100 } as Accessory;
  expect(accessoryBody(accessoryDraft(old), old)).toMatchObject({
    ...{ minOrder: 100, status: 'active', skus: [] },
    ...{ unit: 13041, purchaseUnit: 13041, conversionUnit: 13041, conversionRate: 1 },
  });
});
