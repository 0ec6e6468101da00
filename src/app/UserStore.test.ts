import AsyncStorage from '@react-native-async-storage/async-storage';
import { setCrashReporterUser } from '@/platform/crashReporter';
import { setExtraInfo } from '@/platform/logModule';
import { storage } from '@/platform/storage';
import { httpClient } from '@/services/http';
import { appConfig } from './appConfig';
import { UserStore } from './UserStore';

jest.mock('@/platform/crashReporter');
jest.mock('@/platform/logModule');

Object.assign(appConfig, { serverUrl: 'http://a/zvkiv', userCenterUrl: 'http://a/zvkivuc' });
const li = { loginName: 'lina', userName: '李娜', mobile: '13800000002', uniCode: 'U2', extra: [1] };

async function restarted() {
  const store = new UserStore();
  await store.hydrate();
  return store;
}

const sessionHeader = () => httpClient.getRequestConfig().httpHeader?.['X-Session-Id'];

beforeEach(async () => {
  await AsyncStorage.clear();
  httpClient.setRequestConfig({ httpHeader: { Accept: '*/*' } });
});

test.each<[string, Record<string, string>, Partial<UserStore>]>([
  ['a new device', {}, { code: 'adev', serverUrl: appConfig.serverUrl, isLoggedIn: false }],
  [
    'empty texts',
    { 'app.user.code': '', 'app.user.serverUrl': '' },
    { code: 'adev', serverUrl: appConfig.serverUrl },
  ],
  [
    'a session',
    { 'app.user.session': 's1', 'app.user.user': JSON.stringify(li), 'app.user.serverUrl': 'http://b/zvkiv' },
    { isLoggedIn: true, sessionId: 's1', serverUrl: 'http://b/zvkiv', user: li },
  ],
  ['a session without a user', { 'app.user.session': 's1' }, { isLoggedIn: false, sessionId: undefined }],
  [
    'a session with an unreadable user',
    { 'app.user.session': 's1', 'app.user.user': '{"login' },
    { isLoggedIn: false, sessionId: undefined },
  ],
  [
    'a user without a session',
    { 'app.user.user': JSON.stringify(li) },
    { isLoggedIn: false, user: undefined },
  ],
])('restores %s', async (_, saved, restored) => {
  for (const [key, value] of Object.entries(saved)) await storage.set(key, value);
  const store = await restarted();
  expect(store).toMatchObject({ ...restored, hydrated: true });
  expect(httpClient.getBaseUrl()).toBe(store.serverUrl);
  // After a failed request the client turns to this list.
  expect(httpClient.getRequestConfig().serverList).toEqual([store.serverUrl]);
  expect(sessionHeader()).toBe(store.sessionId);
});

test.each([7, '7', ' ', 'x', 0, undefined])('knows who of the staff is signed in by the id %j', staffId => {
  const store = new UserStore();
  store.user = { ...li, staffId };
  expect(store.staff).toEqual(Number(staffId) ? { id: 7, name: '李娜' } : undefined);
});

test('keeps the session id in the protected place only, also one that lay elsewhere', async () => {
  const record = { ...li, sessionId: 's-secret' };
  const ordinaryStore = async () =>
    JSON.stringify(await AsyncStorage.multiGet(await AsyncStorage.getAllKeys()));
  await new UserStore().saveSession('s-secret', record);
  expect(await ordinaryStore()).not.toContain('s-secret');

  await storage.set('app.user.user', JSON.stringify(record));
  expect(await restarted()).toMatchObject({ isLoggedIn: true, user: li });
  expect(await ordinaryStore()).not.toContain('s-secret');
});

test('starts signed out when the device refuses to be read', async () => {
  await storage.set('app.user.session', 's1');
  jest.spyOn(storage, 'get').mockRejectedValue(new Error('disk'));
  const store = await restarted();
  jest.restoreAllMocks();
  expect(store).toMatchObject({ hydrated: true, isLoggedIn: false, code: 'adev' });
});

test('half a session does not stay on the device, unless the other half could only not be read', async () => {
  const kept = () => storage.getMany(['app.user.session', 'app.user.user']);
  await storage.set('app.user.session', 's1');
  await storage.set('app.user.user', '{"login');
  await restarted();
  await new Promise(done => setTimeout(done));
  expect(await kept()).toEqual({ 'app.user.session': null, 'app.user.user': null });

  await new UserStore().saveSession('s1', li);
  const read = storage.get;
  jest.spyOn(storage, 'get').mockImplementation(async key => {
    if (key === 'app.user.session') throw new Error('locked');
    return read(key);
  });
  await restarted();
  await new Promise(done => setTimeout(done));
  jest.restoreAllMocks();
  expect(await restarted()).toMatchObject({ isLoggedIn: true, user: li });
});

