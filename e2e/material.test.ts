import assert from 'node:assert/strict';
import { button, enter, field, link } from './support/controls.ts';
import { scenario } from './support/scenario.ts';
import { told } from './support/toasts.ts';

scenario(
  'A material whose status alone was refused is made once, and disabled at the second try',
  { login: 'zhangsan', way: ['我的', /^其他物料/] },
  async ({ page, sample }) => {
    await button(page, '新增').click();
    await field(page, '物料名称').fill('防伪标');
    await enter(page, '默认单价', '-3');
    await page.getByRole('switch', { name: '状态' }).click();
    await button(page, '保存').click();
    await told(page, '默认单价仅支持非负数字');
    await enter(page, '默认单价', '0.08');

    await sample.spoil({ path: 'other-materials/*/disable', reply: { code: 1, msg: '没有权限' }, times: 1 });
    await button(page, '保存').click();
    await told(page, /状态更新失败\s*没有权限/);
    await button(page, '保存').click();
    await told(page, /^保存成功$/);
    assert.equal((await sample.requests('other-materials/create')).length, 1);

    await button(page, '停用').first().click();
    await page.getByPlaceholder('搜索物料编码/名称').fill('防伪');
    await page.getByText('¥0.08').waitFor();
    await link(page, 'QT-51').click();
    assert.equal(await page.getByRole('switch', { name: '状态' }).getAttribute('aria-checked'), 'false');
  },
);
