import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { scenario } from './support/scenario.ts';

const inList = (name: string, act: (page: Page) => Promise<void>) =>
  scenario(name, { page: '/gallery.html', locale: 'zh-Hans-CN' }, async ({ page }) => {
    await page.getByRole('button', { name: 'Lists', exact: true }).click();
    await page.getByText('1 纯棉府绸', { exact: true }).waitFor();
    await act(page);
  });

/** The first words of the row in the middle of the screen; '' when there is none. */
const middleRow = (page: Page) =>
  page.evaluate(() => {
    const row = document.elementFromPoint(100, 500)?.closest('[role=button]');
    return row?.textContent ?? '';
  });

/** Turns the mouse wheel, sees to it that a row is always there, and tells where the list came to. */
async function scroll(page: Page, turns: number, by: number) {
  await page.mouse.move(100, 500);
  for (let turn = 0; turn < turns; turn++) {
    await page.mouse.wheel(0, by);
    await page.waitForTimeout(30);
    assert.notEqual(await middleRow(page), '', `Nothing to see after ${turn + 1} turns`);
  }
  await page.waitForTimeout(300);
  return middleRow(page);
}

inList('A long list is never blank, and is found at its place after a visit elsewhere', async page => {
  const place = await scroll(page, 60, 500);
  assert.ok(parseInt(place, 10) > 200, place);
  await page.getByText(place, { exact: true }).click();
  await page.getByRole('heading', { name: 'Button', exact: true }).waitFor();
  await page.getByRole('button', { name: '返回' }).filter({ visible: true }).click();
  await page.getByRole('textbox').waitFor();
  assert.equal(await middleRow(page), place);
  assert.ok((await page.getByRole('button').count()) < 250);
  await scroll(page, 20, -500);
  await page.mouse.wheel(0, -1_000_000);
  await page.getByText('1 纯棉府绸', { exact: true }).waitFor();
});

inList('A search starts at the top, and not before the words are finished', async page => {
  await scroll(page, 10, 500);
  const keyboard = await page.context().newCDPSession(page);
  await page.getByRole('textbox').click();
  for (const text of ['n', 'ni', 'niu'])
    await keyboard.send('Input.imeSetComposition', { text, selectionStart: 3, selectionEnd: 3 });
  await page.waitForTimeout(500);
  assert.notEqual(await middleRow(page), '', 'It has searched for half a word');
  await keyboard.send('Input.insertText', { text: '牛' });
  await page.getByText('3 弹力牛仔布 Stretch denim', { exact: true }).waitFor();
  await page.getByRole('textbox').fill('4999');
  await page.getByText('没有更多了').waitFor();
});

inList('Rows that stand in groups go on to the next pages', async page => {
  await page.getByRole('tab', { name: 'In threes' }).click();
  await page.getByText('1 纯棉府绸', { exact: true }).waitFor();
  await page.mouse.move(100, 500);
  await page.mouse.wheel(0, 3000);
  await page.getByText('61 纯棉府绸', { exact: true }).waitFor();
});

inList('A list at the end of a page reads on as the page is scrolled', async page => {
  await page.getByRole('tab', { name: 'On a page' }).click();
  await page.getByText('仓库 Warehouse').waitFor();
  await page.getByText('20 涤纶雪纺 Chiffon', { exact: true }).waitFor();
  await page.mouse.move(100, 500);
  for (const last of [40, 60]) {
    await page.mouse.wheel(0, 5000);
    await page.getByText(new RegExp(`^${last} `)).waitFor();
  }
});
