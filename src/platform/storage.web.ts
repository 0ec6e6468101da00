import { readMany } from './readMany';

/** The browser's own storage. It can refuse as well, for example in private windows. */
export const storage = {
  get: async (key: string) => localStorage.getItem(key),
  set: async (key: string, value: string) => localStorage.setItem(key, value),
  remove: async (key: string) => localStorage.removeItem(key),
  keys: async () => Object.keys(localStorage),
  getMany: <Key extends string>(keys: Key[]) => readMany(storage.get, keys),
};
