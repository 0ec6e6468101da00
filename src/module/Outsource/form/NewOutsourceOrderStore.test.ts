import { container } from '@/app/storeContainer';
import { NewOutsourceOrderStore } from './NewOutsourceOrderStore';

test('a material added by hand can be emptied', () => {
  const store = container.resolve(NewOutsourceOrderStore);
  store.addMaterials([{ materialId: 1, materialSkuId: 11, materialType: 'FABRIC' }]);
  store.setQuantity(store.materials[0], undefined);
  expect(store.materials[0].quantity).toBe(0);
});
