import AsyncStorage from '@react-native-async-storage/async-storage';
import { storage } from '@/platform/storage';
import { DeviceTokenStore } from './DeviceTokenStore';

beforeEach(() => AsyncStorage.clear());

test('keeps one token for each unit, whether its id is a number or a text', async () => {
  const before = new DeviceTokenStore();
  await before.setToken(3, 'old');
  await before.setToken('3', 'three');
  await before.setToken(12, 'twelve');
  await before.setToken(7, 'seven');
  await before.clearToken('7');

  const store = new DeviceTokenStore();
  await store.hydrate();
  expect([3, '3', 12, 7, '', undefined].map(id => store.getToken(id))).toEqual([
    'three',
    'three',
    'twelve',
    undefined,
    undefined,
    undefined,
  ]);
});

test('keeps a token that was set while the stored ones were read', async () => {
  await storage.set('app.device.token.3', 'old');
  const store = new DeviceTokenStore();
  const reading = store.hydrate();
  store.setToken(3, 'new');
  await reading;
  expect(store.getToken(3)).toBe('new');
});

test('is ready without tokens when the device refuses to be read', async () => {
  jest.spyOn(storage, 'keys').mockRejectedValueOnce(new Error('disk'));
  const store = new DeviceTokenStore();
  await store.hydrate();
  expect(store.hydrated).toBe(true);
});
