import { createDecipheriv } from 'node:crypto';
import axios from 'axios';
import { allFilesInfo, LogTypeEnum, log, setExtraInfo, setup, uploadLogFile } from './logModule';

const mockFiles = new Map<string, string>();
jest.mock('expo-file-system', () => ({
  Paths: {},
  Directory: class {
    exists = true;
    create() {}
    list = () => [...mockFiles.keys()].map(name => ({ name }));
  },
  File: class {
    name: string;
    constructor(_folder: unknown, name: string) {
      this.name = name;
    }
    writeSync = (text: string) => mockFiles.set(this.name, (mockFiles.get(this.name) ?? '') + text);
    text = async () => mockFiles.get(this.name);
    delete = () => mockFiles.delete(this.name);
  },
}));
jest.mock('expo-crypto', () => ({ getRandomBytes: jest.requireActual('node:crypto').randomBytes }));

const settings = {
  url: 'http://localhost/logs',
  aesKey: '0123456789abcdef',
  aesIV: 'fedcba9876543210',
  product: 'qrlKIVApp',
};

function decrypt(content: string) {
  return content
    .trim()
    .split('\n')
    .map(line => {
      const cipher = createDecipheriv('aes-128-cbc', settings.aesKey, settings.aesIV);
      return Buffer.concat([cipher.update(line, 'base64'), cipher.final()])
        .subarray(16)
        .toString();
    })
    .join('\n');
}

beforeEach(() => {
  mockFiles.clear();
  jest.useFakeTimers({ now: new Date(2026, 4, 6, 23, 59, 58) });
});

test('keeps nothing without its settings', async () => {
  setup({ ...settings, aesKey: '' });
  log(LogTypeEnum.CrashLog, 'lost');
  await jest.runAllTimersAsync();
  expect(await allFilesInfo()).toEqual([]);
});

test('writes encrypted days, uploads one of them, and forgets the oldest', async () => {
  for (let day = 10; day < 30; day++) mockFiles.set(`2026-04-${day}`, 'old');
  setup(settings);
  setExtraInfo({ userId: '138', groupdId: 'U2' });
  log(LogTypeEnum.CodeLog, '登录');
  log(LogTypeEnum.NetworkLog, '[REQ]');
  await jest.advanceTimersByTimeAsync(1000);
  log(LogTypeEnum.CrashLog, '[CRASH]');
  await jest.advanceTimersByTimeAsync(2000);
  log(LogTypeEnum.CodeLog, 'next day');

  const post = jest.spyOn(axios, 'post').mockResolvedValue({ data: { code: 0 } });
  await uploadLogFile('2026-05-06');
  const [url, { content, ...rest }] = post.mock.calls[0] as [string, { content: string }];
  expect([url, rest]).toEqual([
    settings.url,
    { product: 'qrlKIVApp', userId: '138', groupdId: 'U2', day: '2026-05-06', type: 0 },
  ]);
  expect(content).not.toContain('REQ');
  expect(decrypt(content)).toBe(
    '2026-05-06 23:59:58.000 CodeLog 登录\n' +
      '2026-05-06 23:59:58.000 NetworkLog [REQ]\n' +
      '2026-05-06 23:59:59.000 CrashLog [CRASH]',
  );
  const days = await allFilesInfo();
  expect(days.slice(0, 3)).toEqual(['2026-05-07', '2026-05-06', '2026-04-29']);
  expect(days).toHaveLength(14);
});

test.each<[string, () => Promise<unknown>, string]>([
  ['the server refuses', async () => ({ data: { code: 1, msg: '空间不足' } }), '空间不足'],
  ['something else answers', async () => ({ data: '<html>' }), ''],
  ['nobody answers', () => Promise.reject(new Error('Network Error')), ''],
])('fails when %s', async (_, answer, message) => {
  setup(settings);
  jest.spyOn(axios, 'post').mockImplementation(answer);
  await expect(uploadLogFile('2026-05-06')).rejects.toThrow(new Error(message));
});
