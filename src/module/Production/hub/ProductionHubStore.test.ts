import type { ProductionOrderApi, ProductionOrderFilter } from '@/api/ProductionOrderApi';
import { Toast } from '@/components/Toast';
import type { ConsignSummaries } from '../card/ConsignSummaries';
import { ProductionHubStore } from './ProductionHubStore';

afterEach(() => Toast.dismiss());

test('what was shown stays when it cannot be had again', async () => {
  const fails = { counts: false, orders: false };
  const api = {
    listProductionOrders: async ({ statuses }: ProductionOrderFilter) => {
      if (statuses ? fails.counts : fails.orders) throw new Error();
      return { total: 7, rows: [{ id: 1 }] };
    },
  } as ProductionOrderApi;
  const { overview } = new ProductionHubStore(api, { fetch() {} } as unknown as ConsignSummaries);

  fails.orders = true;
  await overview.reload();
  expect(overview.value).toMatchObject({ counts: { ORDERED: 7 }, recent: [], failure: '加载失败' });
  fails.orders = false;
  await overview.reload();
  const shown = { counts: { ORDERED: 7 }, recent: [{ id: 1 }], failure: '' };
  expect(overview.value).toMatchObject(shown);
  for (const part of ['counts', 'orders'] as const) {
    fails[part] = true;
    await overview.refresh();
    expect(overview.value).toMatchObject(shown);
  }
});
