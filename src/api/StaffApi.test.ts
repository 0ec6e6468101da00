import { container } from '@/app/storeContainer';
import { fakeServer } from '@/services/fakeServer';
import { StaffApi } from './StaffApi';
import { WorkerApi } from './WorkerApi';

const staff = container.resolve(StaffApi);
const workers = container.resolve(WorkerApi);

test.each([
  ['users', () => staff.queryStaffPage({})],
  ['roles', () => staff.listRoles()],
  ['workers', () => workers.listWorkers({}, {})],
])('reads all %s where the server also tells how many are on the page', async (_, ask) => {
  fakeServer({ code: 0, data: { rows: [{}], count: 1, total: 45 } });
  expect((await ask()).total).toBe(45);
});
