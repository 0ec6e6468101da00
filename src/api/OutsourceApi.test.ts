import { container } from '@/app/storeContainer';
import { fakeServer } from '@/services/fakeServer';
import { OutsourceApi } from './OutsourceApi';

test('an order whose own reply leaves out its id is known by the one that it was asked for with', async () => {
  fakeServer({ code: 0, data: { orderCode: 'WX0001' } });
  const order = await container.resolve(OutsourceApi).getOutsourceOrderDetail(7);
  expect(order).toEqual({ id: 7, orderCode: 'WX0001' });
});
