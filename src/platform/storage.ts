import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { readMany } from './readMany';
import { withoutWords } from './withoutWords';

const isSecret = (key: string) => key === 'app.user.session' || key.startsWith('app.device.token.');

// The protected store cannot list its keys. Each secret therefore leaves this mark under its key in the
// ordinary store. Any other text found there is a secret from before they were protected, or the mark of
// one that is not protected as it is now.
const MARK = '**';
const OLD_MARK = '*';

/** A locked phone can read them once it has been unlocked, and no backup takes them to another one. */
const protection = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

async function readSecret(key: string) {
  const entry = await AsyncStorage.getItem(key);
  if (!entry) return null;
  const isProtected = entry === MARK || entry === OLD_MARK;
  const secret = isProtected ? await SecureStore.getItemAsync(key) : entry;
  if (entry !== MARK && secret) await writeSecret(key, secret).catch(() => {});
  return secret;
}

async function writeSecret(key: string, value: string) {
  await SecureStore.setItemAsync(key, value, protection);
  await AsyncStorage.setItem(key, MARK);
}

/** Either of the two makes the secret unreadable, so each is tried whatever becomes of the other. */
async function removeSecret(key: string) {
  await Promise.all([SecureStore.deleteItemAsync(key), AsyncStorage.removeItem(key)]);
}

/** Texts kept on the device by key. Every call rejects when the device refuses, except `getMany`. */
export const storage = {
  get: (key: string): Promise<string | null> =>
    withoutWords(isSecret(key) ? readSecret(key) : AsyncStorage.getItem(key)),
  set: (key: string, value: string): Promise<void> =>
    withoutWords(isSecret(key) ? writeSecret(key, value) : AsyncStorage.setItem(key, value)),
  remove: (key: string): Promise<void> =>
    withoutWords(isSecret(key) ? removeSecret(key) : AsyncStorage.removeItem(key)),
  keys: async (): Promise<string[]> => [...(await AsyncStorage.getAllKeys())],
  /** A key that cannot be read counts as missing. */
  getMany: <Key extends string>(keys: Key[]) => readMany(storage.get, keys),
};
