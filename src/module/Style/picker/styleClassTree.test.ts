/*
 * Opens the tree under different session ids with a mocked HTTP client, to see when it is fetched
 * again and when the kept value serves.
 */
import { container } from '@/app/storeContainer';
import { UserStore } from '@/app/UserStore';
import { httpClient } from '@/services/http';
import { styleClassTree } from './styleClassTree';

/**
 * A timer runs after the promises already waiting, so the mocked answer has arrived by then.
 */
const settled = () => new Promise(done => setTimeout(done));

test('the classes are asked for once in a session, and anew after a failure or for another company', async () => {
  const get = jest.spyOn(httpClient, 'get').mockRejectedValueOnce(new Error('超时'));
  const open = async (sessionId: string) => {
    container.resolve(UserStore).sessionId = sessionId;
    const tree = styleClassTree();
    const close = tree.open();
    await settled();
    close();
    return tree.value;
  };
  expect(await open('a')).toBeUndefined();
  get.mockResolvedValue({ code: 0, data: [{ id: 1, name: '一厂' }] });
  await open('a');
  expect(await open('a')).toEqual([{ id: 1, name: '一厂' }]);
  // Three openings made two requests: the failed one and its repeat.
  expect(get).toHaveBeenCalledTimes(2);
  get.mockResolvedValue({ code: 0, data: [{ id: 2, name: '二厂' }] });
  expect(await open('b')).toEqual([{ id: 2, name: '二厂' }]);
});
