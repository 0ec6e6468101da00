import { setTimeout as wait } from 'node:timers/promises';

/** Waits for what no locator can wait for, as long as one would. */
export async function until(isSo: () => Promise<boolean>) {
  const end = Date.now() + 15_000;
  while (!(await isSo())) {
    if (Date.now() > end) throw new Error(`In vain waited until ${isSo}`);
    await wait(50);
  }
}
