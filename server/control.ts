import type { BusinessServer, Ctx, New, Row, ServerName } from './core/domain.ts';
import type { Fault } from './core/faults.ts';
import type { Answer, Call } from './core/http.ts';
import { approvedDevice } from './domains/devices.ts';
import type { Staff } from './domains/people.ts';
import { type AccountSet, sessionReply } from './domains/signin.ts';
import type { Sample } from './start.ts';

type Command = (sample: Sample, call: Call, ...parts: string[]) => unknown;

const body = <T>(call: Call) => call.body as T;

function findRecord({ db }: Ctx, table: string, key: string) {
  const hasCode = (row: Row) =>
    Object.entries(row).some(([name, value]) => /code$/i.test(name) && value === key);
  const row = db.find(table, key) ?? db.all(table).find(hasCode);
  if (!row) throw new Error(`No ${key} in ${table}`);
  return row;
}

function company({ companies }: Sample, server = 'A') {
  if (!(server in companies)) throw new Error(`No server ${server}`);
  return companies[server as BusinessServer];
}

function records(sample: Sample, call: Call, table: string, key?: string) {
  const c = company(sample, call.query.server);
  if (!c.db.has(table)) throw new Error(`No table ${table}`);
  if (!key) return call.method === 'POST' ? c.db.add(table, body<New<Row>>(call)) : c.db.all(table);
  const row = findRecord(c, table, key);
  if (call.method === 'PATCH') return c.db.change(row, body<Partial<New<Row>>>(call));
  if (call.method === 'DELETE') c.db.remove(row);
  return row;
}

/** Signs in without screens; `storage` is what the app would have kept on the device. */
function session(sample: Sample, call: Call) {
  const sent = body<{ login: string; set?: number; server?: string }>(call);
  const personOf = (c: Ctx) => c.db.where<Staff>('staff', 'loginName', sent.login)[0];
  const c = sent.server
    ? company(sample, sent.server)
    : (Object.values(sample.companies).find(personOf) ?? sample.companies.A);
  const person = personOf(c);
  const set = person && c.db.find<AccountSet>('accountSet', sent.set ?? person.setIds[0]);
  if (!set || !person.setIds.includes(set.id)) throw new Error(`${sent.login} can't sign in there`);

  const user = sessionReply(c, person, set, set.deviceCheck);
  const token = set.deviceCheck ? approvedDevice(c, person, set).token : undefined;
  const address = (server: ServerName) => sample.address(call.host, server);
  return {
    sessionId: user.sessionId,
    user,
    headers: { 'X-Session-Id': user.sessionId, ...(token && { 'X-Device-Token': token }) },
    storage: {
      'app.user.session': user.sessionId,
      'app.user.user': JSON.stringify(user),
      'app.user.serverUrl': `${address(c.server)}/zvkiv`,
      'app.user.userCenterUrl': `${address('uc')}/zvkivuc`,
      'app.user.code': set.company,
      ...(token && { [`app.device.token.${set.id}`]: token }),
    },
  };
}

function expire({ companies }: Sample, call: Call) {
  const { sessionId } = body<{ sessionId?: string }>(call);
  for (const { sessions } of Object.values(companies)) {
    if (sessionId) sessions.end(sessionId);
    else sessions.endAll();
  }
}

const commands: Record<string, Command> = {
  'POST reset': (sample, call) => sample.reset(body<{ today?: string }>(call).today),
  'GET faults': ({ faults }) => faults.all,
  'POST faults': ({ faults }, call) => faults.add(body<Fault>(call)),
  'DELETE faults': ({ faults }) => faults.clear(),
  'POST release': ({ faults }) => faults.release(),
  'GET log': ({ log }, call) => log.find(call.query),
  'DELETE log': ({ log }) => log.clear(),
  'POST session': session,
  'POST expire': expire,
  'GET records': records,
  'POST records': records,
  'PATCH records': records,
  'DELETE records': records,
  'GET routes': ({ routers }) =>
    Object.entries(routers).flatMap(([server, { names }]) =>
      names.map(name => {
        const [method, path] = name.split(' ');
        return { server, method, path };
      }),
    ),
};

/** The tests' own entrance. It answers plain JSON, and says what was wrong with status 400. */
export function control(sample: Sample, call: Call): Answer {
  const [name, ...parts] = call.path.split('/').filter(Boolean).slice(1).map(decodeURIComponent);
  const command = commands[`${call.method} ${name}`];
  if (!command) return { status: 404, body: { error: `No ${call.method} ${call.path}` } };
  try {
    return { body: command(sample, call, ...parts) ?? {} };
  } catch (error) {
    return { status: 400, body: { error: (error as Error).message } };
  }
}
