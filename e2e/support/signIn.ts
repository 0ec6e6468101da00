/*
 * Signs in through the form itself, up to the press of 登录; the caller waits for whatever screen
 * follows.
 */
import type { Page } from 'playwright-core';

export async function askForCode(page: Page, mobile = '13800138000') {
  await page.getByLabel('手机号').fill(mobile);
  await page.keyboard.press('Enter');
  // The dot demands a character after the blank, so this waits until a set is named.
  await page.getByLabel(/^账套 ./).waitFor();
}

/** 禾澜二厂 lets in no device that an administrator has not approved. */
export async function signInWhereDevicesAreChecked(page: Page) {
  await askForCode(page);
  await page.getByLabel(/^账套 ./).click();
  await page.getByRole('radio', { name: '禾澜二厂' }).click();
  await page.getByLabel('验证码', { exact: true }).fill('123456');
  await page.getByRole('button', { name: '登录', exact: true }).click();
}
