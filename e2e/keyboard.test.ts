import assert from 'node:assert/strict';
import { follow } from './support/controls.ts';
import { scenario } from './support/scenario.ts';

scenario(
  'The keyboard alone leads into a screen and back to the same place, and never to what is covered',
  { login: 'zhangsan' },
  async ({ page }) => {
    const press = async (key: string) => {
      await page.keyboard.press(key);
      return page.evaluate(() => {
        const { activeElement: focused, body } = document;
        return focused === body ? '' : focused?.ariaLabel || focused?.textContent;
      });
    };
    await page.getByRole('tab', { name: '生产', exact: true }).focus();
    await press('Space');
    const all = page.getByRole('link', { name: /查看全部/ });
    await all.focus();
    // The home tab lies below with its own controls.
    assert.equal(await press('Shift+Tab'), '刷新');
    assert.equal(await press('Shift+Tab'), '');

    await all.focus();
    await press('Enter');
    await page.getByRole('heading', { name: '生产单', exact: true }).waitFor();
    assert.equal(await press('Tab'), '返回');
    await press('Enter');
    await page.waitForFunction(() => document.activeElement?.textContent?.startsWith('查看全部'));
  },
);

/** Whatever scrolls in the screen or sheet in front, unless it is named as no stop. */
function findScrollingStops() {
  const boxes = [...document.querySelectorAll<HTMLElement>('#root div:not([tabindex="-1"])')];
  const scrolls = (box: HTMLElement) => /auto|scroll/.test(getComputedStyle(box).overflow);
  const isInFront = (box: HTMLElement) => box.checkVisibility() && !box.closest('[inert]');
  return boxes.filter(box => isInFront(box) && scrolls(box)).map(box => box.textContent.slice(0, 40));
}

scenario(
  'In Firefox, which stops at whatever scrolls, the Tab key goes from control to control',
  { login: 'zhangsan', userAgent: 'Mozilla/5.0 (X11; Linux x86_64; rv:140.0) Gecko/20100101 Firefox/140.0' },
  async ({ page }) => {
    for (const [name, shown] of [
      [/^生产$/, '生产管理'],
      [/查看全部/, '生产单'],
      [/^筛选/, '下单日期'],
      [/^确定$/, '生产单'],
      [/^新建$/, '新建生产单'],
      [/^款号/, 'K101'],
    ] as const) {
      await follow(page, [name]);
      await page.getByText(shown, { exact: true }).filter({ visible: true }).first().waitFor();
      assert.deepEqual(await page.evaluate(findScrollingStops), [], shown);
    }
  },
);
