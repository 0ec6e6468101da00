import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { scenario } from './support/scenario.ts';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last();
const orders = (page: Page) => page.getByRole('link', { name: /^SC/ });
const openTab = (page: Page) => page.getByRole('tab', { name: '生产', exact: true }).click();
const isShown = (page: Page, title: string) =>
  page.getByRole('heading', { name: title, exact: true }).waitFor();

scenario('A double tap does what one tap does', { login: 'zhangsan' }, async ({ page }) => {
  await openTab(page);
  await page.getByRole('link', { name: /查看全部/ }).dblclick();
  await orders(page).first().dblclick();
  await isShown(page, '生产单详情');
  await button(page, '返回').dblclick();
  await isShown(page, '生产单');

  await button(page, '筛选').dblclick();
  await button(page, '确定').dblclick();
  await button(page, '新建').dblclick();
  await button(page, /^款号/).dblclick();
  await page.getByRole('link', { name: 'K101' }).dblclick();
  await page.getByLabel('备注').fill('先出样衣');
  await button(page, '下一步').dblclick();
  // The button that gives the form up comes into its place.
  await button(page, '上一步').dblclick();
  assert.equal(await page.getByLabel('备注').inputValue(), '先出样衣');
});

scenario(
  'On a tablet, too, a tab has its name below its icon, and takes a slow press that moves',
  { login: 'zhangsan' },
  async ({ page }) => {
    await page.setViewportSize({ width: 768, height: 1024 });
    const tab = page.getByRole('tab', { name: '生产', exact: true });
    const [icon, name] = await Promise.all([
      tab.locator('svg').first().boundingBox(),
      tab.getByText('生产').boundingBox(),
    ]);
    assert.ok(icon && name && name.y >= icon.y + icon.height);
    await page.mouse.move(name.x, name.y);
    await page.mouse.down();
    await page.mouse.move(name.x + 6, name.y, { steps: 3 });
    await page.waitForTimeout(600);
    await page.mouse.up();
    await isShown(page, '生产管理');
  },
);

scenario('Whoever leaves early hears no more of it', { login: 'zhangsan' }, async ({ page, sample }) => {
  await openTab(page);
  await orders(page).first().waitFor();
  const late = { hold: true, reply: { code: 7, msg: '太晚了' } };
  await sample.spoil({ path: 'orders/list', ...late });
  await page.getByRole('link', { name: /查看全部/ }).click();
  await isShown(page, '生产单');
  await button(page, '返回').click();
  await sample.spoil({ method: 'GET', path: 'production/orders/*', ...late });
  await orders(page).first().click();
  await isShown(page, '生产单详情');
  await page.goBack();
  await sample.release();
  await page.waitForTimeout(300);
  await isShown(page, '生产管理');
  assert.equal(await page.getByText('太晚了').count(), 0);
  assert.equal(await page.getByRole('status').innerText(), '');
});
