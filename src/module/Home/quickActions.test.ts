/*
 * Stores raw texts under the key that the reader uses and checks which actions come back, by key
 * and in order.
 */
import { storage } from '@/platform/storage';
import { readQuickActions } from './quickActions';

const defaults = ['createPO', 'inventory', 'productionOrderList', 'statistics'];

test.each([
  ['["workbench","from a later version","createPO"]', ['workbench', 'createPO']],
  ['["from a later version"]', defaults],
  ['[1,null]', defaults],
  ['[]', defaults],
  ['{"0":"createPO"}', defaults],
  ['null', defaults],
  ['["createPO', defaults],
  ['', defaults],
])('reads the choice %s', async (stored, keys) => {
  // Must match `STORAGE_KEY`, or the first row would not find its text.
  await storage.set('home.quickActionKeys.v1', stored);
  expect((await readQuickActions()).map(({ key }) => key)).toEqual(keys);
});

test('offers the usual actions when the device refuses to be read', async () => {
  // Rejects a single read, so the spy does not make later ones fail.
  jest.spyOn(storage, 'get').mockRejectedValueOnce(new Error('disk'));
  expect((await readQuickActions()).map(({ key }) => key)).toEqual(defaults);
});
