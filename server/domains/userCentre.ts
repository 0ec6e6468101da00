/*
 * Answers the login by mobile for both business servers and reads the tokens it gave out. A login
 * takes two calls: send finds the person and clears the count of wrong codes, then verify checks
 * the code and the account set and returns a token with the address to go on with. The count lives
 * on the person's authorization row, in the database of the server where that row was found. The
 * token is plain text joined by dots, which readToken takes apart again.
 */
import { type Ctx, type Routes, refuse } from '../core/domain.ts';
import { sends } from '../core/sends.ts';
import type { Staff, StaffAuthorization } from './people.ts';

interface Person {
  /**
   * The context of the server that holds the other two; changes to them must go through its db.
   */
  home: Ctx;
  authorization: StaffAuthorization;
  staff: Staff;
}

/** Looks for the mobile on both business servers, those in force first. */
function personOf(c: Ctx, mobile: unknown): Person | undefined {
  const found = Object.values(c.request.companies).flatMap(home =>
    home.db.where<StaffAuthorization>('staffAuthorization', 'mobile', mobile).map(authorization => ({
      home,
      authorization,
      staff: home.db.get<Staff>('staff', authorization.staffId),
    })),
  );
  // Falls back to an authorization that isn't in force, so that callers can tell a blocked person
  // from an unknown mobile.
  return found.find(({ authorization }) => authorization.flag === 1) ?? found[0];
}

const businessUrl = (c: Ctx, home: Ctx) => `${c.request.address(home.server)}/zvkiv`;

/**
 * The fifth wrong code in a row of tries is the first to be answered with "too many".
 */
const WRONG_CODES_ALLOWED = 4;

/** What the user centre answers for both business servers. */
export const userCentre: Routes = {
  'POST uc/auth/sms/send': sends({ mobile: '手机号' }, 'clientType', c => {
    const { mobile } = c.body;
    const person = personOf(c, mobile) ?? refuse(-11001, '该手机号未注册');
    const { home, staff, authorization } = person;
    // Asking for a new code is what lets someone try again after too many wrong ones.
    home.db.change(authorization, { wrongCodes: 0 });
    return {
      sn: `SN-${mobile}`,
      businessUrl: businessUrl(c, home),
      preAuthJwt: `pre.${mobile}`,
      accountSetIds: staff.hidesSetIds ? [] : staff.setIds,
    };
  }),

  'POST uc/auth/sms/verify': sends(
    { mobile: '手机号', code: '验证码', sn: '序列号', accountSetId: '账套' },
    '',
    c => {
      const { mobile, code, accountSetId } = c.body;
      const { home, staff, authorization } = personOf(c, mobile) ?? refuse(-11001, '该手机号未注册');
      const isWrong = String(code) !== '123456';
      // A right code adds 0 but doesn't reset the count. After 4 wrong tries a right one still
      // passes, as 4 isn't above 4; after 5 even the right code is refused.
      const wrongCodes = (authorization.wrongCodes ?? 0) + Number(isWrong);
      // The count has to be stored before the refusals below, or a wrong try would leave no trace.
      if (isWrong) home.db.change(authorization, { wrongCodes });
      if (wrongCodes > WRONG_CODES_ALLOWED) refuse(-11005, '验证次数过多，请重新获取验证码');
      if (isWrong) refuse(-11004, '验证码不正确');
      // Checks the person's actual sets, so one that send kept hidden is still accepted here.
      if (!authorization.flag || !staff.flag || !staff.setIds.includes(accountSetId)) {
        refuse(-11020, '不允许登录当前账套');
      }
      return {
        businessJwt: `business.${mobile}.${accountSetId}`,
        businessUrl: home.server === 'A' ? '' : businessUrl(c, home),
      };
    },
  ),
};

/** The person and account set that a token of the user centre speaks of, on this server only. */
export function readToken(c: Ctx, kind: string, token = '') {
  // Expects kind, mobile and set id in that order. A token without a third part gives NaN as its
  // setId.
  const [sent, mobile, setId] = token.split('.');
  const person = sent === kind ? personOf(c, mobile) : undefined;
  // The optional chaining makes a wrong kind or an unknown mobile fail in the same way as an
  // authorization that is no longer in force.
  if (!person?.authorization.flag || person.home.server !== c.server) refuse(-1, '登录凭证已失效');
  return { staff: person.staff, setId: Number(setId) };
}
