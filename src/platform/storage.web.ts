import { readMany } from './readMany';
import { withoutWords } from './withoutWords';

/** The browser's own storage. It can refuse as well, for example in private windows. */
export const storage = {
  get: (key: string) => withoutWords((async () => localStorage.getItem(key))()),
  set: (key: string, value: string) => withoutWords((async () => localStorage.setItem(key, value))()),
  remove: (key: string) => withoutWords((async () => localStorage.removeItem(key))()),
  keys: async () => Object.keys(localStorage),
  getMany: <Key extends string>(keys: Key[]) => readMany(storage.get, keys),
};