test('signs in and out, in memory, on the device, in the header and in the reports', async () => {
  const store = await restarted();
  await store.saveSession('s2', li);
  expect(sessionHeader()).toBe('s2');
  expect(setExtraInfo).toHaveBeenLastCalledWith({ userId: li.mobile, groupdId: 'U2' });
  expect(await restarted()).toMatchObject({ isLoggedIn: true, user: li });

  store.setCode('k106');
  await store.clearSession();
  expect(store).toMatchObject({ isLoggedIn: false, user: undefined });
  expect(httpClient.getRequestConfig().httpHeader).toEqual({ Accept: '*/*' });
  expect(setExtraInfo).toHaveBeenLastCalledWith({ userId: undefined, groupdId: undefined });
  expect(setCrashReporterUser).toHaveBeenLastCalledWith();
  expect(await restarted()).toMatchObject({ isLoggedIn: false, code: 'k106' });
});

test('stays with the default servers when a stage has no address', async () => {
  const store = await restarted();
  store.setStageUrls('http://b/zvkiv', 'http://b/zvkivuc');
  store.setStageUrls('', undefined);
  const servers = { serverUrl: 'http://a/zvkiv', userCenterUrl: 'http://a/zvkivuc' };
  expect(store).toMatchObject(servers);
  expect(httpClient.getBaseUrl()).toBe(servers.serverUrl);
  expect(await restarted()).toMatchObject(servers);
});

test('keeps no address that the build knows by itself', async () => {
  const store = await restarted();
  store.setStageUrls('http://b/zvkiv', 'http://b/zvkivuc');
  store.setStageUrls('http://c/zvkiv', appConfig.userCenterUrl);
  appConfig.userCenterUrl = 'http://moved/zvkivuc';
  expect(await restarted()).toMatchObject({
    serverUrl: 'http://c/zvkiv',
    userCenterUrl: 'http://moved/zvkivuc',
  });
  appConfig.userCenterUrl = 'http://a/zvkivuc';
});

test('a session that ends takes no other along that another window has kept meanwhile', async () => {
  const [first, second] = [await restarted(), await restarted()];
  await first.saveSession('s1', li);
  await second.saveSession('s2', { loginName: 'zhangsan' });
  await first.clearSession();
  expect(await restarted()).toMatchObject({ sessionId: 's2', user: { loginName: 'zhangsan' } });
});

test('a sign-out that the device refuses is one, also at the next start', async () => {
  const store = await restarted();
  await store.saveSession('s1', li);
  jest.spyOn(storage, 'remove').mockRejectedValue(new Error('disk'));
  await store.clearSession();
  jest.restoreAllMocks();
  expect([store.isLoggedIn, (await restarted()).isLoggedIn]).toEqual([false, false]);
});

test('half a sign-in leaves nothing behind', async () => {
  const store = await restarted();
  await store.saveSession('s1', li);
  jest.spyOn(storage, 'set').mockRejectedValueOnce(new Error('locked'));
  await expect(store.saveSession('s2', { loginName: 'zhangsan' })).rejects.toThrow();
  jest.restoreAllMocks();
  expect(await storage.getMany(['app.user.session', 'app.user.user'])).toEqual({
    'app.user.session': null,
    'app.user.user': null,
  });
});

test('passes on a refused write, with the user signed in for this run', async () => {
  const store = await restarted();
  jest.spyOn(storage, 'set').mockRejectedValue(new Error('full'));
  await expect(store.saveSession('s3', li)).rejects.toThrow('full');
  store.setServerUrl('http://c/zvkiv');
  jest.restoreAllMocks();
  expect(store.isLoggedIn).toBe(true);
  expect(httpClient.getBaseUrl()).toBe('http://c/zvkiv');
});

test.each<[string, string, number | null]>([
  ['nothing', '', null],
  ['an unreadable text', '{', null],
  ['an id kept as text', '{"k106":"7"}', null],
  ['an id', '{"k106":7,"other":8}', 7],
])('remembers account sets from %s', async (_, saved, id) => {
  await storage.set('app.user.lastAccountset', saved);
  const store = new UserStore();
  expect(await store.getLastAccountsetEpid('k106')).toBe(id);
  await store.saveLastAccountset('k107', 9);
  expect(await store.getLastAccountsetEpid('k106')).toBe(id);
  expect(await store.getLastAccountsetEpid('k107')).toBe(9);
});
