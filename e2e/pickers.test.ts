import assert from 'node:assert/strict';
import { scenario } from './support/scenario.ts';

scenario(
  'A customer is searched for and chosen, by mouse and by keyboard',
  { login: 'zhangsan' },
  async ({ page, sample }) => {
    const sheet = page.getByRole('dialog');
    const customers = sheet.getByRole('button', { name: /贸易|服饰|百货|童装/ });
    const field = page.getByRole('button', { name: /^客户/ });
    const asked = async () => {
      const requests = await sample.requests('mdm/customers');
      return requests.map(({ query }) => [query.pageNo, query.keyword].join(' ').trim());
    };
    const isChosen = async (name: string) => {
      await sheet.waitFor({ state: 'detached' });
      assert.match(await field.innerText(), new RegExp(name));
    };

    await page.getByRole('tab', { name: '生产' }).click();
    await page.getByRole('link', { name: /查看全部/ }).click();
    await page.getByRole('button', { name: '新建' }).click();

    await field.click();
    const [first] = (await customers.first().innerText()).split('\n');
    assert.deepEqual(await asked(), ['1']);
    // The second click must meet neither another customer nor the form below.
    await customers.first().dblclick();
    await isChosen(first);

    await field.press('Enter');
    await customers.first().waitFor();
    await sheet.getByRole('textbox').pressSequentially('贸易');
    await sheet.getByText('没有更多了').waitFor();
    assert.deepEqual(await asked(), ['1', '1', '1 贸易']);
    const [second] = (await customers.nth(1).innerText()).split('\n');
    await customers.nth(1).press('Enter');
    await isChosen(second);
  },
);
