import { sample } from './support/sample.ts';
import { scenario } from './support/scenario.ts';

type Row = { flag?: number; status?: string };

const countRecords = async (table: string, isCounted: (row: Row) => boolean) =>
  (await sample.control<Row[]>('GET', `records/${table}`)).filter(isCounted).length;

scenario(
  'The hub counts the people who are at work; a count that cannot be had leaves the others alone',
  { login: 'zhangsan', errors: [/status of 500/] },
  async ({ page, sample }) => {
    const isEnabled = ({ flag }: Row) => flag === 1;
    const users = await countRecords('staff', isEnabled);
    const authorized = await countRecords('staffAuthorization', isEnabled);
    const workers = await countRecords('worker', ({ status }) => status === 'ACTIVE');
    const shows = (title: string, count: string) =>
      page.getByRole('button', { name: new RegExp(`^${title} ?${count}`) }).waitFor();

    await sample.spoil({ path: 'mdm/staff', status: 500 });
    await sample.spoil({ path: 'workers/list', reply: { code: 7, msg: '忙', data: { total: 3 } } });
    await page.getByRole('tab', { name: '我的', exact: true }).click();
    await page.getByRole('button', { name: '人员管理' }).click();
    await shows('员工授权', `${authorized}人`);
    await shows('用户管理', '—');
    await shows('工人管理', '—');

    await page.getByRole('button', { name: '重试' }).click();
    await shows('用户管理', `${users}人`);
    await shows('工人管理', `${workers}人`);
    await page.getByText('启用').nth(4).waitFor();

    await sample.spoil({ path: 'mdm/staff', status: 500 });
    await sample.spoil({ path: 'workers/list', reply: { code: 7, msg: '忙' } });
    await page.getByRole('button', { name: '刷新' }).click();
    await page.waitForTimeout(500);
    await shows('用户管理', `${users}人`);
    await shows('工人管理', `${workers}人`);
  },
);
