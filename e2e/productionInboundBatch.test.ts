import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { answer, button, enter, field, loseAnswer } from './support/controls.ts';
import { sample } from './support/sample.ts';
import { scenario } from './support/scenario.ts';
import { told } from './support/toasts.ts';

interface Order {
  id: number;
  orderCode: string;
  ended?: string | null;
}

interface Sku {
  colorId: number;
  sizeId: number;
  lastProcessCompletedQty: number;
  inboundedQty: number;
}

interface Names {
  colorName: string;
  sizeName: string;
}

interface Inbound {
  productionOrderId: number;
  warehouseId: number;
  items: { inboundQty: number }[];
}

const list = ['工作台', /^生产入库$/];
const records = <T>(table: string) => sample.control<T[]>('GET', `records/${table}`);

async function ask<T>(path: string, body?: object) {
  const reply = await fetch(`${sample.addresses.A}/zvkiv/${path}`, {
    method: body ? 'POST' : 'GET',
    headers: { 'Content-Type': 'application/json', 'X-Session-Id': 'A.zhangsan.7.1' },
    body: body && JSON.stringify(body),
  });
  return ((await reply.json()) as { data: T }).data;
}

/** All garments in the warehouses. */
async function garmentsInStock() {
  const { sum } = await ask<{ sum: Record<string, number> }>('inventory/style-stocks/list?pageSize=1', {});
  const { __groupCount, ...byUnit } = sum;
  return Object.values(byUnit).reduce((total, qty) => total + qty, 0);
}

const left = ({ lastProcessCompletedQty, inboundedQty }: Omit<Sku, 'colorId' | 'sizeId'>) =>
  Math.max(0, lastProcessCompletedQty - inboundedQty);

async function pendingOf({ id }: Order) {
  const { skus } = await ask<{ skus: Sku[] }>(`api/v1/production/orders/${id}`);
  return skus.reduce((sum, sku) => sum + left(sku), 0);
}

/** Those that have pieces to take in. */
async function ordersToTakeIn() {
  const orders = (await records<Order>('productionOrder')).filter(({ ended }) => !ended).slice(-80);
  const pending = await Promise.all(
    orders.map(async order => ({ ...order, pending: await pendingOf(order) })),
  );
  return pending.filter(({ pending }) => pending > 0);
}

/** The list lets so many orders through only in two goes. */
const openRun = (page: Page, selectedOrderIds: number[]) =>
  page.evaluate(
    params => {
      type Fiber = {
        child?: Fiber;
        sibling?: Fiber;
        memoizedProps?: { navigation?: { navigate?(name: string, params: object): void } };
      };
      const root = document.querySelector('#root') as unknown as Record<string, Fiber>;
      const waiting = [root[Object.keys(root).find(key => key.startsWith('__reactContainer')) as string]];
      for (let fiber = waiting.pop(); fiber; fiber = waiting.pop()) {
        const { navigation } = fiber.memoizedProps ?? {};
        if (navigation?.navigate) return navigation.navigate('ProductionInboundBatchSummary', params);
        for (const next of [fiber.sibling, fiber.child]) if (next) waiting.push(next);
      }
    },
    { selectedOrderIds },
  );

async function pickWarehouse(page: Page, name: string) {
  await button(page, /^(成衣)?仓库/).click();
  await button(page.getByRole('dialog'), name).click();
}

scenario(
  'Thirty orders come in one after another, past a refusal and a lost answer, and none comes in twice',
  { login: 'zhangsan', way: list, errors: [/Failed to load resource/] },
  async ({ page }) => {
    const orders = (await ordersToTakeIn()).slice(0, 30);
    assert.equal(orders.length, 30);
    const all = orders.reduce((sum, { pending }) => sum + pending, 0);
    const stock = await garmentsInStock();
    const before = (await records('productionInbound')).length;

    await openRun(
      page,
      orders.map(({ id }) => id),
    );
    await page.getByText(`本次共提交 30 单 / 合计 ${all} 件`).waitFor();
    await pickWarehouse(page, '成品二仓');
    await sample.change('productionOrder', orders[9].id, { ended: 'COMPLETED' });
    await button(page, '确认提交（30 单）').dblclick();

    const question = page.getByRole('alertdialog');
    await question
      .getByText(`已成功 9 单\n当前单 ${orders[9].orderCode} 失败：生产单已完成，不能入库\n剩余 20 单未提交`)
      .waitFor();
    await sample.change('productionOrder', orders[9].id, { ended: null });
    await loseAnswer(page, /inbounds\/create/);
    await answer(page, '从当前单重试');
    await question.getByText(/已成功 9 单\s+当前单 \S+ 失败：没有收到服务器的答复/).waitFor();
    await answer(page, '从当前单重试');
    await told(page, '成功入库 30 单');
    await button(page, '批量入库').waitFor();

    const made = (await records<Inbound>('productionInbound')).slice(before);
    assert.deepEqual(
      made.map(({ productionOrderId, items }) => [
        productionOrderId,
        items.reduce((sum, { inboundQty }) => sum + inboundQty, 0),
      ]),
      orders.map(({ id, pending }) => [id, pending]),
    );
    assert.equal(await garmentsInStock(), stock + all);
    assert.deepEqual(
      await Promise.all(orders.map(pendingOf)),
      orders.map(() => 0),
    );
  },
);

