/*
 * Pins the wording of greetings and dates, with noon and 18:00 each tried a minute before and on
 * the hour.
 */
import { greetingAt, lastFiveYears, longDate, momentText } from './day';

test.each([
  [11, 59, '早上好'],
  [12, 0, '下午好'],
  [17, 59, '下午好'],
  [18, 0, '晚上好'],
])('at %i:%i it says %s', (hour, minute, greeting) =>
  expect(greetingAt(new Date(2027, 0, 3, hour, minute))).toBe(greeting),
);

test('names the day', () => expect(longDate(new Date(2027, 0, 3))).toBe('2027年1月3日 周日'));

// 2023 has no 29 February, so `setFullYear` rolls the day over to 2023-03-01. The clock is faked
// because `lastFiveYears` takes no date.
test('five years before a leap day begin in March', () => {
  jest.useFakeTimers({ now: new Date(2028, 1, 29, 12) });
  expect(lastFiveYears()).toEqual({ orderDateStart: '2023-03-01', orderDateEnd: '2028-02-29' });
  jest.useRealTimers();
});

test.each([
  ['2027-03-05', '2027-03-05'],
  ['2027-03-05 14:07:09', '2027-03-05 14:07:09'],
  [new Date(2027, 2, 5, 4, 7, 9).toISOString(), '2027-03-05 04:07:09'],
  ['下周一', '下周一'],
  [undefined, undefined],
])('%s reads %s', (value, text) => expect(momentText(value)).toBe(text));
