/*
 * Plays out how devices are let in, turned away and revoked, with an administrator's page beside a
 * tablet that signs in through the form. The pages are worked by clicks, while `devices` and the
 * request log show what the server stored or received. The steps build on each other: a device has
 * to apply before it can be approved, and be approved before it can be revoked.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { answer, button } from './support/controls.ts';
import { sample } from './support/sample.ts';
import { scenario } from './support/scenario.ts';
import { signInWhereDevicesAreChecked } from './support/signIn.ts';
import { told } from './support/toasts.ts';

type Device = { id: number; mobile: string; remark: string; status: string; revokeReason?: string };

const openTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click();

/** The innermost block that holds both the text and a button. */
const card = (page: Page, text: string) =>
  page
    .locator('div', { has: page.getByText(text, { exact: true }) })
    .filter({ has: page.getByRole('button') })
    .last();

const devices = (status: string) =>
  sample
    .control<Device[]>('GET', 'records/device')
    .then(all => all.filter(device => device.status === status));

async function openDevices(page: Page) {
  await openTab(page, '我的');
  await button(page, '人员管理').click();
  await page.getByRole('button', { name: /^员工设备管理/ }).click();
  await button(page, '通过').first().waitFor();
}

async function signOut(page: Page) {
  await openTab(page, '我的');
  await button(page, '设置').click();
  await button(page, '退出登录').click();
  await button(page.getByRole('alertdialog'), '退出登录').click();
}

scenario(
  'An administrator lets a device in, turns another away, and takes the authorisation back',
  { login: 'zhangsan' },
  async ({ page, openApp }) => {
    // Taken before the tablet applies, so this cannot be the tablet's own application.
    const [stranger] = await devices('pending');
    const tablet = await openApp();
    await signInWhereDevicesAreChecked(tablet);
    await tablet.getByLabel('备注').fill('样衣间平板');
    // Going back with a remark typed in raises a question first; staying keeps the form open for
    // the submission below.
    await tablet.goBack();
    await answer(tablet, '继续编辑');
    await button(tablet, '提交申请').click();
    await tablet.getByText('等待审批中…').waitFor();

    await openDevices(page);
    await button(card(page, '样衣间平板'), '通过').click();
    await told(page, '已通过');
    // Nobody touches the tablet here: it has to notice the approval and enter the app by itself.
    await tablet.getByRole('tab').first().waitFor();
    await signOut(tablet);

    await button(card(page, stranger.mobile), '拒绝').click();
    await told(page, '已拒绝');
    await card(page, stranger.mobile).waitFor({ state: 'detached' });
    assert.ok((await devices('rejected')).some(({ id }) => id === stranger.id));

    await openTab(page, '已授权');
    await button(card(page, '样衣间平板'), '撤销').click();
    await page.getByText('该账号为内置管理员').waitFor();
    const reason = page.getByLabel('撤销原因');
    // Blanks alone do not count as a reason, so the button stays disabled.
    await reason.fill('  ');
    assert.ok(await button(page, '确认撤销').isDisabled());
    await reason.fill(' 平板遗失 ');
    await button(page, '确认撤销').click();
    await told(page, '已撤销');
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    await openTab(page, '历史');
    await page.getByText('平板遗失', { exact: true }).waitFor();

    await signInWhereDevicesAreChecked(tablet);
    await tablet.getByRole('heading', { name: '设备授权申请' }).waitFor();
    await tablet.goBack();
    // The revoked tablet is back at the application form, and the screen before it says why.
    assert.equal(await tablet.getByRole('alert').innerText(), '设备授权已被撤销');
  },
);

scenario(
  'A tap meant for one device lets in no other that has just moved up',
  { login: 'zhangsan' },
  async ({ page }) => {
    await openDevices(page);
    // The page lists the records in reverse: of pending a, b, c it shows c, b, a, so `first` is c
    // and `third` is a. The one between must stay undecided.
    const [first, , third] = (await devices('pending')).toReversed();
    const place = (await button(page, '通过').nth(1).boundingBox()) as { x: number; y: number };
    // The page itself looks what a tap would hit there, as soon as the first one has gone.
    const hit = page.evaluate(
      ({ x, y, gone }) =>
        new Promise<string | undefined>(done => {
          const look = () => {
            if (document.body.textContent.includes(gone)) return requestAnimationFrame(look);
            // One frame after the number has gone, this probes the old spot of the second button,
            // 9 pixels in from its corner. The third card's button may have moved there and must
            // not be hit yet.
            requestAnimationFrame(() => done(document.elementFromPoint(x + 9, y + 9)?.textContent));
          };
          look();
        }),
      { ...place, gone: first.mobile },
    );
    await button(page, '通过').first().click();
    assert.notEqual(await hit, '通过');
    // It waits until the button takes taps.
    await button(page, '通过').nth(1).click();
    await page.getByText(third.mobile, { exact: true }).waitFor({ state: 'detached' });
    const approved = (await sample.requests('device/approve')).map(({ body }) => body.id);
    assert.deepEqual(approved, [first.id, third.id]);
  },
);

scenario('Nobody but an administrator decides about devices', { login: 'lina' }, async ({ page }) => {
  const before = await sample.control('GET', 'records/device');
  const refusal = '没有操作权限，请联系管理员';
  await openDevices(page);
  await button(page, '通过').first().click();
  await told(page, refusal);
  await button(page, '拒绝').first().click();
  // The toast of the refused approval may still be showing, and `told` would accept it again, so
  // the server's log has to confirm that this request arrived.
  await sample.request('device/reject');

  await openTab(page, '已授权');
  await button(page, '撤销').first().click();
  await page.getByLabel('撤销原因').fill('平板遗失');
  await button(page, '确认撤销').click();
  await sample.request('device/revoke');
  // A refused revocation leaves the dialog open, and the reason typed into it must survive the
  // question about leaving.
  await button(page, '确认撤销').waitFor();
  await button(page, '取消').click();
  await answer(page, '继续编辑');
  assert.equal(await page.getByLabel('撤销原因').inputValue(), '平板遗失');
  // All three requests were refused, so the records must equal those read at the start.
  assert.deepEqual(await sample.control('GET', 'records/device'), before);
});
