import assert from 'node:assert/strict';
import { button, enter, link, tab } from './support/controls.ts';
import { scenario } from './support/scenario.ts';
import { sent } from './support/sent.ts';

const day = (offset: number) => {
  const date = new Date();
  date.setDate(date.getDate() + offset);
  return date.toLocaleDateString('sv');
};

scenario(
  'Work orders are asked for by tab, style and days, and the numbers on the tabs follow',
  { login: 'zhangsan', way: ['工作台'] },
  async ({ page }) => {
    const list = /work-orders\/list\?pageNo=1&pageSize=100/;
    const receiveTimeEnd = `${day(0)} 23:59:59`;
    assert.deepEqual(await sent(page, list, () => page.getByText('工单管理').click()), {
      statusList: ['IN_PROGRESS'],
      receiveTimeStart: day(-30),
      receiveTimeEnd,
      pageNo: '1',
      pageSize: '100',
    });
    const all = await tab(page, /^全部 \(\d+\)$/).innerText();
    const search = page.getByPlaceholder('搜索款号');
    assert.equal((await sent(page, list, () => search.fill(' K121 '))).styleCode, 'K121');
    await tab(page, all).waitFor({ state: 'detached' });
    const { statusList } = await sent(page, list, () => tab(page, /^已交货/).click());
    assert.deepEqual(statusList, ['COMPLETED']);

    // A style in the filter counts alone, and without days the list is filtered no more than by itself.
    await button(page, '筛选').click();
    await enter(page, '款号', 'K119');
    await button(page, '清空').click();
    const filtered = await sent(page, list, () => button(page, '确定').click());
    assert.deepEqual([filtered.styleCode, filtered.receiveTimeStart], ['K119', undefined]);
    await page.getByRole('link', { name: /^K119/ }).first().waitFor();
  },
);

scenario(
  'Cutting orders with bundles to claim are found page by page, and lead to tickets of any age',
  { login: 'zhangsan', way: ['工作台'] },
  async ({ page, sample }) => {
    const list = /cutting-orders\/list/;
    const open = () => page.getByText('裁床单', { exact: true }).click();
    assert.deepEqual(await sent(page, list, open), {
      cutDateStart: day(-30),
      cutDateEnd: day(0),
      orderBy: 'cut_date DESC, id DESC',
      pageNo: '1',
      pageSize: '20',
    });
    await sent(page, /cutting-orders\/list\?pageNo=2/, () => button(page, '未领').click());
    await link(page, /^CD/).first().waitFor();
    assert.equal(await page.getByText('进行中').count(), await link(page, /^CD/).count());
    assert.equal((await sent(page, list, () => button(page, '近7天').click())).cutDateStart, day(-7));
    await page.getByText('暂无裁床单').waitFor();

    // Days picked in a dialog that is then cancelled are not asked for, also when the old ones were picked there.
    await button(page, '自定义').click();
    await sent(page, list, () => button(page, '应用').click());
    await button(page, '自定义').click();
    await button(page, /^起始/).click();
    await page.getByRole('slider', { name: '年' }).press('ArrowUp');
    await button(page, '确定').click();
    await button(page, '确定').waitFor({ state: 'detached' });
    await button(page, '取消').click();
    assert.equal((await sent(page, list, () => button(page, '未领').click())).cutDateStart, day(-7));

    await sample.change('productionOrder', 'SC0217', { orderDate: day(-200) });
    await button(page, '全部').click();
    await link(page, 'CD0047').click();
    await link(page, 'FP0404').waitFor();
    assert.equal(await button(page, '筛选').getAttribute('aria-pressed'), 'false');
  },
);
