import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { storage } from './storage';

beforeEach(() => AsyncStorage.clear());

test('keeps secrets out of the ordinary store, and still lists them', async () => {
  await storage.set('app.device.token.12', 'token');
  await storage.set('app.user.code', 'adev');

  expect(await AsyncStorage.getItem('app.device.token.12')).toBe('**');
  expect((await storage.keys()).sort()).toEqual(['app.device.token.12', 'app.user.code']);
  expect(await storage.getMany(['app.device.token.12', 'app.user.code', 'app.locale'])).toEqual({
    'app.device.token.12': 'token',
    'app.user.code': 'adev',
    'app.locale': null,
  });

  await storage.remove('app.device.token.12');
  expect(await storage.get('app.device.token.12')).toBeNull();
  expect(await storage.keys()).toEqual(['app.user.code']);
});

test('takes over a secret that lies in the ordinary store, also when that fails at first', async () => {
  await AsyncStorage.setItem('app.user.session', 'session');
  jest.spyOn(SecureStore, 'setItemAsync').mockRejectedValueOnce(new Error('locked'));
  expect(await storage.get('app.user.session')).toBe('session');
  expect(await AsyncStorage.getItem('app.user.session')).toBe('session');

  expect(await storage.get('app.user.session')).toBe('session');
  expect(await AsyncStorage.getItem('app.user.session')).toBe('**');
  expect(await storage.get('app.user.session')).toBe('session');
});

test('one key that cannot be read does not hide the others', async () => {
  await storage.set('app.user.session', 'session');
  await storage.set('app.user.code', 'adev');
  jest.spyOn(SecureStore, 'getItemAsync').mockRejectedValueOnce(new Error('locked'));
  expect(await storage.getMany(['app.user.session', 'app.user.code'])).toEqual({
    'app.user.session': null,
    'app.user.code': 'adev',
  });
});

test('protects a secret anew that a locked phone could not read', async () => {
  await SecureStore.setItemAsync('app.user.session', 'session');
  await AsyncStorage.setItem('app.user.session', '*');
  const write = jest.spyOn(SecureStore, 'setItemAsync').mockClear();
  expect([await storage.get('app.user.session'), await storage.get('app.user.session')]).toEqual([
    'session',
    'session',
  ]);
  const protection = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };
  expect(write.mock.calls).toEqual([['app.user.session', 'session', protection]]);
});

test('a secret that is removed from one of its places only is gone', async () => {
  await storage.set('app.user.session', 'session');
  jest.spyOn(SecureStore, 'deleteItemAsync').mockRejectedValueOnce(new Error('locked'));
  await expect(storage.remove('app.user.session')).rejects.toThrow();
  expect(await storage.get('app.user.session')).toBeNull();
});

test('a refusal comes without words, so that the app finds its own', async () => {
  const cause = new Error('SQLITE_FULL: database or disk is full (code 13)');
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(cause);
  await expect(storage.set('app.locale', 'en')).rejects.toMatchObject({ message: '', cause });
});
