import { container } from '@/app/storeContainer';
import { fakeServer } from '@/services/fakeServer';
import { InventoryAlertListScreenStore } from './InventoryAlertListScreenStore';

test('shows every material of the one reply, also those of one number and those without any', async () => {
  const rows = Array.from({ length: 30 }, (_, at) => ({
    materialType: 1 + (at % 2),
    materialSkuId: at < 4 ? undefined : Math.floor(at / 2),
  }));
  const sent = fakeServer({ code: 0, data: { rows } });
  const { list } = container.createChildContainer().resolve(InventoryAlertListScreenStore);
  await list.reload();
  await list.loadMore();
  expect(list.rows).toEqual(rows);
  expect(sent).toHaveLength(1);
});
