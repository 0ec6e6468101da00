import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { button } from './support/controls.ts';
import { sample } from './support/sample.ts';
import { scenario } from './support/scenario.ts';
import { told } from './support/toasts.ts';

type Row = Record<string, unknown>;

const dialog = (page: Page) => page.getByRole('alertdialog');

const openMine = (page: Page, name = '我的') => page.getByRole('tab', { name, exact: true }).click();

async function openSettings(page: Page) {
  await openMine(page);
  await button(page, '设置').click();
  await button(page, '退出登录').waitFor();
}

async function countRecords(table: string, isCounted = (_: Row) => true) {
  return (await sample.control<Row[]>('GET', `records/${table}`)).filter(isCounted).length;
}

scenario(
  'The menu counts the records that can be worked with',
  { login: 'zhangsan', errors: [/status of 500/] },
  async ({ page, sample }) => {
    const isActive = ({ status }: Row) => /^active$/i.test(status as string);
    const isEnabled = ({ flag }: Row) => flag !== 0;
    const counts = {
      款号资料: await countRecords('style', ({ flag }) => flag === 0),
      面料资料: await countRecords('fabric', isEnabled),
      辅料资料: await countRecords('accessory', isActive),
      其他物料: await countRecords('otherMaterial', isEnabled),
      供应商: await countRecords('supplier', isActive),
      客户: await countRecords('customer'),
      加工厂: await countRecords('factory', isActive),
    };
    const shows = async (expected: object) => {
      for (const [label, count] of Object.entries(expected))
        await button(page, `${label} ${count}`).waitFor();
    };
    await sample.spoil({ path: 'outsource-factories/list', status: 500 });
    await openMine(page);
    await button(page, `款号资料 ${counts.款号资料}`).waitFor();
    await button(page, '加工厂').waitFor();

    await button(page, '刷新').click();
    await shows(counts);

    await sample.control('POST', 'records/customer', { name: '新客户' });
    await sample.spoil({ path: 'suppliers/list', reply: { code: 7, msg: '忙' } });
    await sample.spoil({ path: 'dres-style/page', reply: { code: 0, data: { total: 70, count: 1 } } });
    await button(page, '刷新').click();
    await shows({ ...counts, 款号资料: 70, 客户: counts.客户 + 1 });
  },
);

scenario('Each entry of the menu leads to its screen', { login: 'zhangsan' }, async ({ page }) => {
  await openMine(page);
  const routes = {
    款号资料: 'StyleList',
    面料资料: 'FabricList',
    辅料资料: 'AccessoryList',
    其他物料: 'OtherMaterialList',
    供应商: 'SupplierList',
    客户: 'CustomerList',
    加工厂: 'FactoryList',
    人员管理: 'PeopleHub',
    设置: 'Settings',
  };
  for (const [label, route] of Object.entries(routes)) {
    const isTracked = page.waitForRequest(request => request.postDataJSON()?.eventType === route);
    await button(page, new RegExp(`^${label}`)).click();
    await isTracked;
    await page.goBack();
  }
});

scenario(
  'Language and theme change at once and leave everything else as it is',
  { login: 'zhangsan' },
  async ({ page }) => {
    const html = page.locator('html');
    const back = (name: string) => button(page, name).click();
    await button(page, '已完成').click();
    await openSettings(page);
    await button(page, /^语言/).click();
    await page.getByRole('radio', { name: 'English' }).click();
    await page.getByRole('heading', { name: 'Language' }).waitFor();
    assert.equal(await html.getAttribute('lang'), 'en');
    assert.ok(await page.getByRole('radio', { name: 'English' }).isChecked());

    await back('Back');
    await button(page, 'Language English').waitFor();
    await button(page, 'Theme Follow System').click();
    await page.getByRole('radio', { name: 'Dark' }).click();
    await page.waitForFunction(() => document.documentElement.style.colorScheme === 'dark');
    await back('Back');
    await button(page, 'Theme Dark').waitFor();
    await back('Back');
    await page.getByRole('tab', { name: 'Home' }).click();
    assert.equal(await button(page, '已完成').getAttribute('aria-pressed'), 'true');

    await page.reload();
    await page.getByRole('tab', { name: 'Home' }).waitFor();
    assert.equal(await html.evaluate(({ style }) => style.colorScheme), 'dark');
  },
);

