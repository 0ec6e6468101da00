import { resizeImage } from '@/platform/resizeImage';
import { sendFile } from '@/platform/sendFile';
import { uploadFile, uploadImage } from './uploadFile';

jest.mock('@/platform/sendFile', () => ({ sendFile: jest.fn() }));
jest.mock('@/platform/resizeImage', () => ({ resizeImage: jest.fn() }));

const send = jest.mocked(sendFile);
const shrink = jest.mocked(resizeImage);
const reply = (status: number, body = '{"id":5}') => ({ status, body });
const sentTo = () => send.mock.calls.map(([{ url }]) => url);

beforeEach(() => {
  send.mockReset();
  shrink.mockReset();
});

test('tries each address once, and the last failure counts', async () => {
  send
    .mockResolvedValueOnce(reply(500))
    .mockRejectedValueOnce(new Error('gone'))
    .mockResolvedValueOnce(reply(201));
  await expect(uploadFile(['a', 'b', 'c'], '/x/1.jpg')).rejects.toThrow('上传文件失败，状态码[201]');
  expect(sentTo()).toEqual(['a', 'b', 'c']);
});

test.each([
  [[], '/x/1.jpg', '请设置url地址'],
  ['', '/x/1.jpg', '请设置url地址'],
  ['a', '', '请设置文件路径'],
])('nothing to send or nowhere to: %j %j', async (address, path, message) => {
  await expect(uploadFile(address, path)).rejects.toThrow(message);
  expect(send).not.toHaveBeenCalled();
});

test('an image goes as a form, twice at most, and comes back as asked', async () => {
  send.mockResolvedValueOnce(reply(200, '<html>')).mockResolvedValueOnce(reply(200));
  expect(await uploadImage('http://doc/up.do?crm=%E7%A6%BE&name=禾', 'file:///x/1.jpg')).toEqual({ id: 5 });
  expect(send).toHaveBeenCalledTimes(2);
  expect(send.mock.calls[0][0]).toMatchObject({
    url: 'http://doc/up.do?crm=%E7%A6%BE&name=%E7%A6%BE',
    name: '1.jpg',
    headers: {},
    form: {},
  });
  send.mockResolvedValueOnce(reply(200));
  expect(await uploadImage('a', '/x/1.jpg', { dataType: 'text' })).toBe('{"id":5}');
});

test('a large photo shrinks until it fits, three times at most', async () => {
  const limit = 2 * 1024 * 1024;
  send.mockResolvedValue(reply(200));
  shrink
    .mockResolvedValueOnce({ path: '/2', size: limit + 1 })
    .mockResolvedValueOnce({ path: '/3', size: limit });
  await uploadImage('a', '/1', {}, true);
  expect(shrink.mock.calls.map(([path]) => path)).toEqual(['/1', '/2']);
  expect(send.mock.calls[0][0].path).toBe('/3');
  shrink.mockReset().mockResolvedValue({ path: '/9', size: limit + 1 });
  await uploadImage('a', '/1', {}, true);
  expect(shrink).toHaveBeenCalledTimes(3);
});

test('a transfer that takes too long ends', async () => {
  send.mockImplementation(
    ({ signal }) =>
      new Promise((_, reject) => signal.addEventListener('abort', () => reject(new Error('canceled')))),
  );
  await expect(uploadFile('a', '/1', { timeout: 20 })).rejects.toThrow('网络不给力，请重试');
});
