import { computeKgToMeterRate, parseWidthCm } from './unitConversion';

test.each([
  ['145', 145],
  ['150cm', 150],
  [' 150 CM ', 150],
  ['1.5m', 150],
  ['1.5 M', 150],
  ['150mm', undefined],
  ['.5m', undefined],
  ['150.', undefined],
  ['-150', undefined],
  ['0', undefined],
  ['', undefined],
])('a width of "%s" has %s cm', (text, cm) => {
  expect(parseWidthCm(text)).toBe(cm);
});

test.each([
  [200, 150, '3.3333'],
  [250, 160, '2.5'],
  [180, 145, '3.8314'],
  [100, 100, '10'],
  [1_000_000, 150, '0.0007'],
  [0, 150, ''],
  [200, undefined, ''],
])('%s g/m² and %s cm make %s metres of a kilogram', (gramWeight, width, rate) => {
  expect(computeKgToMeterRate(gramWeight, width)).toBe(rate);
});
