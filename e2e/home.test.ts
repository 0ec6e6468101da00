import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { answer, button, loseAnswer, tab } from './support/controls.ts';
import { sample } from './support/sample.ts';
import { scenario } from './support/scenario.ts';
import { sent } from './support/sent.ts';
import { told } from './support/toasts.ts';

const allActions = [
  ...['createPO', 'productionOrderList', 'pendingSchedule', 'workOrder', 'feiTicket', 'cuttingOrder'],
  ...['outsource', 'materialRequisition', 'workerInHand', 'fabricPurchase', 'accessoryPurchase'],
  ...['purchaseInbound', 'inventory', 'inventoryTransfer', 'statistics', 'workbench'],
];

/** Opens the screen behind an entry and goes back; gives the screen's route. */
async function visit(page: Page, entry: string): Promise<string> {
  const { eventType } = await sent(page, /\/track$/, () => button(page, entry).click());
  // To come back is a page view as well.
  await sent(page, /\/track$/, () => page.goBack());
  return eventType;
}

async function askServer(path: string) {
  const { headers } = await sample.control<{ headers: object }>('POST', 'session', { login: 'zhangsan' });
  const method = path.startsWith('analytics') ? 'GET' : 'POST';
  const response = await fetch(`${sample.addresses.A}/zvkiv/${path}`, {
    method,
    headers: { ...headers, 'Content-Type': 'application/json' },
  });
  return ((await response.json()) as { data: { rows: { status: string }[] } }).data.rows;
}

scenario(
  'The home tab counts what there is to do, and each count leads to its list',
  { login: 'zhangsan' },
  async ({ page }) => {
    const productionOrders = await askServer('api/v1/production/orders/list?pageSize=500');
    const outsourceOrders = await askServer('api/v1/outsource/orders/list?pageSize=500');
    const expected = {
      待排产: (await askServer('api/v1/schedules/source-orders/styles/list?pageSize=500')).length,
      生产中: productionOrders.filter(({ status }) => status === 'IN_PROGRESS').length,
      外协在途: outsourceOrders.filter(({ status }) => /^(OUTSOURCED|PARTIAL_COMPLETED)$/.test(status))
        .length,
      库存预警: (await askServer('analytics/dashboard/inventory-alerts')).length,
    };
    for (const [label, count] of Object.entries(expected)) await button(page, `${count} ${label}`).waitFor();
    assert.equal((await sample.requests('tasks/query')).length, 1);

    const other = { code: 0, data: { count: 123456, total: 9 } };
    await sample.spoil({ path: 'outsource/orders/list', reply: other });
    assert.equal(await visit(page, `${expected.生产中} 生产中`), 'ProductionOrderList');
    await page.setViewportSize({ width: 360, height: 740 });
    const [tile, figure] = [button(page, '123456 外协在途'), page.getByText('123456')];
    await tile.waitFor();
    const [room, taken] = [await tile.boundingBox(), await figure.boundingBox()];
    assert.ok(room && taken && room.width - taken.width >= 8, 'a long figure keeps clear of the next');
    await sample.spoil({ path: 'schedules/source-orders/styles/list', reply: { code: 7, msg: '忙' } });
    assert.equal(await visit(page, `${expected.待排产} 待排产`), 'PendingScheduleList');
    assert.equal(await visit(page, `${expected.外协在途} 外协在途`), 'OutsourceOrderList');

    await button(page, `${expected.库存预警} 库存预警`).click();
    await page.getByText('告罄').first().waitFor();
    assert.equal(await page.getByText('告罄').count(), expected.库存预警);
  },
);

scenario(
  'Every entry leads to a screen of its own',
  { login: 'zhangsan', storage: { 'home.quickActionKeys.v1': JSON.stringify(allActions) } },
  async ({ page }) => {
    const visitAll = async (entries: string[], count: number) => {
      assert.equal(entries.length, count);
      const routes = new Set<string>();
      for (const entry of entries) routes.add(await visit(page, entry));
      return routes.size;
    };
    const buttons = page.getByRole('button');
    await button(page, '待完成').waitFor();
    const onHome = await buttons.allInnerTexts();
    // Fabric and accessories are bought on the same screen.
    assert.equal(
      await visitAll(onHome.slice(onHome.indexOf('新建生产单'), onHome.indexOf('待完成')), 16),
      15,
    );
    await tab(page, '工作台').click();
    await button(page, '盘点处理').waitFor();
    assert.equal(await visitAll(await buttons.allInnerTexts(), 16), 15);
    await tab(page, '统计').click();
    await button(page, '在制查询').waitFor();
    assert.equal(await visitAll(await buttons.allInnerTexts(), 5), 5);
  },
);

scenario(
  'Chosen quick actions stand in their order, also after a restart',
  { login: 'zhangsan' },
  async ({ page }) => {
    const shown = async (...labels: string[]) => {
      await button(page, labels[0]).waitFor();
      const names = await page.getByRole('button').allInnerTexts();
      const first = names.indexOf(labels[0]);
      assert.deepEqual(names.slice(first, first + labels.length + 1), [...labels, '待完成']);
    };
    await shown('新建生产单', '库存查询', '生产单管理', '统计分析');

    await button(page, '自定义快捷操作').click();
    assert.ok(await button(page, '保存').isDisabled());
    for (const label of ['新建生产单', '库存查询', '生产单管理', '统计分析'])
      await button(page, `移除${label}`).click();
    await button(page, '保存').click();
    await page.getByText('至少保留 1 个快捷操作').waitFor();
    await button(page, '确定').click();

    const labels = ['排产单', '工单管理', '菲票管理', '裁床单', '外协单', '领料记录', '面料采购', '辅料采购'];
    for (const label of labels) await button(page, `添加${label}`).click();
    assert.ok(await button(page, '添加在制查询').isDisabled());
    await button(page, `移除${labels[7]}`).click();
    await button(page, `上移${labels[1]}`).click();
    await button(page, `下移${labels[2]}`).click();
    await button(page, '保存').click();
    await page.getByText('已保存').waitFor();

    const order = [1, 0, 3, 2, 4, 5, 6].map(at => labels[at]);
    await shown(...order);
    await page.reload();
    await shown(...order);

    await button(page, '自定义快捷操作').click();
    await button(page, '重置').click();
    await button(page, '恢复').click();
    await page.getByText('4 / 8').waitFor();
    await button(page, '取消').click();
    await answer(page, '放弃');
    await shown(...order);
  },
);

