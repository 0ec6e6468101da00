import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { button, enter, typeOver } from './support/controls.ts';
import { sample } from './support/sample.ts';
import { scenario } from './support/scenario.ts';
import { askForCode, signInWhereDevicesAreChecked } from './support/signIn.ts';

const mobileField = (page: Page) => page.getByLabel('手机号');
const codeField = (page: Page) => page.getByLabel('验证码', { exact: true });
const tabs = (page: Page) => page.getByRole('tab').first().waitFor();

async function openPasswordLogin(page: Page) {
  await mobileField(page).waitFor();
  for (let taps = 0; taps < 12; taps++) await page.mouse.click(340, 50);
  await button(page, '使用密码登录').click();
}

scenario(
  'A new user signs in by keyboard alone, on the server of their own company, and stays there',
  { errors: [/503/] },
  async ({ page }) => {
    await mobileField(page).waitFor();
    await page.keyboard.press('Tab');
    await page.keyboard.type('139-0013 90001');
    assert.equal(await mobileField(page).inputValue(), '139 0013 9000');
    for (const key of ['ArrowLeft', 'ArrowLeft', 'ArrowLeft', 'Backspace', '9', 'End']) {
      await page.keyboard.press(key);
    }
    assert.equal((await mobileField(page).inputValue()).replaceAll(' ', ''), '13900139000');
    await page.keyboard.press('Enter');

    await page.getByLabel('账套 屿川一厂').waitFor();
    await page.keyboard.type('123456');
    await page.keyboard.press('Enter');
    await tabs(page);
    const { body } = await sample.request('uc/auth/sms/verify');
    assert.deepEqual(body, { mobile: '13900139000', code: '123456', sn: 'SN-13900139000', accountSetId: 12 });

    const { host } = new URL(sample.addresses.B);
    await sample.control('DELETE', 'log');
    await sample.spoil({ path: 'tasks/query', status: 503 });
    for (const visit of ['after an error', 'after a restart']) {
      await page.reload();
      await tabs(page);
      assert.equal((await sample.request('tasks/query')).headers.host, host, visit);
    }
  },
);

scenario('Each refusal leads to its own place', {}, async ({ page }) => {
  const token = () => page.evaluate(() => localStorage.getItem('app.device.token.7'));
  const refuse = (path: string, code: number) => sample.spoil({ path, reply: { code, msg: `拒绝 ${code}` } });
  const banner = async (text: string) => assert.equal(await page.getByRole('alert').innerText(), text);
  const signIn = async (path: string, code: number) => {
    await refuse(path, code);
    await codeField(page).fill('123456');
    await button(page, '登录').click();
  };

  await refuse('uc/auth/sms/send', -11001);
  await mobileField(page).fill('13800138000');
  await page.keyboard.press('Enter');
  await banner('该手机号未授权，请联系管理员');
  await refuse('uc/auth/sms/send', -11006);
  await page.keyboard.press('Enter');
  await page.getByText('拒绝 -11006').waitFor();
  await refuse('account-list', -9);
  await askForCode(page);
  await banner('拒绝 -9');
  await button(page, '账套 重试').click();
  await page.getByLabel('账套 禾澜一厂').waitFor();
  assert.equal(await page.getByRole('alert').count(), 0);

  await signIn('uc/auth/sms/verify', -11004);
  await banner('拒绝 -11004');
  await signIn('uc/auth/sms/verify', -11020);
  await page.getByText('不允许登录当前账套').waitFor();
  await signIn('exchange-session', -2105);
  await page.getByText('拒绝 -2105').waitFor();

  await page.evaluate(() => localStorage.setItem('app.device.token.7', 'old'));
  for (const [code, place, kept] of [
    [-2101, '设备授权申请', 'old'],
    [-2102, '设备授权申请', 'old'],
    [-2103, '设备授权申请', null],
    [-2104, '设备授权申请', null],
  ] as const) {
    await signIn('exchange-session', code);
    await page.getByText(place).waitFor();
    assert.equal(await token(), kept, String(code));
    if (!kept) await banner(`拒绝 ${code}`);
    await page.goBack();
    await banner(`拒绝 ${code}`);
  }

  await signIn('uc/auth/sms/verify', -11005);
  await banner('验证次数过多，请重新获取验证码');
  assert.equal(await codeField(page).count(), 0);
  assert.ok(await button(page, '获取验证码').isEnabled());
});

