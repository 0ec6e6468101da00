import { autorun } from 'mobx';
import { i18n } from '@/app/i18n/i18n';
import { today } from './day';
import {
  formatDateOnly,
  formatDateTime,
  formatNodeDate,
  formatTimeOnly,
  getDeliveryCountdownText,
} from './format';
import { firstDate, pickedDayText, withRealDay } from './pickedDate';
import { computeShortcutRange, isShortcutMatch, type ShortcutKey } from './shortcuts';

const setToday = (day: string) => jest.useFakeTimers({ now: new Date(`${day}T09:30:00`) });

beforeEach(() => setToday('2024-03-05'));
afterAll(() => jest.useRealTimers());

test.each([
  ['2024-03-05 14:07:31', '24-03-05 14:07'],
  ['2024-03-05T14:07:31.250', '24-03-05 14:07'],
  [new Date(2024, 2, 5, 14, 7), '24-03-05 14:07'],
  ['2024-03-05', '24-03-05 00:00'],
  ['2023-02-29', '-'],
  ['2024-13-01', '-'],
  ['soon', '-'],
  ['', '-'],
  [null, '-'],
])('shows %j as %s', (value, text) => expect(formatDateTime(value)).toBe(text));

test('shows parts of a date, and what the caller wants for none', () => {
  expect(formatDateOnly('2024-03-05 14:07')).toBe('24-03-05');
  expect(formatTimeOnly('2024-03-05 14:07')).toBe('14:07');
  expect(formatDateOnly(undefined, '')).toBe('');
  expect([formatNodeDate('2024-03-05'), formatNodeDate('2024-03-05', 2025), formatNodeDate(0)]).toEqual([
    '03-05',
    '24-03-05',
    '-',
  ]);
});

test.each([
  ['2024-03-06', '剩 1 天'],
  ['2024-03-05 23:59:00', '今天到期'],
  ['2024-03-04 00:01:00', '逾期 1 天'],
  ['2024-04-30', '剩 56 天'],
  ['never', '-'],
])('counts down to %s: %s', (due, text) => {
  i18n.locale = 'zh-Hans-CN';
  expect(getDeliveryCountdownText(due)).toBe(text);
});

test.each<[string, ShortcutKey, string, string]>([
  ['2024-03-05', 'yesterday', '2024-03-04', '2024-03-04'],
  ['2024-03-05', 'last7', '2024-02-28', '2024-03-05'],
  ['2024-03-05', 'last30', '2024-02-05', '2024-03-05'],
  ['2024-03-05', 'thisMonth', '2024-03-01', '2024-03-31'],
  ['2024-03-31', 'lastMonth', '2024-02-01', '2024-02-29'],
])('on %s %s runs from %s to %s', (day, key, start, end) => {
  setToday(day);
  expect(computeShortcutRange(key)).toEqual({ start, end });
  expect(isShortcutMatch(key, { start, end })).toBe(true);
  expect(isShortcutMatch(key, { start })).toBe(false);
});

test.each([
  ['2024-02-29', '2024-02-29'],
  ['2024-3-5', '2024-03-05'],
  ['2023-02-29', '2024-03-05'],
  ['2024-01-10 08:00', '2024-01-10'],
  ['2024-01-10T23:30:00', '2024-01-10'],
  ['2035-01-10', '2024-03-05'],
  [undefined, '2024-03-05'],
])('the wheels open for %s on %s', (initialValue, day) =>
  expect(pickedDayText(firstDate(initialValue, 2014, 2034))).toBe(day),
);

test('a month without the chosen day takes its last one', () => {
  expect(withRealDay({ year: 2023, month: 2, day: 31 }).day).toBe(28);
  setToday('2024-02-29');
  expect(firstDate('', 2025, 2030)).toEqual({ year: 2025, month: 2, day: 28 });
});

test('what shows today follows when the night is over', () => {
  const shown: string[] = [];
  const close = autorun(() => shown.push(today()));
  jest.advanceTimersByTime(14 * 3600_000);
  expect(shown).toEqual(['2024-03-05']);
  jest.advanceTimersByTime(3600_000);
  expect(shown).toEqual(['2024-03-05', '2024-03-06']);
  close();
  expect(jest.getTimerCount()).toBe(0);
});
