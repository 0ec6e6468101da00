/*
 * Answers the routes by which a client finds an account set, opens a session in it and ends that
 * session. A session comes either from a user name and password with a chosen set, or from a
 * business token that already names staff and set; both ways end in sessionReply. The sets to
 * choose from are listed beforehand, by company or for the staff member of a token.
 */
import { type Ctx, domain, type Row, refuse } from '../core/domain.ts';
import { sends } from '../core/sends.ts';
import { admitDevice } from './devices.ts';
import type { Role, Staff } from './people.ts';
import { seedSignin } from './signin.seed.ts';
import { readToken } from './userCentre.ts';

export interface AccountSet extends Row {
  name: string;
  unitName: string;
  company: string;
  isDefault: boolean;
  /**
   * Not read here; admitDevice gets the whole set.
   */
  deviceCheck: boolean;
}

/** Opens a session and answers what the client keeps of it. */
export function sessionReply(c: Ctx, staff: Staff, set: AccountSet, bySms: boolean) {
  // sessionStaffId picks the form of staffId: for id 42 that is the text "42" by default, the
  // number 42 for number, and undefined for none. A role id without a row leaves an empty place in
  // roleNames.
  const { id, loginName, name, mobile, uniCode, partialCode, roleids, sessionStaffId = 'text' } = staff;
  return {
    sessionId: c.sessions.open({ login: loginName, setId: set.id, bySms }),
    loginName,
    userName: name,
    mobile,
    uniCode,
    partialCode,
    unitId: set.id,
    accountsetName: set.name,
    unitName: set.unitName,
    tenantCode: set.company,
    staffId: { text: String(id), number: id, none: undefined }[sessionStaffId],
    roleNames: roleids.map(role => c.db.find<Role>('role', role)?.name).join('、'),
  };
}

export default domain({
  tables: { accountSet: '账套' },
  seed: seedSignin,
  routes: {
    'POST api/v1/auth/account-list': sends({}, 'accountSetIds', c => {
      const { staff } = readToken(c, 'pre', c.request.headers.authorization?.replace('Bearer ', ''));
      // Without accountSetIds in the body all sets of the staff member are wanted. Asking for more
      // doesn't widen the answer: with setIds 7 and 8, a request for 7 and 99 gives 7 alone.
      const wanted: number[] = c.body.accountSetIds ?? staff.setIds;
      return c.db
        .all<AccountSet>('accountSet')
        .filter(({ id }) => staff.setIds.includes(id) && wanted.includes(id))
        .map(({ id, name }) => ({ accountSetId: id, accountSetName: name }));
    }),

    'POST api/v1/auth/exchange-session': sends(
      { businessJwt: '登录凭证', clientType: '客户端类型' },
      'productCode',
      c => {
        const { staff, setId } = readToken(c, 'business', c.body.businessJwt);
        const set = c.db.get<AccountSet>('accountSet', setId);
        // Stands before sessionReply, so that no session has been opened if this throws.
        admitDevice(c, set, c.request.headers['x-device-token'], c.body.clientType);
        return sessionReply(c, staff, set, true);
      },
    ),

    'GET mdm/erp/:company/accountsets': c => {
      const sets = c.db.where<AccountSet>('accountSet', 'company', c.params.company);
      // A company without sets gets the same answer as an unknown one.
      if (sets.length === 0) refuse(-1, '企业不存在');
      return { rows: sets.map(({ id, name, isDefault }) => ({ id, name, isDefault })) };
    },

    'POST mdm/login': sends(
      { epid: '账套', username: '用户名', password: '密码' },
      'productCode productVersion clientType',
      c => {
        const { epid, username, password } = c.body;
        const staff = c.db.where<Staff>('staff', 'loginName', username)[0];
        const set = c.db.find<AccountSet>('accountSet', epid);
        // An unknown user, a wrong password, an unknown set and a set that isn't the user's all
        // get the same message.
        if (staff?.password !== password || !set || !staff.setIds.includes(set.id)) {
          refuse(-1, '用户名或密码错误');
        }
        // Checked after the password, so only someone who gave the right one learns that the
        // account is disabled.
        if (!staff.flag) refuse(-1, '账号已停用');
        return sessionReply(c, staff, set, false);
      },
    ),

    'POST mdm/logout': c => c.sessions.end(c.request.headers['x-session-id'] ?? ''),

    'POST api.do': sends({}, 'apiKey', c =>
      c.body.apiKey === 'zv-gateway-getTimeStamp'
        ? { val: String(Date.now()), isProd: false }
        : refuse(-1, '网关未启用'),
    ),
  },
});
