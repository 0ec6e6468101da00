/*
 * Checks how on/off choices are read back from storage, and that a storage that rejects does not
 * make the caller fail.
 */
import { storage } from '@/platform/storage';
import { readBooleanPreference, writeBooleanPreference } from './preferences';

// The default is true throughout, so the false for 'yes' shows that an unknown stored text counts
// as off, while a missing key takes the default.
test('keeps a choice, and falls back on the default', async () => {
  await writeBooleanPreference('a', true);
  await storage.set('b', 'true');
  await storage.set('c', 'yes');
  const read = ['a', 'b', 'c', 'none'].map(key => readBooleanPreference(key, true));
  expect(await Promise.all(read)).toEqual([true, true, false, true]);
});

test('a device that refuses costs the choice, not the screen', async () => {
  jest.spyOn(storage, 'get').mockRejectedValue(new Error('refused'));
  jest.spyOn(storage, 'set').mockRejectedValue(new Error('refused'));
  await expect(writeBooleanPreference('a', true)).resolves.toBeUndefined();
  await expect(readBooleanPreference('a', false)).resolves.toBe(false);
});
