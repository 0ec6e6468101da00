import assert from 'node:assert/strict';
import { follow } from './controls.ts';
import { scenario } from './scenario.ts';
import { findWays, type Name, titleOf } from './ways.ts';

/** Does what a phone does when its owner enlarges the text. */
function enlargeText() {
  const { insertRule } = CSSStyleSheet.prototype;
  CSSStyleSheet.prototype.insertRule = function (rule, index) {
    const larger = (_: string, name: string, size: string) => `${name}:${Number(size) * 1.3}px`;
    return insertRule.call(this, rule.replace(/(font-size|line-height):([\d.]+)px/g, larger), index);
  };
}

async function findFaults() {
  // A sheet that still slides in lies beside the page.
  const movements = document.getAnimations().filter(({ effect }) => effect?.getTiming().iterations === 1);
  await Promise.all(movements.map(({ finished }) => finished));

  const faults: string[] = [];
  const width = document.documentElement.clientWidth;
  const isInFront = (element: Element) =>
    element.checkVisibility() && !element.closest('[inert], [aria-hidden=true]');
  const scrollsSideways = (element: Element) => {
    for (let box = element.parentElement; box; box = box.parentElement) {
      if (box.scrollWidth <= box.clientWidth) continue;
      // What lies below the window can be moved as soon as it comes into it.
      const isBelow = box.getBoundingClientRect().top >= window.innerHeight;
      if ((isBelow ? /auto|scroll|hidden/ : /auto|scroll/).test(getComputedStyle(box).overflowX)) return true;
    }
    return false;
  };
  for (const element of document.querySelectorAll('#root *')) {
    if (!isInFront(element)) continue;
    const box = element.getBoundingClientRect();
    const text = element.textContent ?? '';
    const isText = text && !element.children.length;
    if (isText && box.right > width + 1 && !scrollsSideways(element)) faults.push(`"${text}" is cut off`);
    if (!element.matches('button, input, textarea, [role][tabindex="0"]')) continue;
    const name = element.ariaLabel || text.trim();
    if (!name) faults.push(`No name: ${element.outerHTML}`);
    // The two days under a step share the height of a finger.
    const least = /^[发收]:/.test(name) ? 20 : 43.5;
    if (Math.min(box.width, box.height) < least) faults.push(`"${name}": ${box.width} × ${box.height}`);
  }
  return faults;
}

/** Walks every third way, so that three files can share the work side by side. */
export async function walkEveryThird(first: number) {
  const ways = await findWays();
  for (const way of ways.filter((_, at) => at % 3 === first)) walk(way);
}

const walk = (way: Name[]) =>
  scenario(
    `On a small phone with enlarged text everything has room, a name and the size of a finger: ${titleOf(way)}`,
    { login: 'zhangsan', locale: 'en' },
    async ({ page }) => {
      await page.setViewportSize({ width: 360, height: 640 });
      await page.addInitScript(enlargeText);
      await page.reload();
      for (const name of way) {
        await follow(page, [name]);
        await page.waitForLoadState('networkidle');
        assert.deepEqual(await page.evaluate(findFaults), [], `after ${name}`);
      }
    },
  );
