import { container } from '@/app/storeContainer';
import { fakeServer } from '@/services/fakeServer';
import { readPage } from './readPage';
import { StatisticsApi } from './StatisticsApi';

test('reads a report to its end where the server tells two numbers of rows', async () => {
  fakeServer({ code: 0, data: { rows: [{}], total: 45, count: 1 } });
  const report = await container.resolve(StatisticsApi).querySupplyTimeliness({}, {});
  expect(readPage(report).total).toBe(45);
});