scenario('What is being typed stays when the system turns dark', { login: 'zhangsan' }, async ({ page }) => {
  await button(page, '新建生产单').click();
  const remark = page.getByRole('textbox').last();
  await remark.click();
  await page.keyboard.type('加急，先裁');
  await page.emulateMedia({ colorScheme: 'dark' });
  await page.waitForFunction(() => document.documentElement.style.colorScheme === 'dark');
  await page.keyboard.type('一百件');
  assert.equal(await remark.inputValue(), '加急，先裁一百件');
});

scenario(
  "A day's log is sent to the log server, and a failure is told in its words",
  { login: 'zhangsan' },
  async ({ page, sample }) => {
    const send = async () => {
      await button(page, '上传日志').click();
      await page.getByRole('dialog').getByRole('button').first().click();
    };
    await openSettings(page);
    await sample.spoil({ path: 'logs', reply: { code: 1, msg: '日志服务器已满' } });
    await send();
    await dialog(page).getByText('日志服务器已满').waitFor();
    await dialog(page).getByRole('button').click();

    await send();
    await told(page, '上传成功');
    const { body } = await sample.request('logs');
    assert.match(body.content, /\[SESSION_RESTORE\] loginName=zhangsan/);
    assert.equal(body.type, 0);
  },
);

scenario(
  'Who signs out without a network is signed out for good',
  { login: 'zhangsan', errors: [/ERR_INTERNET_DISCONNECTED/] },
  async ({ page, sample }) => {
    await openSettings(page);
    assert.equal(await button(page, '账户注销').count(), 0);
    await button(page, '退出登录').click();
    await page.keyboard.press('Escape');
    await dialog(page).waitFor({ state: 'detached' });
    assert.equal((await sample.requests('logout')).length, 0);

    await page.context().setOffline(true);
    await button(page, '退出登录').click();
    await dialog(page).getByRole('button', { name: '退出登录' }).click();
    await button(page, '退出登录').waitFor({ state: 'detached' });
    await page.context().setOffline(false);
    await page.reload();
    await page.getByRole('textbox').first().waitFor();
  },
);

scenario('The review account can be given up', { login: 'shenhe' }, async ({ page, sample }) => {
  await openSettings(page);
  await button(page, '账户注销').click();
  await dialog(page).getByText('账号注销后您的数据还会保留').waitFor();
  await dialog(page).getByRole('button', { name: '账户注销' }).click();
  await page.getByRole('textbox').first().waitFor();
  assert.equal((await sample.requests('logout')).length, 1);
});

scenario(
  'The agreements open inside the app, cut off from it',
  // The new tab looks for an icon of its own.
  { login: 'zhangsan', errors: [/status of 404/] },
  async ({ page, sample }) => {
    await openSettings(page);
    await button(page, '关于我们').click();
    await page.getByText('service@example.com').waitFor();
    await page.getByRole('link', { name: '隐私政策' }).click();
    const frame = page.frameLocator('iframe');
    await frame.getByRole('link', { name: 'privacy-policy-more' }).click();
    await frame.getByRole('heading', { name: 'privacy-policy-more' }).waitFor();
    const { headers } = await sample.request('pages/privacy-policy');
    assert.deepEqual([headers['x-session-id'], headers.referer], [undefined, undefined]);
    const seen = await frame.locator('html').evaluate(() => {
      try {
        return window.parent.localStorage.length;
      } catch (error) {
        return (error as Error).name;
      }
    });
    assert.equal(seen, 'SecurityError');
    // Some servers forbid the frame.
    const [tab] = await Promise.all([
      page.waitForEvent('popup'),
      page.getByRole('link', { name: '在新标签页中打开' }).click(),
    ]);
    await tab.getByRole('link', { name: 'privacy-policy-more' }).waitFor();

    await button(page, '返回').click();
    await page.getByText('service@example.com').waitFor();
  },
);
