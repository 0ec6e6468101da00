/*
 * Checks code lists from the HTTP reply to the word on a screen. Lists are kept by name within a
 * session, so the tests use different names to start without words, and hooks and direct calls to
 * enumWords work on the same list. What is counted or compared is when the server is asked again:
 * after a failure or in another session.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { container } from '@/app/storeContainer';
import { UserStore } from '@/app/UserStore';
import { httpClient } from '@/services/http';
import { enumWords, useEnumOptions, useEnumWord } from './useEnumOptions';

const units = [{ value: '1', label: '米' }];

// The second row succeeds by its code but brings an object instead of an array, which has to count
// as a failure too.
test.each<[string, string, () => Promise<{ code: number; data: object }>]>([
  ['a failure', 'FabricUnit', () => Promise.reject(new Error('no network'))],
  ['an answer without sense', 'AccessoryUnit', async () => ({ code: 0, data: { rows: units } })],
])('asks once for a name, and again after %s', async (_, name, answer) => {
  // The reset drops calls and answers left by the previous row, which the counts below would
  // otherwise include.
  const get = jest.spyOn(httpClient, 'get').mockReset().mockImplementationOnce(answer);
  const failed = await renderHook(() => useEnumOptions(name));
  await waitFor(() => expect(get).toHaveBeenCalledTimes(1));
  expect(failed.result.current).toEqual([]);

  get.mockResolvedValue({ code: 0, data: units });
  // The first screen is checked again: it follows the shared list, so it gets the options that a
  // later screen loads.
  const screens = [
    failed,
    await renderHook(() => useEnumOptions(name)),
    await renderHook(() => useEnumOptions(name)),
  ];
  for (const { result } of screens) await waitFor(() => expect(result.current).toEqual(units));
  expect(get).toHaveBeenCalledTimes(2);
});

test('a value reads as the app calls it until the server has told its word', async () => {
  const get = jest.spyOn(httpClient, 'get').mockRejectedValueOnce(new Error('no network'));
  const { result } = await renderHook(() => useEnumWord('PlanStatus'));
  // With no options loaded, the app's own word is used, and without one the value itself as text.
  expect([result.current(1, '待处理'), result.current(3)]).toEqual(['待处理', '3']);

  get.mockResolvedValue({ code: 0, data: [{ value: '1', label: '待盘点' }] });
  // The sheet that offers the words asks for them, too.
  await waitFor(() => enumWords('PlanStatus').load());
  // The number 1 finds the option '1' because values are compared as strings.
  await waitFor(() => expect(result.current(1, '待处理')).toBe('待盘点'));
  // The server's list has no 9, so the app's word remains even after loading.
  expect(result.current(9, '未知')).toBe('未知');
});

test('whoever signs in to another company sees its words', async () => {
  const user = container.resolve(UserStore);
  const wordOf = async (label: string, sessionId: string) => {
    jest.spyOn(httpClient, 'get').mockResolvedValue({ code: 0, data: [{ value: '1', label }] });
    // The session is set before enumWords is called, since the call picks the list of the session.
    user.sessionId = sessionId;
    await enumWords('StyleStage').load();
    return enumWords('StyleStage').wordFor(1);
  };
  expect(await wordOf('打样', 'a')).toBe('打样');
  // The new answer is not fetched: session 'a' still holds its loaded list. Session 'b' starts
  // with an empty one.
  expect(await wordOf('头样', 'a')).toBe('打样');
  expect(await wordOf('头样', 'b')).toBe('头样');
});
