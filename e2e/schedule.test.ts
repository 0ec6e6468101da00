import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { answer, button, enter, field, loseAnswer, pickNewYear, tab } from './support/controls.ts';
import { scenario } from './support/scenario.ts';
import { told } from './support/toasts.ts';

const openHub = (page: Page) => page.getByRole('button', { name: /待排产/ }).click();

scenario(
  'A production order is taken back, and its schedule after it',
  { login: 'zhangsan' },
  async ({ page, sample }) => {
    await openHub(page);
    await tab(page, '已转生产 (18)').click();
    await page.getByRole('link', { name: /^PC/ }).first().click();
    await button(page, '作废生产单').click();
    await answer(page, '确认');
    await page.getByText('待生产(回退)', { exact: true }).waitFor();
    await button(page, '作废').click();
    await answer(page, '确认');
    await page.getByRole('heading', { name: '排产', exact: true }).waitFor();
    assert.equal((await sample.requests('void')).length, 2);

    // The page of a schedule sends it into production, and the hub behind counts it there.
    await tab(page, '待生产 (24)').click();
    await page.getByRole('link', { name: /^PC/ }).first().click();
    await button(page, '转生产').click();
    await answer(page, '确认');
    await button(page, '作废生产单').waitFor();
    await button(page, '返回').click();
    await tab(page, '待生产 (23)').waitFor();
    await tab(page, '已转生产 (18)').waitFor();
  },
);

scenario(
  'The hub counts what waits, finds it and sends it into production',
  { login: 'zhangsan' },
  async ({ page, sample }) => {
    await openHub(page);
    await tab(page, '待生产 (24)').click();
    const first = page.getByRole('link', { name: /^PC/ }).first();
    const code = await first.innerText();

    await sample.spoil({ path: 'convert', reply: { code: -6, msg: '款式已停用' } });
    await button(page, '转生产').first().click();
    await answer(page, '确认');
    await page.getByRole('alertdialog', { name: '款式已停用' }).waitFor();
    await answer(page, '确定');
    await button(page, '转生产').first().click();
    await answer(page, '确认');
    await tab(page, '待生产 (23)').waitFor();
    assert.notEqual(await first.innerText(), code);
    await tab(page, '已转生产 (19)').click();
    await page.getByRole('link', { name: code }).waitFor();

    // A search goes along to the next tab; a style code in the filter goes before it.
    await page.getByPlaceholder('搜索款号').fill(' K12 ');
    await tab(page, '待生产 (23)').click();
    await page.getByRole('tab', { name: /^待生产 \(\d\)$/ }).waitFor();
    assert.equal((await sample.request('schedules/list')).body.styleCode, 'K12');
    await page.getByRole('button', { name: '筛选' }).click();
    await page.getByPlaceholder('输入款号').fill('K119');
    await button(page, '确定').click();
    await tab(page, '待生产 (1)').waitFor();
    assert.deepEqual((await sample.request('schedules/list')).body, {
      status: 'PENDING_PRODUCTION',
      styleCode: 'K119',
    });
  },
);

scenario(
  'A style that cannot be scheduled leads back to the others',
  { login: 'zhangsan' },
  async ({ page, sample }) => {
    await openHub(page);
    const open = button(page, '追加排产').first();
    await sample.spoil({ path: 'lines/list', reply: { code: 7, msg: '忙' } });
    await open.click();
    await page.getByText('忙', { exact: true }).waitFor();
    await sample.spoil({ path: 'lines/list', reply: { code: 0, data: { rows: [], count: 0 } } });
    await button(page, '重试').click();
    await page.getByRole('alertdialog', { name: '无可排产明细' }).waitFor();
    await answer(page, '返回');
    await page.getByRole('alertdialog').waitFor({ state: 'detached' });

    // Only the order of the colours depends on what is known of the style.
    await sample.spoil({ path: 'colorsizes', reply: { code: 7, msg: '忙' } });
    await open.click();
    await button(page, '确认追加排产').click();
    await page.getByText('已合并').waitFor();
  },
);

