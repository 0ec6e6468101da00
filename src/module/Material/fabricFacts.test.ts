import type { FabricSku } from '@/api/Material';
import { t } from '@/app/i18n/i18n';
import { getPriceRange, widthText } from './fabricFacts';

test.each([
  [[12.5, 8], '8~12.5'],
  [[12.5, 12.5], '12.5'],
  [[12.004, 12], '12'],
  [['9', undefined], ''],
])('prices of %j read "%s"', (prices, text) => {
  expect(getPriceRange(prices.map(price => ({ price }) as FabricSku))).toBe(text);
});

test('a width in centimetres gets its unit, one that was typed with a unit keeps it', () => {
  expect(['150', '1.5m', ' '].map(width => widthText(width, t))).toEqual(['门幅 150cm', '门幅 1.5m', '']);
});
