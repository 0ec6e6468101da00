import { storage } from '@/platform/storage';

/** An on/off choice kept on the device; the given default when there is none or it cannot be read. */
export async function readBooleanPreference(key: string, defaultValue: boolean): Promise<boolean> {
  const stored = await storage.get(key).catch(() => null);
  return stored === null ? defaultValue : stored === '1' || stored === 'true';
}

/** A device that refuses to store only means that the choice is forgotten. */
export const writeBooleanPreference = (key: string, flag: boolean): Promise<void> =>
  storage.set(key, flag ? '1' : '0').catch(() => {});
