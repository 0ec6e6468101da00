import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { setCrashReporterUser } from '@/platform/crashReporter';
import { storage } from '@/platform/storage';
import { httpClient } from '@/services/http';
import { appConfig } from './appConfig';
import { deployment } from './deployment';
import { logInfo, setLogUser } from './log';
import { singleton } from './storeContainer';

/** The signed-in user as the business server describes them; kept whole, other fields included. */
export type ZvKivUserSession = {
  sessionId?: string;
  loginName?: string;
  userName?: string;
  mobile?: string;
  uniCode?: string;
  unitId?: number | string;
  accountsetName?: string;
  unitName?: string;
  staffId?: number | string;
  roleNames?: string;
  partialCode?: string;
  tenantCode?: string;
};

/** Who is signed in, and on which servers. */
@singleton()
export class UserStore {
  sessionId?: string;
  user?: ZvKivUserSession;
  code = appConfig.defaultCode;
  serverUrl = appConfig.serverUrl;
  userCenterUrl = appConfig.userCenterUrl;
  sn?: string;
  hydrated = false;

  constructor() {
    makeAutoObservable(this, { user: observableRef });
  }

  get isLoggedIn() {
    return Boolean(this.sessionId && this.user);
  }

  /** The member of staff who is signed in, where the server says which one it is. */
  get staff() {
    const { staffId, userName, loginName } = this.user ?? {};
    const id = Number(staffId);
    return id > 0 && Number.isFinite(id) ? { id, name: userName || loginName || '' } : undefined;
  }

  get isReviewAccount() {
    return Boolean(deployment.reviewLoginName) && this.user?.loginName === deployment.reviewLoginName;
  }

  async hydrate() {
    const saved = await storage.getMany([
      'app.user.session',
      'app.user.user',
      'app.user.code',
      'app.user.serverUrl',
      'app.user.userCenterUrl',
      'app.user.sn',
    ]);
    const sessionId = saved['app.user.session'];
    const user = parseRecord(saved['app.user.user']) as ZvKivUserSession | undefined;
    runInAction(() => {
      this.code = saved['app.user.code'] || appConfig.defaultCode;
      this.serverUrl = saved['app.user.serverUrl'] || appConfig.serverUrl;
      this.userCenterUrl = saved['app.user.userCenterUrl'] || appConfig.userCenterUrl;
      this.sn = saved['app.user.sn'] ?? undefined;
      httpClient.setBaseUrl(this.serverUrl);
      if (sessionId && user) {
        this.enter(sessionId, user);
        if (user.sessionId) keep('app.user.user', recordText(user));
        logInfo(`[SESSION_RESTORE] loginName=${user.loginName || '-'}`);
      } else forgetHalf().catch(() => {});
      this.hydrated = true;
    });
  }

  async saveSession(sessionId: string, user: ZvKivUserSession) {
    this.enter(sessionId, user);
    logInfo(`[LOGIN] loginName=${user.loginName || '-'} userName=${user.userName || '-'}`);
    const writes = await Promise.allSettled([
      storage.set('app.user.session', sessionId),
      storage.set('app.user.user', recordText(user)),
    ]);
    const refused = writes.find(write => write.status === 'rejected');
    if (!refused) return;
    // One of the two would stand beside what the former user left.
    await forgetSession();
    throw refused.reason;
  }

  /** Ends signed out, whatever the device says. */
  async clearSession() {
    const ended = this.sessionId;
    logInfo(`[LOGOUT] loginName=${this.user?.loginName || '-'}`);
    this.sessionId = undefined;
    this.user = undefined;
    this.applySessionHeader();
    // An answer to the former user could end the session of the next one.
    httpClient.cancelAllRequest();
    setLogUser({});
    setCrashReporterUser();
    // In another window somebody else may have signed in meanwhile.
    const kept = await storage.get('app.user.session').catch(() => null);
    if (!kept || kept === ended) await forgetSession();
  }

  setCode(code: string) {
    this.code = code;
    keep('app.user.code', code);
  }

  /** A build need not know the address of every stage; without one the app stays with its default. */
  setServerUrl(serverUrl?: string) {
    this.serverUrl = serverUrl || appConfig.serverUrl;
    httpClient.setBaseUrl(this.serverUrl);
    keepAddress('app.user.serverUrl', this.serverUrl, appConfig.serverUrl);
  }

  setStageUrls(serverUrl?: string, userCenterUrl?: string) {
    this.setServerUrl(serverUrl);
    this.userCenterUrl = userCenterUrl || appConfig.userCenterUrl;
    keepAddress('app.user.userCenterUrl', this.userCenterUrl, appConfig.userCenterUrl);
  }

  async saveSn(sn: string) {
    this.sn = sn;
    await storage.set('app.user.sn', sn);
  }

  // The account set chosen last, by company code for passwords and by `sn` for SMS codes.
  saveLastAccountset = (code: string, epid: number) => remember('app.user.lastAccountset', code, epid);
  getLastAccountsetEpid = (code: string) => recall('app.user.lastAccountset', code);
  saveLastAccountsetBySn = (sn: string, id: number) => remember('app.user.lastAccountsetBySn', sn, id);
  getLastAccountsetBySn = (sn: string) => recall('app.user.lastAccountsetBySn', sn);

  applySessionHeader(sessionId?: string) {
    const { 'X-Session-Id': _, ...others } = httpClient.getRequestConfig().httpHeader ?? {};
    httpClient.setRequestConfig({
      httpHeader: sessionId ? { ...others, 'X-Session-Id': sessionId } : others,
    });
  }

  private enter(sessionId: string, user: ZvKivUserSession) {
    this.sessionId = sessionId;
    this.user = user;
    this.applySessionHeader(sessionId);
    const mobile = user.mobile || user.loginName || '';
    const uniCode = user.uniCode || '';
    setLogUser({ mobile, uniCode });
    setCrashReporterUser({ mobile, uniCode, userName: user.userName });
  }
}

/** The session id is kept in a protected place, so it must not lie beside it with the user. */
const recordText = ({ sessionId, ...user }: ZvKivUserSession) => JSON.stringify(user);

/** Writes without making anybody wait; a refused write only loses the value at the next start. */
function keep(key: string, value: string) {
  storage.set(key, value).catch(() => {});
}

/** The build's own address is not kept: the next build may know a new one. */
function keepAddress(key: string, address: string, own: string) {
  if (address === own) storage.remove(key).catch(() => {});
  else keep(key, address);
}

const sessionKeys = ['app.user.session', 'app.user.user'];

/** For a session that was not found whole. A device that refuses to be read may have all of it. */
async function forgetHalf() {
  const [sessionId, user] = await Promise.all(sessionKeys.map(storage.get));
  if (!sessionId !== !parseRecord(user)) await forgetSession();
}

async function forgetSession() {
  // What cannot be removed can perhaps be emptied; either of them missing is a sign-out.
  const gone = sessionKeys.map(key => storage.remove(key).catch(() => storage.set(key, '')));
  await Promise.allSettled(gone);
}

async function remember(key: string, name: string, id: number) {
  const ids = parseRecord(await storage.get(key));
  // Some servers write it as a text.
  await storage.set(key, JSON.stringify({ ...ids, [name]: Number(id) }));
}

async function recall(key: string, name: string) {
  const id = parseRecord(await storage.get(key))?.[name];
  return typeof id === 'number' ? id : null;
}

function parseRecord(text: string | null): Record<string, unknown> | undefined {
  try {
    const value = JSON.parse(text ?? '');
    return value && typeof value === 'object' ? value : undefined;
  } catch {
    return undefined;
  }
}