scenario('An account set of the number typed before is never signed in to', {}, async ({ page }) => {
  await sample.spoil({ path: 'account-list', hold: true });
  await mobileField(page).fill('13800138000');
  await page.keyboard.press('Enter');
  await button(page, '使用其他手机号').click();
  assert.ok(await mobileField(page).evaluate(field => field === document.activeElement));
  await askForCode(page, '13900139000');
  await sample.release();
  await page.waitForTimeout(300);
  await page.getByLabel('账套 屿川一厂').waitFor();
  await codeField(page).fill('123456');
  await page.keyboard.press('Enter');
  await tabs(page);
});

scenario('Whoever has a full device signs in all the same', {}, async ({ page }) => {
  await askForCode(page);
  await page.evaluate(() => {
    Storage.prototype.setItem = () => {
      throw new Error('full');
    };
  });
  await codeField(page).fill('123456');
  await page.keyboard.press('Enter');
  await tabs(page);
});

scenario(
  'A new device is applied for, waits for its approval, and signs in by itself',
  { errors: [/503/] },
  async ({ page }) => {
    const status = async (value: string) => {
      const devices = await sample.control<{ id: number }[]>('GET', 'records/device');
      await sample.change('device', devices.at(-1)?.id ?? 0, { status: value });
    };
    const apply = async () => {
      await signInWhereDevicesAreChecked(page);
      await page.getByLabel('备注').fill(' 裁床平板 ');
      await button(page, '提交申请').click();
    };
    const waiting = () => page.getByText('已等待 0 秒').waitFor();

    await page.clock.install();
    await page.reload();
    await apply();
    await waiting();
    const { body } = await sample.request('device/apply');
    assert.deepEqual(body, { mobile: '13800138000', clientType: 'app', remark: '裁床平板', unitId: 8 });
    await status('rejected');
    await page.clock.runFor(5000);
    await page.getByText('申请已被拒绝').waitFor();

    // The server takes it, and its answer is lost together with the device's token.
    await sample.spoil({ path: 'device/apply', status: 503, after: true });
    await apply();
    await page.getByText('请管理员审批最新的一条').waitFor();
    await button(page, '提交申请').click();
    await waiting();
    await sample.control('DELETE', 'log');
    await sample.spoil({ path: 'device/status', status: 503 });
    await page.clock.runFor(5000);
    await sample.request('device/status');
    await status('approved');
    await page.clock.runFor(5000);
    await tabs(page);
    assert.equal((await sample.requests('exchange-session')).length, 1);
  },
);

scenario('Twelve taps open the sign-in by password', {}, async ({ page }) => {
  await openPasswordLogin(page);
  await page.getByText('禾澜一厂').click();
  await page.getByText('禾澜二厂').click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await page.getByLabel('账号').fill(' zhangsan ');
  await page.keyboard.press('Enter');
  await page.keyboard.type('654321');
  await page.keyboard.press('Enter');
  await page.getByRole('alertdialog', { name: '用户名或密码错误' }).getByRole('button').click();

  await typeOver(page.getByLabel('密码'), '123456');
  await page.keyboard.press('Enter');
  await tabs(page);
  const { body } = await sample.request('mdm/login');
  assert.deepEqual([body.epid, body.username], [8, 'zhangsan']);
});

scenario('Without a list of account sets nobody signs in to an old one', {}, async ({ page }) => {
  await openPasswordLogin(page);
  await page.getByText('禾澜一厂').waitFor();
  await page.getByLabel('账号').fill('zhangsan');
  await page.getByLabel('密码').fill('123456');
  assert.ok(await button(page, '登录').isEnabled());
  for (const [code, text] of [
    ['nobody', '企业不存在'],
    ['', '请输入企业编码'],
  ]) {
    await enter(page, '企业编码', code);
    await page.keyboard.press('Enter');
    await page.getByText(text).waitFor();
    assert.ok(await button(page, '登录').isDisabled());
  }
});