scenario(
  'A task is looked at and marked done; the newest choice of tasks is the one shown',
  { login: 'zhangsan', errors: [/status of 500/, /ERR_/] },
  async ({ page, sample }) => {
    const tasks = page.getByRole('button', { name: /截止|来源/ });
    const count = (n: number) => page.getByText(`共 ${n} 项`).waitFor();
    await tasks.first().waitFor();
    const pending = await tasks.count();

    await sample.control('DELETE', 'log');
    await sample.spoil({ path: 'tasks/query', hold: true });
    await button(page, '已完成').click();
    await sample.request('tasks/query');
    await page.getByText('加载中…').waitFor();
    await button(page, '待完成').click();
    await count(pending);
    await sample.release();
    await page.waitForTimeout(200);
    await count(pending);

    // The task need not say once more which one it is.
    await sample.spoil({ path: 'tasks/*', method: 'GET', times: 0, patch: { id: null } });
    await tasks.first().click();
    await sample.spoil({ path: 'done', status: 500 });
    for (const result of ['服务器开小差了，请稍后重试(500)', '已完成']) {
      await button(page, '标记完成').click();
      await page.getByRole('alertdialog').getByRole('button', { name: '确认' }).click();
      await told(page, result);
    }
    await count(pending - 1);
    assert.equal((await sample.requests('done')).length, 2);

    // One whose answer gets lost is done all the same.
    await tasks.first().click();
    await loseAnswer(page, /done$/);
    await button(page, '标记完成').click();
    await answer(page, '确认');
    await told(page, '已完成');
    await count(pending - 2);

    await sample.spoil({ path: 'tasks/query', status: 500 });
    await button(page, '已完成').click();
    await button(page, '重试').click();
    await tasks.filter({ hasText: '已完成' }).first().waitFor();

    await sample.spoil({ path: 'tasks/query', reply: { code: 0 } });
    await button(page, '待完成').click();
    await page.getByText('暂无待办').waitFor();
  },
);

scenario(
  'A screen that cannot be drawn says so and can be drawn anew, while the others go on working',
  { login: 'zhangsan', errors: [/Minified React error #31/] },
  async ({ page, sample }) => {
    const noText = { title: { zh: '补充辅料' } };
    const task = page.getByRole('button', { name: /^补充辅料/ }).first();
    const failure = page.getByText('加载失败').filter({ visible: true });
    await task.waitFor();
    await sample.spoil({ path: 'tasks/*', method: 'GET', patch: noText });
    await task.click();
    await failure.waitFor();
    await button(page, '重试').click();
    await button(page, '标记完成').waitFor();
    await button(page, '返回').click();

    await sample.spoil({ path: 'tasks/query', patch: { rows: [noText] } });
    await button(page, '刷新').click();
    await failure.waitFor();
    await tab(page, '工作台').click();
    await button(page, '盘点处理').waitFor();
    await tab(page, '首页').click();
    await button(page, '重试').click();
    await task.waitFor();
  },
);

scenario('A device that loses its authorisation is told so', { login: 'lina' }, async ({ page, sample }) => {
  const revoked = { code: -2104, msg: '设备授权已被撤销' };
  await page.getByText('暂无待办').waitFor();
  for (const path of ['tasks/query', 'production/orders/list'])
    await sample.spoil({ path, times: 0, reply: revoked });
  await tab(page, '生产').click();
  await page.getByText(revoked.msg).waitFor();
  await tab(page, '首页').click();
  await page.getByText('未能更新').waitFor();
  await button(page, '重试').click();
  await told(page, revoked.msg);
});

for (const [name, shown] of [
  ['首页', /^暂无待办$/],
  ['生产', /^SC\d+$/],
] as const)
  scenario(
    `Without a network the tab ${name} says so once, and one press updates all of it`,
    { login: 'lina', errors: [/ERR_INTERNET_DISCONNECTED/] },
    async ({ page }) => {
      const line = page.getByText('未能更新').filter({ visible: true });
      await tab(page, name).click();
      await page.getByText(shown).first().waitFor();
      await page.context().setOffline(true);
      await button(page, '刷新').click();
      await line.first().waitFor();
      await page.waitForTimeout(200);
      assert.equal(await line.count(), 1);
      await page.context().setOffline(false);
      await button(page, '重试').click();
      await line.waitFor({ state: 'detached' });
      await page.waitForTimeout(200);
      assert.equal(await line.count(), 0);
    },
  );

scenario('Who comes back the next day is greeted anew', { login: 'lina' }, async ({ page }) => {
  await page.getByText('暂无待办').waitFor();
  await page.clock.setFixedTime(new Date(2027, 2, 5, 18));
  await tab(page, '工作台').click();
  await tab(page, '首页').click();
  await page.getByText('晚上好').waitFor();
  await page.getByText('禾澜一厂 · 2027年3月5日 周五').waitFor();
});
