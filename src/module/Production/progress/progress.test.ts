/*
 * Checks rounding, the upper limits and missing figures.
 */
import { getProgressPercent, getProgressRatio } from './progress';

// 1 of 200 is 0.5 percent and rounds up to 1.
test.each([
  [1, 200, 0.005, 1],
  [2, 3, 2 / 3, 67],
  [250, 200, 1, 100],
  [5, 0, 0, 0],
  [null, 200, 0, 0],
  [5, undefined, 0, 0],
])('%s of %s is %d, %d percent', (done, total, ratio, percent) => {
  expect(getProgressRatio(done, total)).toBe(ratio);
  expect(getProgressPercent(done, total)).toBe(percent);
});