/** A colleague takes in all that is pending. */
async function takeInMeanwhile(order: Order) {
  const { skus } = await ask<{ skus: Sku[] }>(`api/v1/production/orders/${order.id}`);
  const items = skus
    .map(({ colorId, sizeId, ...sku }) => ({ colorId, sizeId, inboundQty: left(sku) }))
    .filter(({ inboundQty }) => inboundQty > 0);
  const [{ warehouseId }] = await records<Inbound>('productionInbound');
  await sample.control('POST', 'records/productionInbound', {
    inboundCode: 'CP9999',
    status: 'VALID',
    productionOrderId: order.id,
    warehouseId,
    inboundDate: '2027-01-01',
    createdDate: '2027-01-01 08:00:00',
    inboundUserId: 1,
    items,
  });
}

scenario(
  'A run that is broken off leaves what has come in behind, and takes nothing that a colleague has taken',
  { login: 'zhangsan', way: [...list, '批量入库'], errors: [/Failed to load resource/] },
  async ({ page }) => {
    const before = (await records('productionInbound')).length;
    const [first, taken, ended, last] = (await ordersToTakeIn()).slice(0, 4);
    for (const { orderCode } of [first, taken, ended, last])
      await page.getByRole('checkbox', { name: orderCode }).click();
    await sample.spoil({ path: 'production/orders/*', method: 'GET', status: 500, times: 1 });
    await button(page, '批量入库（4 单）').click();
    await pickWarehouse(page, '成品一仓');
    // An order that is not there yet would be left out without a word.
    await sample.spoil({ path: 'production/orders/*', method: 'GET', hold: true, times: 1 });
    await button(page, '重试').click();
    await page.getByText('加载中…').waitFor();
    assert.ok(await button(page, '确认提交（4 单）').isDisabled());
    await sample.release();

    const { skus } = await ask<{ skus: (Sku & Names)[] }>(`api/v1/production/orders/${last.id}`);
    const sku = skus.find(some => left(some) > 0) as Sku & Names;
    const cell = `${sku.colorName} ${sku.sizeName}`;
    await button(page, new RegExp(`^${last.orderCode}`)).click();
    await enter(page, cell, '999');
    await told(page, `数量需在 0~${left(sku)} 之间`);
    assert.equal(await field(page, cell).inputValue(), `${left(sku)}`);

    // Whoever cannot go on sees which order holds him up.
    const path = `production/orders/${last.id}`;
    await sample.spoil({ path, method: 'GET', times: 2, reply: { code: 1, msg: '生产单读取失败' } });
    await button(page, '确认提交（4 单）').click();
    await button(page, new RegExp(`^${last.orderCode}.*生产单读取失败`, 's')).waitFor();
    assert.equal((await sample.requests('inbounds/create')).length, 0);

    await takeInMeanwhile(taken);
    await button(page, '确认提交（4 单）').click();
    const changed = page.getByRole('alertdialog').filter({ hasText: '数据已有变化，请核对后再提交' });
    await changed.getByText(new RegExp(`^${taken.orderCode} .* → 0$`, 's')).waitFor();
    await answer(page, '确定');
    assert.equal((await sample.requests('inbounds/create')).length, 0);
    // Nothing of it is left to take in, and it holds up nobody.
    await page.getByText('没有可入库的数量，不计入本次提交').waitFor();

    await sample.change('productionOrder', ended.id, { ended: 'COMPLETED' });
    await sample.spoil({ path: 'inbounds/create', hold: true, times: 1 });
    await button(page, '确认提交（3 单）').click();
    await page.goBack();
    await page.getByText('请等待提交完成后再离开').waitFor();
    await answer(page, '确定');
    await sample.release();
    await answer(page, '保留剩余返回');
    await button(page, '确认提交（2 单）').waitFor();
    assert.equal(await button(page, new RegExp(`^${first.orderCode}`)).count(), 0);
    await page.goBack();
    await answer(page, '放弃');

    await button(page, '批量入库（3 单）').waitFor();
    await button(page, '批量入库（3 单）').click();
    await pickWarehouse(page, '成品一仓');
    await button(page, '确认提交（2 单）').click();
    await answer(page, '放弃剩余返回');
    await button(page, '批量入库').waitFor();
    const made = (await records<Inbound>('productionInbound')).slice(before);
    assert.deepEqual(
      made.map(({ productionOrderId }) => productionOrderId),
      [taken.id, first.id],
    );
  },
);

scenario(
  'An order that was taken in without an answer ends its run, also for whoever has kept it',
  { login: 'zhangsan', way: [...list, '批量入库'], errors: [/Failed to load resource/] },
  async ({ page }) => {
    await page.getByRole('checkbox', { name: /^SC/ }).first().click();
    await button(page, '批量入库（1 单）').click();
    await pickWarehouse(page, '成品一仓');
    await loseAnswer(page, /inbounds\/create/);
    await button(page, '确认提交（1 单）').click();
    await answer(page, '保留剩余返回');
    await told(page, '成功入库 1 单');
    await button(page, '批量入库').waitFor();
  },
);

scenario(
  'What a colleague takes in while an order before it comes in slowly is not taken in again',
  { login: 'zhangsan', way: [...list, '批量入库'] },
  async ({ page }) => {
    const [first, taken] = (await ordersToTakeIn()).slice(0, 2);
    for (const { orderCode } of [first, taken]) await page.getByRole('checkbox', { name: orderCode }).click();
    await button(page, '批量入库（2 单）').click();
    await pickWarehouse(page, '成品一仓');
    await sample.spoil({ path: 'inbounds/create', delay: 4000 });
    await button(page, '确认提交（2 单）').click();
    await page.waitForTimeout(1500);
    await takeInMeanwhile(taken);
    await page
      .getByRole('alertdialog')
      .getByText(new RegExp(`^${taken.orderCode} .* → 0$`, 's'))
      .waitFor();
    assert.equal((await sample.requests('inbounds/create')).length, 1);
  },
);
