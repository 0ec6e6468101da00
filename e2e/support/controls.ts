import type { Locator, Page } from 'playwright-core';

type Place = Page | Locator;
type Name = string | RegExp;

export const button = (place: Place, name: Name) => place.getByRole('button', { name, exact: true });
export const tab = (place: Place, name: Name) => place.getByRole('tab', { name, exact: true });
export const link = (place: Place, name: Name) => place.getByRole('link', { name, exact: true });
export const field = (place: Place, name: Name) => place.getByRole('textbox', { name, exact: true });

/** Types over what a field holds, as a user does; `fill` may add to it instead. */
export async function typeOver(input: Locator, text: string) {
  await input.click();
  // The field puts the caret at its end a moment after the click.
  await input.evaluate(() => new Promise(done => setTimeout(done)));
  await input.press('ControlOrMeta+a');
  await input.press('Delete');
  await input.pressSequentially(text);
}

export const enter = (place: Place, name: Name, text: string) => typeOver(field(place, name), text);

/** Opens what a row of a form chooses from, and takes the first of this name. */
export async function pick(page: Page, row: Name, name: Name) {
  await button(page, row).click();
  await button(page.getByRole('dialog'), name).first().click();
}

/** Chooses New Year's Day of the next year in a row of a form, and says how it is sent. */
export async function pickNewYear(page: Page, row: Name) {
  const wheel = (name: string) => page.getByRole('slider', { name });
  await button(page, row).click();
  await wheel('年').press('ArrowDown');
  for (const name of ['月', '日']) await wheel(name).press('Home');
  await button(page.getByRole('dialog').last(), '确定').click();
  return `${new Date().getFullYear() + 1}-01-01`;
}

/** Answers the question that covers the screen. */
export const answer = (page: Page, name: Name) => button(page.getByRole('alertdialog'), name).click();

/** Follows a way through the app; each name is that of a button, a link, a tab or a tick. */
export async function follow(page: Page, way: Name[]) {
  for (const name of way) {
    await page
      .getByRole('button', { name })
      .or(page.getByRole('link', { name }))
      .or(page.getByRole('tab', { name }))
      .or(page.getByRole('checkbox', { name }))
      .filter({ visible: true })
      .first()
      .click();
  }
}

/** The server takes the next change sent to this address, and the connection breaks before its answer has come. */
export async function loseAnswer(page: Page, address: RegExp) {
  let isLost = false;
  await page.route(address, async route => {
    if (isLost || route.request().method() === 'GET') return route.fallback();
    isLost = true;
    await route.fetch();
    await route.abort('connectionreset');
  });
}
