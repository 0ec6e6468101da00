import assert from 'node:assert/strict';
import { answer, button, enter, field, link, tab } from './support/controls.ts';
import { scenario } from './support/scenario.ts';
import { sent } from './support/sent.ts';
import { told } from './support/toasts.ts';

const way = ['我的', /^辅料/];

scenario(
  'An accessory is bought by the pack and used by the piece; what was removed can be had back',
  { login: 'zhangsan', way },
  async ({ page }) => {
    await button(page, '新增').click();
    await field(page, '辅料编码').fill('NK-77');
    await field(page, '辅料名称').fill('四眼扣');
    await button(page, /^辅料单位/).click();
    await button(page, '个').click();
    await page.getByRole('switch', { name: '单位换算' }).click();
    await button(page, /^采购单位 个/).click();
    await button(page, '包').click();
    await button(page, '保存').click();
    await told(page, '请输入换算比例');
    // 100 of a set say nothing of a pack.
    await enter(page, '换算比例', '100');
    await button(page, /^采购单位 包/).click();
    await button(page, '套').click();
    await button(page, '保存').click();
    await told(page, '请输入换算比例');
    await enter(page, '换算比例', '500');
    // A wrong tap takes nothing away.
    await page.getByRole('switch', { name: '单位换算' }).click();
    await field(page, '换算比例').waitFor({ state: 'detached' });
    await page.getByRole('switch', { name: '单位换算' }).click();

    await enter(page, '规格 1', '12mm');
    // The return key goes down the column.
    await page.keyboard.press('Enter');
    await field(page, '规格 2').and(page.locator(':focus')).waitFor();
    await page.keyboard.type('15mm');
    await enter(page, '单价 1', '0.35');
    await enter(page, '颜色 2', '黑色');
    await field(page, '规格 3').waitFor();
    const body = await sent(page, /accessory\/create/, () => button(page, '保存').click());
    assert.deepEqual(
      [body.purchaseUnit === body.unit, body.conversionUnit === body.unit, body.conversionRate],
      [false, true, 500],
    );
    assert.deepEqual(body.skus, [
      { spec: '12mm', price: 0.35, isDeleted: 0 },
      { spec: '15mm', color: '黑色', isDeleted: 0 },
    ]);

    await page.getByPlaceholder('搜索辅料编码/名称').fill('K-7');
    await page.getByText('没有更多了').waitFor();
    await link(page, 'NK-77').click();
    await page.getByText('1 : 500').waitFor();
    await button(page, '编辑').click();
    await button(page, '删除 15mm 黑色').click();
    await button(page, /^已停用规格/).click();
    await button(page, '启用').click();
    await button(page, '删除 12mm').click();
    await button(page, '返回').click();
    await answer(page, '继续编辑');
    const changes = await sent(page, /accessory\/update/, () => button(page, '保存').click());
    assert.deepEqual(
      changes.skus.map(({ id, isDeleted }: { id?: number; isDeleted: number }) => [!!id, isDeleted]),
      [
        [true, 1],
        [true, 0],
      ],
    );
    // Back in the list, not in the record below the form.
    await link(page, 'NK-77').click();
    await tab(page, '色号 / 规格·1').waitFor();
  },
);
