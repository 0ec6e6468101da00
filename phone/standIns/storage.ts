import { standIn } from './standIn.ts';

type Done<T = void> = (error: null, result?: T) => void;

/** The app's storage, filled with what it has kept before. */
export function storage(kept: Record<string, string>) {
  const values = new Map(Object.entries(kept));
  return standIn('PlatformLocalStorage', {
    getAllKeys: (done: Done<string[]>) => done(null, [...values.keys()]),
    multiGet: (keys: string[], done: Done<[string, string | null][]>) =>
      done(
        null,
        keys.map(key => [key, values.get(key) ?? null]),
      ),
    multiSet: (pairs: [string, string][], done: Done) => {
      for (const [key, value] of pairs) values.set(key, value);
      done(null);
    },
    multiRemove: (keys: string[], done: Done) => {
      for (const key of keys) values.delete(key);
      done(null);
    },
  });
}
