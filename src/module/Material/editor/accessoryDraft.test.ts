import type { Accessory } from '@/api/Material';
import { accessoryBody, accessoryDraft, checkAccessory, specLine } from './accessoryDraft';

test.each([undefined, ''])('an old accessory keeps what its form does not show, and its unit', unit => {
  const own = { id: 3, code: 'FL-3', name: '拉链', conversionUnit: 13041, minOrder: 100 };
  const old = { ...own, unit: unit as undefined } as Accessory;
  expect(accessoryBody(accessoryDraft(old), old)).toMatchObject({
    minOrder: 100,
    status: undefined,
    skus: [],
    unit: 13041,
    purchaseUnit: 13041,
    conversionUnit: 13041,
    conversionRate: 1,
  });
});

test('a disabled accessory stays disabled', () => {
  const saved = { id: 3, code: 'FL-3', name: '拉链', status: 'inactive' } as Accessory;
  expect(accessoryBody(accessoryDraft(saved), saved).status).toBe('inactive');
});

test('a size that was emptied is sent as such, one that never was is not sent', () => {
  const sku = { id: 5, spec: '12mm' };
  const saved = { id: 3, code: 'FL-3', name: '拉链', status: 'active', skus: [sku] } as Accessory;
  const line = { ...specLine(sku), key: 'saved 5', id: 5, spec: ' ' };
  expect(accessoryBody(accessoryDraft(saved, [line]), saved).skus).toEqual([
    { id: 5, spec: '', isDeleted: 0 },
  ]);
});

test.each([
  ['', undefined],
  ['0', undefined],
  ['-1', '单价不能小于 0'],
  ['.', '请输入单价'],
])('of the price "%s" is said: %s', (price, said) => {
  const line = { ...specLine({ id: 5, spec: '12mm' }), key: 'saved 5', price };
  expect(checkAccessory(accessoryDraft(undefined, [line])).skus).toBe(said);
});
