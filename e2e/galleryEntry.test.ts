import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import { button } from './support/controls.ts';
import { scenario } from './support/scenario.ts';

const shown = (page: Page, label: string) => page.getByText(label, { exact: true }).locator('..').innerText();

const inGallery = (piece: string, name: string, act: (page: Page) => Promise<void>) =>
  scenario(name, { page: '/gallery.html', locale: 'zh-Hans-CN' }, async ({ page }) => {
    await button(page, piece).click();
    await act(page);
  });

inGallery('Numbers', 'Prices are typed on any keyboard', async page => {
  const price = page.getByLabel('单价 Price');
  const storedIs = async (value: string) =>
    assert.equal(await shown(page, 'Stored number'), `Stored number\n${value}`);
  await price.pressSequentially('１2。50');
  assert.equal(await price.inputValue(), '12.50');
  await storedIs('12.5');

  await price.fill('');
  const keyboard = await page.context().newCDPSession(page);
  for (const text of ['１', '１２', '１２。', '１２。５'])
    await keyboard.send('Input.imeSetComposition', {
      text,
      selectionStart: text.length,
      selectionEnd: text.length,
    });
  await keyboard.send('Input.insertText', { text: '１２。５' });
  await storedIs('12.5');
  await page.keyboard.press('Tab');
  assert.equal(await price.inputValue(), '12.5');
});

/** Presses into a text that stands at the right of its field, moves the mouse to the left and types a 7. */
async function typeAfterPress(page: Page, field: Locator, distance: number) {
  await field.blur();
  const { x, y, width, height } = (await field.boundingBox()) ?? assert.fail();
  const [left, top] = [x + width - 17, y + height / 2];
  await page.mouse.move(left, top);
  await page.mouse.down();
  await page.mouse.move(left - distance, top, { steps: 3 });
  await page.mouse.up();
  await page.keyboard.type('7');
  return field.inputValue();
}

inGallery(
  'Form',
  'A trembling hand goes on at the end of a text, one drawn across it replaces',
  async page => {
    const name = page.getByLabel('名称 Name');
    assert.equal(await typeAfterPress(page, name, 4), '全棉府绸7');
    assert.equal(await typeAfterPress(page, name, 150), '77');
  },
);

inGallery('Overlay', 'A trembling hand replaces a price, one drawn across it a part', async page => {
  await button(page, 'Price').click();
  const price = page.getByRole('dialog').getByRole('textbox');
  assert.match(await typeAfterPress(page, price, 150), /^7\.?5$/);
  assert.equal(await typeAfterPress(page, price, 4), '7');
});

inGallery(
  'LargeGrid',
  'A grid cell keeps what is typed for as long as it means what is stored',
  async page => {
    const grid = page.getByRole('table');
    const cell = grid.getByRole('textbox', { name: '颜色 2 31', exact: true });
    const total = async () => Number((await shown(page, '合计 Total')).split('\n')[1]);
    const before = await total();
    await cell.click();
    for (const [typed, text, qty] of [
      ['12', '12', 12],
      ['0', '0', 0],
      ['7.', '7.', 7],
      ['7.5', '7.5', 7],
      ['-3', '-3', 0],
      ['007', '7', 7],
      ['a1b2', '12', 12],
    ] as const) {
      await cell.fill('');
      await cell.pressSequentially(typed);
      assert.equal(await cell.inputValue(), text, typed);
      assert.equal((await total()) - before, qty, typed);
    }

    await cell.fill('1050');
    await cell.press('Home');
    await page.keyboard.press('Delete');
    await page.keyboard.type('2');
    assert.equal(await cell.inputValue(), '2050');

    await grid.getByRole('button', { name: '填满' }).nth(1).click();
    assert.equal(await cell.innerText(), '4');
    await cell.click();
    await page.keyboard.press('Tab');
    await page.keyboard.type('25');
    await page.keyboard.press('Shift+Tab');
    await page.keyboard.type('31');
    await page.keyboard.press('Tab');
    assert.deepEqual(
      [await cell.innerText(), await grid.getByRole('textbox', { name: '颜色 2 32' }).inputValue()],
      ['31', '25'],
    );
    await grid
      .getByRole('row', { name: /^颜色 2 / })
      .getByText('197')
      .waitFor();
  },
);

