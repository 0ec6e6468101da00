import { when } from 'mobx';
import type { ProductionOrderApi } from '@/api/ProductionOrderApi';
import { Opened } from '@/app/storeContainer';
import { ProductionOrderCreateScreenStore } from './ProductionOrderCreateScreenStore';

test('what was asked for one style does not lead on to the quantities of another', async () => {
  const axes = { colors: [{ sid: 1, name: '红' }], sizes: [{ sid: 2, name: 'M' }] };
  const getStyleColorSizes = jest.fn().mockRejectedValueOnce(new Error()).mockResolvedValue(axes);
  const api = { getStyleColorSizes } as unknown as ProductionOrderApi;
  const store = new ProductionOrderCreateScreenStore(api, new Opened({}));
  store.pickStyle({ id: 1, code: 'K101', name: '' });
  const close = store.colorSizes.open(1);
  await when(() => !!store.colorSizes.loading.error);

  const goesOn = store.goOn();
  store.pickStyle({ id: 2, code: 'K102', name: '' });
  close();
  store.colorSizes.open(2);
  await Promise.all([goesOn, when(() => !!store.colorSizes.value)]);
  expect(store.step).toBe(1);
  await store.goOn();
  expect(store.step).toBe(2);
});
