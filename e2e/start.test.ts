import assert from 'node:assert/strict';
import { scenario } from './support/scenario.ts';

scenario(
  'A kept session opens the tabs, in the kept language',
  { login: 'zhangsan', locale: 'en' },
  async ({ page, sample }) => {
    const tabs = page.getByRole('tab');
    await tabs.first().waitFor();
    assert.deepEqual(await tabs.allInnerTexts(), ['Home', 'Production', 'Workbench', 'Statistics', 'Mine']);

    await page.getByRole('tab', { name: 'Production' }).click();
    await page.locator('[role=tab][aria-selected=true]', { hasText: 'Production' }).waitFor();
    const { body } = await sample.request('track');
    assert.equal(body.eventType, 'ProductionHome');
  },
);

for (const { login, set, server, hasToken } of [
  { login: 'zhangsan', set: 8, server: 'A', hasToken: true },
  { login: 'chenjing', set: 12, server: 'B', hasToken: false },
] as const) {
  scenario(
    `Not one request leaves before everything that ${login} had is restored`,
    { login, set, locale: 'en', theme: 'dark' },
    async ({ page, sample }) => {
      const looks = new Set<string>();
      page.on('console', message => looks.add(message.text()));
      await page.addInitScript(() => {
        const { send } = XMLHttpRequest.prototype;
        XMLHttpRequest.prototype.send = function (body) {
          const { lang, style } = document.documentElement;
          console.info(lang, style.colorScheme);
          send.call(this, body);
        };
      });
      await sample.control('DELETE', 'log');
      await page.reload();
      await sample.request('tasks/query');
      const kept = await page.evaluate(() => ({ ...localStorage }));
      const { host } = new URL(sample.addresses[server]);
      const token = kept[`app.device.token.${set}`];
      assert.equal(!!token, hasToken);
      for (const { headers, path } of await sample.requests('')) {
        const sent = [headers.host, headers['x-session-id'], headers['x-device-token']];
        assert.deepEqual(sent, [host, kept['app.user.session'], token], path);
      }
      assert.deepEqual([...looks], ['en dark']);
    },
  );
}

scenario(
  'A screen whose code did not arrive can be tried again',
  { login: 'zhangsan', errors: [/Failed to load resource/] },
  async ({ page }) => {
    await page.getByRole('tab', { name: '我的' }).click();
    await page.route('**/SettingsScreen-*.js', route => route.abort(), { times: 1 });
    await page.getByRole('button', { name: '设置' }).click();
    await page.getByText('加载失败').waitFor();
    await page.getByRole('button', { name: '重试' }).click();
    await page.getByRole('button', { name: '退出登录' }).waitFor();
  },
);

scenario(
  'A window left open over a release finds the new one at the second try',
  { login: 'zhangsan', errors: [/Failed to load resource/] },
  async ({ page }) => {
    await page.getByRole('tab', { name: '我的' }).click();
    await page.evaluate(() => Object.assign(window, { isOld: true }));
    await page.route('**/SettingsScreen-*.js', route => route.fulfill({ status: 404 }), { times: 2 });
    await page.getByRole('button', { name: '设置' }).click();
    await page.getByRole('button', { name: '重试' }).click();
    await page.waitForFunction(() => !('isOld' in window));
    await page.getByRole('tab', { name: '我的' }).click();
    await page.getByRole('button', { name: '设置' }).click();
    await page.getByRole('button', { name: '退出登录' }).waitFor();
  },
);

scenario(
  'The page names the next files where they are needed, and runs no script but its own',
  { login: 'zhangsan', errors: [/Content Security Policy/] },
  async ({ page, openApp }) => {
    const named = (on: typeof page) => on.locator('link[rel=preload][href*="/screens-"]').count();
    const signedOut = await openApp();
    await signedOut.getByLabel('手机号').waitFor();
    assert.deepEqual([await named(page), await named(signedOut)], [1, 0]);

    const hasRun = await page.evaluate(() => {
      const script = document.createElement('script');
      script.textContent = 'window.isForeign = true';
      document.body.append(script);
      return 'isForeign' in window;
    });
    assert.equal(hasRun, false);
  },
);
