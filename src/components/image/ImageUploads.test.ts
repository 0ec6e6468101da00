import { buildUploadUrl } from '@/api/DocApi';
import { i18n } from '@/app/i18n/i18n';
import { container } from '@/app/storeContainer';
import { UserStore } from '@/app/UserStore';
import { alert } from '@/platform/alert';
import { resizeImage } from '@/platform/resizeImage';
import { httpClient } from '@/services/http';
import { uploadImage } from '@/services/uploadFile';
import { docOwnerOf } from './docOwner';
import { ImageUploads } from './ImageUploads';
import { idsOfDone, isUploading } from './uploadItems';

jest.mock('@/services/uploadFile', () => ({ uploadImage: jest.fn() }));
jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));
jest.mock('@/platform/resizeImage', () => ({ resizeImage: jest.fn(), isUnreadable: jest.fn() }));

const limits = { maxWidth: 1080, maxHeight: 1920, quality: 0.8 };
/** Uploads under way, by file; each is ended by hand. */
const underWay = new Map<
  string,
  { succeed: (id: number) => void; refuse: (msg: string) => void; fail: (message: string) => void }
>();
const tick = () => jest.advanceTimersByTimeAsync(0);
const newUploads = (value = '') => new ImageUploads({ value }, {}, limits);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  i18n.locale = 'zh-Hans-CN';
  underWay.clear();
  container.resolve(UserStore).user = { uniCode: 'c1', unitId: 7 };
  jest.spyOn(httpClient, 'get').mockResolvedValue({ code: 0, data: { serverUrl: 'https://doc/doc/' } });
  jest.mocked(resizeImage).mockImplementation(async path => ({ path, size: 1 }));
  jest.mocked(uploadImage).mockImplementation(
    (_, path) =>
      new Promise<never>((resolve, reject) => {
        underWay.set(path, {
          succeed: id => resolve(JSON.stringify({ code: '0', data: { id, h240: `${id}.png` } }) as never),
          refuse: msg => resolve(JSON.stringify({ code: -1, msg }) as never),
          fail: message => reject(new Error(message)),
        });
      }),
  );
});
afterEach(() => jest.useRealTimers());

test('sends three at a time and lists what is done in the order of the grid', async () => {
  const uploads = newUploads('1');
  uploads.add(['a', 'b', 'c', 'd', 'e']);
  await tick();
  expect([...underWay.keys()]).toEqual(['a', 'b', 'c']);
  underWay.get('b')?.succeed(12);
  await tick();
  expect([...underWay.keys()]).toEqual(['a', 'b', 'c', 'd']);
  underWay.get('a')?.succeed(11);
  await tick();
  expect(idsOfDone(uploads.items)).toBe('1,11,12');
  expect(uploads.items.map(item => item.status)).toEqual([
    'done',
    'done',
    'done',
    'uploading',
    'uploading',
    'uploading',
  ]);
  expect(uploads.items[1]).toMatchObject({ thumbUrl: '11.png', originUrl: '11.png' });
});

test('a photo counts as on its way from the moment it is picked, and goes out made smaller', async () => {
  jest
    .mocked(resizeImage)
    .mockImplementation(
      path => new Promise(done => setTimeout(() => done({ path: `small ${path}`, size: 1 }), 2000)),
    );
  const uploads = newUploads();
  uploads.add(['a', 'b', 'c', 'd']);
  expect(isUploading(uploads.items)).toBe(true);
  await tick();
  expect(resizeImage).toHaveBeenCalledTimes(3);
  await jest.advanceTimersByTimeAsync(2000);
  expect([...underWay.keys()]).toEqual(['small a', 'small b', 'small c']);
});

test('follows its owner, who knows nothing of pictures under way', async () => {
  const uploads = newUploads('1,2');
  const { items } = uploads;
  uploads.follow({ value: ' 1, 2,' });
  expect(uploads.items).toBe(items);
  uploads.add(['a']);
  // The record that the captions belong to may have other pictures beside these.
  const img = [{ h360: ['9.png'] }, null, { h360: ['3.png'] }];
  uploads.follow({ value: [2, 3], captionIds: '9,2,3', fieldName: 'img', zvDocCaptions: { img } });
  expect(uploads.items.map(item => item.docId ?? item.localUri)).toEqual(['2', '3', 'a']);
  expect(uploads.items[0]).toBe(items[1]);
  expect(uploads.items[1].thumbUrl).toBe('3.png');
});

test('tells several failures at once, and never an address', async () => {
  const uploads = newUploads();
  uploads.add(['a', 'b', 'c']);
  await tick();
  for (const file of ['a', 'b'])
    underWay.get(file)?.fail('no way to https://doc/doc/v3/upload.do?bizCrmSn=c1');
  underWay.get('c')?.succeed(5);
  await tick();
  uploads.add(['d']);
  await tick();
  underWay.get('d')?.refuse('图片已损坏');
  jest.mocked(resizeImage).mockRejectedValueOnce(new Error('Writing image data to the file has failed'));
  uploads.add(['e']);
  await jest.advanceTimersByTimeAsync(300);
  expect(uploads.items.map(item => item.status)).toEqual(['error', 'error', 'done', 'error', 'error']);
  const [[title, text]] = jest.mocked(alert).mock.calls;
  expect(title).toBe('图片上传失败，请重试');
  expect(text).toBe('1. 网络连接错误，图片没有送到\n2. 图片已损坏\n3. 图片上传失败，请重试');
  expect(httpClient.get).toHaveBeenCalledTimes(3);
});

test('sends nothing for a user without a company', async () => {
  container.resolve(UserStore).user = { userName: 'amy' };
  const uploads = newUploads();
  uploads.add(['a']);
  await tick();
  expect(uploads.items[0]).toMatchObject({
    status: 'error',
    errorMsg: expect.stringContaining('user 字段=[userName]'),
  });
  expect(uploadImage).not.toHaveBeenCalled();
});

test.each([
  ['https://doc/doc/ ', 'https://doc/doc/v3/upload.do?a=1&b=x%20y'],
  ['https://files', 'https://files/doc/v3/upload.do?a=1&b=x%20y'],
])('uploads to the server at "%s"', (server, url) =>
  expect(buildUploadUrl(server, { a: 1, b: 'x y' })).toBe(url),
);

test('finds the company and the unit of a user', () => {
  expect(docOwnerOf({ uniCode: ' ', tenantCode: ' t1 ', epid: 0, unitId: '' })).toEqual({
    bizCrmSn: 't1',
    bizUnitId: 0,
  });
});
