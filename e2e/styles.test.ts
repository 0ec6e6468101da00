/*
 * Drives the style list in a browser against the sample server, as a screen of its own and as the
 * place where a production order picks its style. `search` and `switchOver` work on a list that is
 * already open, so a story first goes through `openStyles` or the order form. Results are checked
 * in the request the app sent, on the page, or in the server's own record.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { button } from './support/controls.ts';
import { scenario } from './support/scenario.ts';
import { sent } from './support/sent.ts';
import { told } from './support/toasts.ts';

/**
 * The whole name has to match, so K105 does not also find a longer code such as K1051.
 */
const style = (page: Page, code: string) => page.getByRole('link', { name: code, exact: true });

async function openStyles(page: Page) {
  await page.getByRole('tab', { name: '我的' }).click();
  await button(page, /^款号资料/).click();
  await page.getByRole('link').first().waitFor();
}

async function search(page: Page, code: string) {
  await page.getByPlaceholder('搜索款号').fill(code);
  await style(page, code).waitFor();
}

/** What a swipe to the left uncovers; the choices above the list read the same. */
async function switchOver(page: Page, action: '停用' | '启用', code: string) {
  // The choice above the list comes earlier in the page, so the last match is the button of the
  // row.
  await button(page, action).last().click();
  await page.getByText(`确定${action}「${code}」？`).waitFor();
  await button(page, '确定').click();
}

scenario('Styles are searched and filtered', { login: 'zhangsan' }, async ({ page }) => {
  const asked = (act: () => Promise<void>) => sent(page, /dres-style\/page\?.*pageSize=20/, act);
  // `flag` is a number because it comes from the JSON body; what `sent` reads from the query is a
  // string, hence '20'.
  const first = { flag: 0, scene: 'style', devStage: 'released', pageNo: '1', pageSize: '20' };
  const { orderBy, ...question } = await asked(() => openStyles(page));
  assert.deepEqual(question, first);
  assert.deepEqual(orderBy[0], { field: 'marketdate', direction: 'desc' });

  // Waiting for the request of the search here keeps it from being mistaken for the one that 全部
  // causes next.
  await asked(() => search(page, 'K105'));
  const { flag, codeLike } = await asked(() => button(page, '全部').click());
  assert.deepEqual([flag, codeLike], [undefined, 'K105']);

  const filter = button(page, '筛选');
  const isFiltered = (pressed: boolean) => page.getByRole('button', { name: '筛选', pressed }).waitFor();
  const confirm = () => button(page, '确定').click();
  const thisYear = new Date().getFullYear();
  await filter.click();
  await button(page, `${thisYear}`).click();
  await button(page, /^品牌/).click();
  await page.getByRole('dialog').last().getByRole('button').nth(2).click();
  const { year, brandid, brandName } = await asked(confirm);
  // The brand goes out as its number alone; its name must not be sent along.
  assert.deepEqual([year, typeof brandid, brandName], [thisYear, 'number', undefined]);
  await isFiltered(true);
  await filter.click();
  await button(page, '重置').click();
  await confirm();
  await isFiltered(false);
  await style(page, 'K105').waitFor();
});

scenario(
  'A style is disabled and enabled again, and what happened is told as it went',
  { login: 'zhangsan', errors: [/status of 500/] },
  async ({ page, sample }) => {
    await openStyles(page);
    await search(page, 'K105');
    await switchOver(page, '停用', 'K105');
    await told(page, '已停用');
    await style(page, 'K105').waitFor({ state: 'detached' });

    await button(page, '全部').click();
    await style(page, 'K105').waitFor();
    // The record changes on the server while the list still shows the old one, and the next
    // attempt to enable it is refused.
    await sample.change('style', 'K105', { name: '改名' });
    await switchOver(page, '启用', 'K105');
    await page.getByRole('alertdialog').getByText('启用失败').waitFor();
    await page.getByRole('alertdialog').getByRole('button').click();

    // The list has come up to date by itself.
    await page.getByText('改名').waitFor();
    // The change is accepted, and only the list cannot be read again.
    await sample.spoil({ path: 'dres-style/page', status: 500 });
    await switchOver(page, '启用', 'K105');
    await told(page, '已启用');
    await page.getByText('未能更新').waitFor();
    // The page can no longer show the outcome, so the server's record has to prove that the style
    // was enabled.
    const [record] = (await sample.control<{ code: string; flag: number }[]>('GET', 'records/style')).filter(
      ({ code }) => code === 'K105',
    );
    assert.equal(record.flag, 0);
  },
);

scenario('The form of a production order has a style picked', { login: 'zhangsan' }, async ({ page }) => {
  await button(page, '新建生产单').click();
  await page.getByRole('textbox').last().fill('加急');
  await button(page, /^款式|^款号/).click();
  await search(page, 'K105');
  // The one match is the choice above the list; a second would mean that rows can be disabled
  // while picking.
  assert.equal(await button(page, '停用').count(), 1);
  await style(page, 'K105').click();
  await page.getByText('K105').waitFor();
  // The text typed before the trip to the list must still be in the form afterwards.
  assert.equal(await page.getByRole('textbox').last().inputValue(), '加急');
});
