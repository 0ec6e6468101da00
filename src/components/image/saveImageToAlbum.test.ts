import { fetch } from 'expo/fetch';
import { addToAlbum, mayAddToAlbum } from '@/platform/album';
import { saveImageToAlbum } from './saveImageToAlbum';

jest.mock('expo/fetch', () => ({ fetch: jest.fn() }));
jest.mock('@/platform/album', () => ({ addToAlbum: jest.fn(), mayAddToAlbum: jest.fn() }));

const answer = (status: number) =>
  jest
    .mocked(fetch)
    .mockResolvedValue(new Response('picture', { status }) as Awaited<ReturnType<typeof fetch>>);

beforeEach(() => {
  answer(200);
  jest.mocked(mayAddToAlbum).mockResolvedValue(true);
  jest.mocked(addToAlbum).mockReset();
});

test.each([
  ['https://doc/file/7/org.PNG?v=1.2', /^save-\d+\.png$/],
  ['https://doc/file/7', /^save-\d+\.jpg$/],
])('saves %s as %s', async (url, name) => {
  expect(await saveImageToAlbum(url)).toEqual({ ok: true });
  expect(addToAlbum).toHaveBeenCalledWith(expect.any(Uint8Array), expect.stringMatching(name));
});

test.each([
  ['no address', '', () => {}, { reason: 'SAVE_FAILED', message: 'empty url' }],
  ['a lost picture', 'a', () => answer(404), { reason: 'DOWNLOAD_FAILED', message: 'download HTTP 404' }],
  [
    'a refusal',
    'a',
    () => jest.mocked(mayAddToAlbum).mockResolvedValue(false),
    { reason: 'PERMISSION_DENIED' },
  ],
  [
    'a full phone',
    'a',
    () => jest.mocked(addToAlbum).mockRejectedValue(new Error('No space left')),
    { reason: 'SAVE_FAILED', message: 'No space left' },
  ],
])('tells of %s', async (_, url, happens, result) => {
  happens();
  expect(await saveImageToAlbum(url)).toEqual({ ok: false, ...result });
});
