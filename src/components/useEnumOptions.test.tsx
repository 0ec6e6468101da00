/*
 * Checks that screens share one request for a name, and that a failed request is not kept for the
 * next screen.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { httpClient } from '@/services/http';
import { useEnumOptions } from './useEnumOptions';

const units = [{ value: 1, label: '米' }];

test('asks once for a name, and again after a failure', async () => {
  const get = jest.spyOn(httpClient, 'get').mockRejectedValueOnce(new Error('no network'));
  const failed = await renderHook(() => useEnumOptions('FabricUnit'));
  await waitFor(() => expect(get).toHaveBeenCalledTimes(1));
  expect(failed.result.current).toEqual([]);

  get.mockResolvedValue({ code: 0, data: units });
  const screens = [
    await renderHook(() => useEnumOptions('FabricUnit')),
    await renderHook(() => useEnumOptions('FabricUnit')),
  ];
  for (const { result } of screens) await waitFor(() => expect(result.current).toEqual(units));
  // Two calls for three screens: the first was rejected and forgotten, the second served both
  // later screens.
  expect(get.mock.calls).toEqual([['/api/v1/enums/FabricUnit'], ['/api/v1/enums/FabricUnit']]);
});
