import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { scenario } from './support/scenario.ts';

const openTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click();

scenario(
  'A session that lapses during several requests is told once, and takes every sheet along',
  { login: 'zhangsan' },
  async ({ page, sample }) => {
    const printed: string[] = [];
    page.on('console', message => printed.push(message.text()));
    await openTab(page, '生产');
    const order = page.getByRole('link', { name: /^SC/ }).first();
    await order.waitFor();

    const lapsed = { code: 0, msgId: 'session_expired' };
    const parallel = ['work-orders/list', 'inbounds/list', 'list-by-order', 'list-by-order'];
    for (const path of parallel) await sample.spoil({ path, hold: true, reply: lapsed });
    await order.click();
    await page.getByRole('button', { name: /^跟单员/ }).click();
    const search = page.getByPlaceholder('搜索员工姓名');
    await search.fill('李');
    for (const path of parallel) await sample.request(path);
    const { headers } = await sample.request('work-orders/list');
    await sample.control('POST', 'expire');
    await sample.release();

    const alert = page.getByRole('alertdialog');
    await alert.getByText('会话已失效，请重新登录').waitFor();
    await page.keyboard.press('Escape');
    assert.equal(await alert.count(), 1);
    await alert.getByRole('button', { name: '确定' }).click();
    const mobile = page.getByLabel('手机号');
    await mobile.waitFor();
    assert.deepEqual([await alert.count(), await page.getByRole('dialog').count()], [0, 0]);
    await page.reload();

    await mobile.fill('13800138000');
    await page.keyboard.press('Enter');
    await page.getByLabel('账套 禾澜一厂').waitFor();
    await page.keyboard.type('123456');
    await page.keyboard.press('Enter');
    await openTab(page, '我的');
    await page.getByRole('button', { name: '设置' }).click();
    await page.getByRole('button', { name: '上传日志' }).click();
    await page.getByRole('dialog').getByRole('button').first().click();
    const { body } = await sample.request('logs');
    assert.match(body.content, /\[LOGIN\] loginName=zhangsan/);

    const kept = await page.evaluate(() => localStorage.getItem('app.user.session'));
    const pageViews = await sample.requests('track');
    const told = [body.content, JSON.stringify(pageViews), ...printed].join('\n');
    for (const secret of [headers['x-session-id'], kept, '123456', 'pre.138', 'business.138']) {
      assert.ok(secret && !told.includes(secret), `${secret} was told`);
    }
  },
);

scenario(
  'A question that was open when the session lapsed goes with it',
  { login: 'zhangsan', errors: [/status of 401/] },
  async ({ page, sample }) => {
    await page.getByText('共 ').waitFor();
    const lapsed = { status: 401, reply: { code: -4, msg: '会话无效' } };
    await sample.spoil({ path: 'tasks/query', hold: true, ...lapsed });
    await page.getByRole('button', { name: '已完成' }).click();
    await openTab(page, '我的');
    await page.getByRole('button', { name: '设置' }).click();
    await page.getByRole('button', { name: '退出登录' }).click();
    const alerts = page.getByRole('alertdialog');
    await alerts.waitFor();
    await sample.release();
    await alerts.filter({ hasText: '会话已失效' }).getByRole('button').click();
    await page.getByLabel('手机号').waitFor();
    assert.equal(await alerts.count(), 0);
  },
);

scenario(
  'Who signs out of a lapsed session can sign in again',
  { login: 'zhangsan' },
  async ({ page, sample }) => {
    await openTab(page, '我的');
    await page.getByRole('button', { name: '设置' }).click();
    await page.getByRole('button', { name: '退出登录' }).click();
    await sample.spoil({ path: 'mdm/logout', reply: { code: 0, msgId: 'session_expired' } });
    await page.getByRole('alertdialog').getByRole('button', { name: '退出登录' }).click();

    await page.getByLabel('手机号').fill('13800138000');
    await page.keyboard.press('Enter');
    await page.getByLabel('账套 禾澜一厂').waitFor();
    await page.keyboard.type('123456');
    await page.keyboard.press('Enter');
    await openTab(page, '生产');
    await page.getByRole('link', { name: /^SC/ }).first().waitFor();
  },
);
