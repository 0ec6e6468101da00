import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { scenario } from './support/scenario.ts';
import { sent } from './support/sent.ts';

async function openList(page: Page) {
  await page.getByRole('tab', { name: '生产' }).click();
  await page.getByRole('link', { name: /查看全部/ }).click();
  await page.getByPlaceholder('搜索生产单号/款号').waitFor();
}

async function search(page: Page, text: string) {
  await page.getByPlaceholder('搜索生产单号/款号').fill(text);
  await page.getByText('没有更多了').waitFor();
}

const order = (page: Page, code: string) => page.getByRole('link', { name: code, exact: true });
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

async function closeSheet(page: Page) {
  await page.keyboard.press('Escape');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
}

scenario(
  'Whatever is pressed on an order’s card opens its own sheet, never the order',
  { login: 'zhangsan' },
  async ({ page, sample }) => {
    await openList(page);
    await search(page, 'SC0203');
    const presses: [string, () => Promise<void>, string][] = [
      ['the quantity', () => button(page, /^下单数/).click(), '下单明细'],
      ['a material', () => button(page, '面料 30/140').click(), '生成采购单'],
      ['a process', () => button(page, /^裁剪/).click(), 'SC0203 · 裁剪'],
      ['a process, by key', () => button(page, /^裁剪/).press('Enter'), '外协生产'],
      ['the picture', () => button(page, '图片').click(), '1 / 2'],
    ];
    for (const [what, press, shown] of presses) {
      await press();
      await page.getByRole('dialog').getByText(shown, { exact: true }).waitFor();
      await closeSheet(page);
      assert.ok(await order(page, 'SC0203').isVisible(), what);
    }

    await button(page, '面料 30/140').click();
    await button(page, '查看进度').click();
    await page.getByRole('dialog').getByText('再生涤斜纹布').first().waitFor();
    await closeSheet(page);

    await search(page, 'SC0201');
    await page.getByRole('link', { name: /^发:/ }).first().click();
    await page.getByRole('tab', { name: '外发明细', selected: true }).waitFor();
    await page
      .getByText(/^WX.* · 下单 .* 件$/)
      .first()
      .waitFor();
    const { body } = await sample.request('outsource/orders/list');
    assert.deepEqual(Object.keys(body), ['productionOrderId', 'processId']);
  },
);

scenario(
  'A list is found at its place again, without the order that was completed meanwhile',
  { login: 'zhangsan' },
  async ({ page }) => {
    await openList(page);
    await order(page, 'SC0232').waitFor();
    await page.mouse.move(200, 500);
    while (!(await order(page, 'SC0207').count())) {
      await page.mouse.wheel(0, 600);
      await page.waitForTimeout(50);
    }
    await order(page, 'SC0208').scrollIntoViewIfNeeded();
    const place = async () => Math.round((await order(page, 'SC0208').boundingBox())?.y ?? 0);
    const before = await place();
    await order(page, 'SC0208').click();
    await button(page, '完成').waitFor();
    await page.goBack();
    await order(page, 'SC0208').waitFor();
    assert.equal(await place(), before);

    await order(page, 'SC0207').click();
    await button(page, '完成').click();
    await button(page, '确认').click();
    await button(page, '确定').waitFor();
    await page.keyboard.press('Escape');
    await page.getByRole('alertdialog').waitFor({ state: 'detached' });
    await page.goBack();
    await order(page, 'SC0207').waitFor({ state: 'detached' });
    assert.ok(await order(page, 'SC0208').isVisible());
  },
);

scenario(
  'The steps of an order move sideways once the list stands still',
  { login: 'zhangsan' },
  async ({ page }) => {
    await openList(page);
    const step = button(page, /^裁剪/).nth(6);
    const x = async () => (await step.boundingBox())?.x ?? 0;
    await step.scrollIntoViewIfNeeded();
    await page.waitForTimeout(300);
    const before = await x();
    await step.hover();
    await page.mouse.wheel(100, 0);
    await page.waitForTimeout(300);
    assert.ok((await x()) < before);
  },
);

scenario(
  'The list is filtered by status, urgency and day; Reset brings back the open orders',
  { login: 'zhangsan' },
  async ({ page }) => {
    const filters = (act: () => Promise<void>) => sent(page, /production\/orders\/list/, act);
    await page.getByRole('tab', { name: '生产' }).click();
    await order(page, 'SC0232').waitFor();
    const standard = await filters(() => page.getByRole('link', { name: /查看全部/ }).click());
    assert.deepEqual(standard.statuses, ['ORDERED', 'IN_PROGRESS']);

    await button(page, '筛选').click();
    for (const name of ['已下单', '生产中', '只看加急', '近7天'])
      await page.getByRole('dialog').getByRole('button', { name, exact: true }).click();
    const confirm = () => button(page, '确定').click();
    const { statuses, isUrgent, orderDateEnd } = await filters(confirm);
    assert.deepEqual([statuses, isUrgent, orderDateEnd], [undefined, 1, standard.orderDateEnd]);
    await page.getByRole('button', { name: '筛选', pressed: true }).waitFor();

    await button(page, '筛选').click();
    await button(page, '重置').click();
    assert.deepEqual(await filters(confirm), standard);
    await order(page, 'SC0232').waitFor();
  },
);

scenario(
  'The production tab counts orders; what cannot be counted shows a dash',
  { login: 'zhangsan', errors: [/ERR_FAILED/] },
  async ({ page, sample }) => {
    // The home tab has counted its own by then.
    await sample.request('production/orders/list');
    await page.route(/production\/orders\/list\?.*pageSize=1$/, route => route.abort(), { times: 1 });
    await page.getByRole('tab', { name: '生产' }).click();
    await order(page, 'SC0232').waitFor();
    const cells = ['进行中', '已完成', '待排产', '已取消'].map(name =>
      page
        .getByText(new RegExp(`^(\\d+|—)${name}$`))
        .last()
        .innerText(),
    );
    const dashes = (await Promise.all(cells)).filter(cell => cell.startsWith('—'));
    assert.equal(dashes.length, 1);
    assert.equal(await page.getByRole('status').innerText(), '');
  },
);
