import { container } from '@/app/storeContainer';
import { fakeServer } from '@/services/fakeServer';
import { OutsourceReceiveStore } from './OutsourceReceiveStore';

test.each<[way: string | undefined, orders: object | undefined]>([
  [
    'order',
    {
      rows: [
        { id: 1, status: 'COMPLETED' },
        { id: 2, status: 'OUTSOURCED' },
      ],
    },
  ],
  ['none', { rows: [{ id: 1, status: 'COMPLETED' }] }],
  ['oneStep', { rows: [{ id: 1, status: 'CANCELLED' }] }],
  ['oneStep', { rows: [] }],
  [undefined, undefined],
])('goods come in by way of "%s" where the server answers %j', async (way, data) => {
  fakeServer({ code: 0, data });
  const store = container.resolve(OutsourceReceiveStore);
  store.start({ productionOrderId: 1, processId: 2 });
  await store.orders.reload();
  expect(store.way).toBe(way);
});
