import { type Ctx, type Handler, NO_RIGHT, Refusal, type Request, refuse } from './core/domain.ts';
import { envelope } from './core/envelope.ts';
import type { Answer } from './core/http.ts';
import type { Router } from './core/router.ts';
import { deviceRefusal } from './domains/devices.ts';
import type { Staff } from './domains/people.ts';
import type { AccountSet } from './domains/signin.ts';

const NEEDS_NO_SESSION =
  /^(mdm\/erp\/|mdm\/login$|api\/v1\/auth\/|api\/v1\/device\/apply$|api\/v1\/device\/status$)/;

export function unknownPath(method: string, path: string): Answer {
  return { status: 404, body: { code: 404, msg: `接口不存在：${method} ${path}` } };
}

/** One call to a business server: path, session, device, endpoint. */
export function answerBusiness(company: Ctx, router: Router, request: Request, path: string): Answer {
  const route = router.find(request.method, path);
  if (!route) return unknownPath(request.method, path);
  return envelope(() => {
    const signedIn = NEEDS_NO_SESSION.test(path) ? {} : signIn(company, request);
    return run({ ...company, ...signedIn, request, params: route.params }, route.handler);
  });
}

/** Marks what the endpoint, now that it has answered, turned out not to understand. */
export function markUnknownFields(request: Request) {
  const { query, body, known } = request;
  const sent = Array.isArray(body) ? query : { ...query, ...(body as object) };
  request.unknownFields = [...new Set(unknownNames(known, sent))];
}

/** "qty" or, for those of lines that the endpoint has described, "items.qty". */
function unknownNames(known: Set<string>, sent: object, path = ''): string[] {
  return Object.entries(sent).flatMap(([name, value]) => {
    const full = path + name;
    if (!known.has(full)) return full;
    const isDescribed = [...known].some(other => other.startsWith(`${full}.`));
    const parts = isDescribed ? [value].flat().filter(part => part && typeof part === 'object') : [];
    return parts.flatMap(part => unknownNames(known, part, `${full}.`));
  });
}

function run(c: Ctx, handler: Handler) {
  let isAllowed = true;
  try {
    return c.db.transaction(() => handler(c));
  } catch (error) {
    isAllowed = !(error instanceof Refusal && error.code === NO_RIGHT);
    throw error;
  } finally {
    if (isAllowed) markUnknownFields(c.request);
  }
}

function signIn(c: Ctx, { headers }: Request): { user: Staff; set: AccountSet } {
  const id = headers['x-session-id'];
  if (!id) refuse(-4, '会话无效');
  const key = c.sessions.read(id);
  const user = key && c.db.where<Staff>('staff', 'loginName', key.login)[0];
  const set = key && c.db.find<AccountSet>('accountSet', key.setId);
  if (!user?.setIds.includes(key?.setId ?? 0) || !set)
    throw new Refusal(-1, '会话无效', 'gateway_sessionid_illegal');
  if (c.sessions.hasEnded(id)) throw new Refusal(0, '会话已过期', 'session_expired');
  const code = key?.bySms && set.deviceCheck ? deviceRefusal(c, set, headers['x-device-token'], 'app') : 0;
  if (code) refuse(code, '');
  return { user, set };
}