scenario(
  'What a colleague has scheduled meanwhile goes from the form, and what was typed stays',
  { login: 'zhangsan', way: [/待排产/] },
  async ({ page, sample }) => {
    type Line = { id: number; styleId: number; qty: number; scheduleId?: number };
    await page.getByPlaceholder('搜索款号').fill('K114');
    await tab(page, '待排产 (1)').waitFor();
    await button(page, '追加排产').click();
    const cells = field(page, /^\S+ \S+$/);
    await cells.first().waitFor();
    const { id: styleId } = await sample.control<Line>('GET', 'records/style/K114');
    const all = await sample.control<Line[]>('GET', 'records/salesLine');
    const [taken, kept] = all.filter(line => line.styleId === styleId && !line.scheduleId);
    const cellWith = async (qty: number) => {
      const texts = await cells.allInnerTexts();
      return (await cells.nth(texts.indexOf(String(qty))).getAttribute('aria-label')) ?? '';
    };
    const [gone, typed] = [await cellWith(taken.qty), await cellWith(kept.qty)];
    await enter(page, typed, '7');
    const day = await pickNewYear(page, /^计划交期/);
    await sample.change('salesLine', taken.id, { scheduleId: 1 });
    await button(page, '确认追加排产').click();
    await page.getByText(`${gone} · ${taken.qty} → 0`).waitFor();
    await answer(page, '确定');
    await field(page, gone).waitFor({ state: 'detached' });
    await button(page, '确认追加排产').click();
    await page.getByText('已合并').waitFor();
    const { sourceItems, planQty, planDeliveryDate } = (await sample.request('schedules')).body;
    assert.deepEqual([planQty, planDeliveryDate], [7, day]);
    assert.deepEqual([sourceItems.length, sourceItems[0].salesOrderLineId], [1, kept.id]);
  },
);

scenario(
  'A schedule without an answer is made once, and only what was entered since is left to be scheduled',
  { login: 'zhangsan', way: [/待排产/], errors: [/ERR_/] },
  async ({ page, sample }) => {
    await page.getByPlaceholder('搜索款号').fill('K114');
    await tab(page, '待排产 (1)').waitFor();
    await button(page, '追加排产').click();
    const save = async () => {
      await loseAnswer(page, /schedules$/);
      await button(page, '确认追加排产').click();
      await answer(page, '关闭');
    };
    await enter(page, '亮棕 140', '0');
    // The form is read before it is sent, and again only when the user has gone on.
    await sample.spoil({ path: 'lines/list', delay: 1 });
    await sample.spoil({ path: 'lines/list', hold: true });
    await save();
    await enter(page, '亮棕 140', '3');
    await sample.release();
    await page.getByRole('alertdialog', { name: '刚才提交的内容已经保存' }).waitFor();
    await answer(page, '确定');
    await save();
    await told(page, '已合并');
    await page.getByText('暂无待排产款号').waitFor();
    const made = (await sample.requests('schedules')).map(({ body }) => body.planQty);
    assert.deepEqual(made, [85, 3]);
  },
);

scenario(
  'Only the pieces that the user was asked about go into production, once, and so they come back',
  { login: 'zhangsan', way: [/待排产/, /^待生产 /], errors: [/ERR_|500/] },
  async ({ page, sample }) => {
    type Schedule = { id: number; sourceItems: { planQty: number }[] };
    const code = await page.getByRole('link', { name: /^PC/ }).first().innerText();
    const { id, sourceItems } = await sample.control<Schedule>('GET', `records/schedule/${code}`);
    const planned = sourceItems.reduce((sum, { planQty }) => sum + planQty, 0);
    const [first, ...others] = sourceItems;
    await sample.change('schedule', id, {
      sourceItems: [{ ...first, planQty: first.planQty + 40 }, ...others],
    });
    const convert = async (asked: number) => {
      await button(page, '转生产').first().click();
      await page.getByText(`将排产单 ${code}（共 ${asked} 件）转换为生产单？`).waitFor();
      await answer(page, '确认');
    };
    await convert(planned);
    await page.getByText(`${code} 计划数量 · ${planned} → ${planned + 40}`).waitFor();
    await answer(page, '确定');
    assert.equal((await sample.requests('convert')).length, 0);
    await loseAnswer(page, /convert$/);
    await convert(planned + 40);
    await answer(page, '关闭');
    await told(page, '已转生产');
    await tab(page, '待生产 (23)').waitFor();

    // A second try, after nobody could tell what had become of the first, finds it done.
    await tab(page, '已转生产 (19)').click();
    await page.getByRole('link', { name: code }).click();
    const takeBack = async () => {
      await button(page, '作废生产单').click();
      await answer(page, '确认');
    };
    await loseAnswer(page, /orders\/\d+\/void$/);
    await button(page, '作废生产单').waitFor();
    await sample.spoil({ path: 'schedules/*', method: 'GET', delay: 1, times: 2 });
    await sample.spoil({ path: 'schedules/*', method: 'GET', status: 500, times: 2 });
    await takeBack();
    await answer(page, '关闭');
    await page.getByText(/未能更新/).waitFor();
    await takeBack();
    await told(page, '已作废生产单');
    await page.getByText('待生产(回退)', { exact: true }).waitFor();
    assert.equal((await sample.requests('orders/*/void')).length, 1);
  },
);