inGallery('Dates', 'A day is picked by tap, mouse wheel and arrow keys', async page => {
  const wheel = (name: string) => page.getByRole('slider', { name });
  const pickedIs = async (day: string) => {
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    assert.equal(await shown(page, 'Picked'), `Picked\n${day}`);
  };
  const open = () => button(page, 'Pick a day').click();

  await open();
  await wheel('年').getByText('2023').click();
  assert.equal(await wheel('日').getAttribute('aria-valuemax'), '28');
  await button(page, '确定').click();
  await pickedIs('2023-02-28');

  await open();
  // A wheel that is still on its way into the page is turned by Playwright itself before it can be hit.
  await wheel('月').hover();
  // Each of two quick taps turns it by one.
  await wheel('月').getByText('03').dblclick();
  await wheel('月').and(page.locator('[aria-valuenow="4"]')).waitFor();
  await page.mouse.wheel(0, 44);
  await wheel('月').and(page.locator('[aria-valuenow="5"]')).waitFor();
  // A tap on the old value takes back a turn, also before the wheel has come to rest.
  await page.mouse.wheel(0, 44);
  await wheel('月').getByText('05').click();
  await page.mouse.wheel(0, 44);
  await wheel('月').and(page.locator('[aria-valuenow="6"]')).waitFor();
  await button(page, '确定').click();
  await pickedIs('2023-06-28');

  // The Tab key goes from wheel to wheel.
  await open();
  await wheel('月').press('Tab');
  await wheel('日').and(page.locator(':focus')).press('ArrowUp');
  await wheel('日').press('ArrowUp');
  await button(page, '确定').click();
  await pickedIs('2023-06-26');

  await open();
  await wheel('日').press('ArrowUp');
  await page.mouse.click(195, 100);
  await button(page, '取消').click();
  await pickedIs('cancelled');

  await button(page, 'Pick two days').click();
  await button(page, '确定').click();
  await page.getByRole('heading', { name: '结束日期 To' }).waitFor();
  await button(page, '确定').click();
  await page.getByText(' ~ ').waitFor();
});

inGallery('Filter', 'A filter is edited as a copy', async page => {
  const filter = async () => JSON.parse((await shown(page, 'Confirmed')).split('\n')[1]);
  const leave = async (act: () => Promise<void>) => {
    await act();
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    return filter();
  };
  const open = () => button(page, 'Show the filter').click();
  const confirm = () => button(page, '确定').click();
  const before = await filter();

  await open();
  assert.deepEqual(await leave(confirm), before);

  await open();
  await button(page, '近7天').click();
  assert.equal(await button(page, '近7天').getAttribute('aria-pressed'), 'true');
  await button(page, '清空').click();
  await button(page, '草稿 Draft').click();
  await button(page, '面料 Fabric').click();
  await button(page, '辅料 Accessory').click();
  await page.getByText('加工厂 Factory').click();
  await page.getByLabel('单号 Code').fill('SC2027');
  const changed = {
    dueFrom: before.dueFrom,
    kind: 2,
    factoryId: 7,
    factoryName: '宏达制衣 Hongda',
    code: 'SC2027',
  };
  assert.deepEqual(await leave(confirm), changed);

  await open();
  await button(page, '重置').click();
  assert.deepEqual(await leave(() => page.mouse.click(10, 400)), changed);
  await open();
  await button(page, '重置').click();
  assert.deepEqual(await leave(confirm), { kind: 1 });
});

inGallery(
  'LongForm',
  'The tabs of a long form follow its sections, and a check leads to the first fault',
  async page => {
    const reads = (name: RegExp) => page.getByRole('tab', { name, selected: true }).waitFor();
    const standsInView = async (label: string, isSeen: boolean) => {
      const find = async () => {
        const { y = 0 } = (await page.getByLabel(label).boundingBox()) ?? {};
        return y > 130 && y < 800;
      };
      for (let tries = 0; tries < 40 && (await find()) !== isSeen; tries++) await page.waitForTimeout(50);
      assert.equal(await find(), isSeen, label);
    };
    await page.getByRole('tab', { name: /^色号/ }).click();
    await reads(/^色号/);
    await standsInView('编码 Code', false);
    await button(page, '保存 Save').click();
    await reads(/^基本信息/);
    await standsInView('编码 Code', true);

    await page.getByLabel('编码 Code').fill('A1');
    await page.getByLabel('门幅 Width').fill('150');
    await page.getByRole('button', { name: /^已停用色号/ }).click();
    assert.equal(await page.getByLabel('筒重 Tube weight').isVisible(), false);
    await button(page, '保存 Save').click();
    await standsInView('筒重 Tube weight', true);
  },
);
