import { container, Opened } from '@/app/storeContainer';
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
  const opened = { useValue: new Opened({ productionOrderId: 1, processId: 2 }) };
  const store = container.createChildContainer().register(Opened, opened).resolve(OutsourceReceiveStore);
  await store.oneStep.editor.record.reload();
  expect(store.way).toBe(way);
});
