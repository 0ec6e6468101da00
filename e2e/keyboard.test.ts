import assert from 'node:assert/strict';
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
