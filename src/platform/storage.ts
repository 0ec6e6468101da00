import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { readMany } from './readMany';

const isSecret = (key: string) => key === 'app.user.session' || key.startsWith('app.device.token.');

// The protected store cannot list its keys. Each secret therefore leaves this mark under its key in the
// ordinary store; any other text found there is a secret from before they were protected.
const MARK = '*';

async function readSecret(key: string) {
  const entry = await AsyncStorage.getItem(key);
  if (!entry) return null;
  if (entry === MARK) return SecureStore.getItemAsync(key);
  await writeSecret(key, entry).catch(() => {});
  return entry;
}

async function writeSecret(key: string, value: string) {
  await SecureStore.setItemAsync(key, value);
  await AsyncStorage.setItem(key, MARK);
}

async function removeSecret(key: string) {
  await SecureStore.deleteItemAsync(key);
  await AsyncStorage.removeItem(key);
}

/** Texts kept on the device by key. Every call rejects when the device refuses, except `getMany`. */
export const storage = {
  get: (key: string): Promise<string | null> => (isSecret(key) ? readSecret(key) : AsyncStorage.getItem(key)),
  set: (key: string, value: string): Promise<void> =>
    isSecret(key) ? writeSecret(key, value) : AsyncStorage.setItem(key, value),
  remove: (key: string): Promise<void> => (isSecret(key) ? removeSecret(key) : AsyncStorage.removeItem(key)),
  keys: async (): Promise<string[]> => [...(await AsyncStorage.getAllKeys())],
  /** A key that cannot be read counts as missing. */
  getMany: <Key extends string>(keys: Key[]) => readMany(storage.get, keys),
};
