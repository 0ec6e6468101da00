import { generateShades, hslToHex, shadesOf } from './shades';
import { resolveColorSwatch } from './swatches';

test.each([
  [0, 100, 50, '#FF0000'],
  [20, 100, 50, '#FF5500'],
  [320, 100, 50, '#FF00AA'],
  // Its blue is exactly 110.5.
  [170, 100, 26, '#00856F'],
])('hue %s, saturation %s and lightness %s make a colour', (hue, saturation, lightness, hex) => {
  expect(hslToHex(hue, saturation, lightness)).toBe(hex);
});

test('a hue has twenty shades, the strong one among them in the middle; grey has eight', () => {
  expect([generateShades(0)[12], generateShades(200)[12]]).toEqual(['#C41C1C', '#1C8CC4']);
  expect([shadesOf(0).length, shadesOf(undefined).length]).toEqual([20, 8]);
});

test.each([
  ['红', 'R01', '#12ab3C', '#12ab3C'],
  [' 红 ', 'R01', '12AB3C', '#DC2626'],
  ['米色', '', '', '#D6C6A5'],
  ['雾蓝', '#00FF00', '#abc', '#00FF00'],
  ['雾蓝', 'B01', '', '#E5E7EB'],
])('a colour named "%s" with code "%s" and value "%s" looks like %s', (name, code, hex, shown) => {
  expect(resolveColorSwatch(name, code, hex)).toBe(shown);
});
