import type { LogKeys } from './cipher';

/** A record for each piece, under the day, the time and a number that keeps two windows apart. */
const storeName = 'pieces';
const piecesOf = (day: string) => IDBKeyRange.bound([day], [day, []]);

function settled<T>(request: IDBRequest<T>) {
  return new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

async function inStore<T>(mode: IDBTransactionMode, run: (store: IDBObjectStore) => IDBRequest<T>) {
  const opening = indexedDB.open('kiv-logs', 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore(storeName);
  const database = await settled(opening);
  try {
    return await settled(run(database.transaction(storeName, mode).objectStore(storeName)));
  } finally {
    database.close();
  }
}

export const dayFiles = {
  async append(day: string, text: string, keys: LogKeys) {
    const { encryptLog } = await import('./cipher');
    const piece = `${encryptLog(text, keys)}\n`;
    await inStore('readwrite', store => store.add(piece, [day, Date.now(), Math.random()]));
  },
  read: async (day: string) => (await inStore('readonly', store => store.getAll(piecesOf(day)))).join(''),
  async list() {
    const keys = (await inStore('readonly', store => store.getAllKeys())) as [string][];
    return [...new Set(keys.map(([day]) => day))];
  },
  remove: (day: string) => inStore('readwrite', store => store.delete(piecesOf(day))),
};
