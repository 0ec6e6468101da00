import { type Ctx, domain, type Row, refuse } from '../core/domain.ts';
import { named } from '../core/links.ts';
import { admin, eq, like, list, one, oneOf, unique } from '../core/routes.ts';
import { patches, sends } from '../core/sends.ts';
import { seedPeople } from './people.seed.ts';

export interface Staff extends Row {
  code: string;
  name: string;
  mobile?: string;
  sex: 0 | 1 | null;
  flag: 0 | 1;
  depid: number;
  jobid?: number;
  jobtitleid?: number;
  roleids: number[];
  birthday?: string;
  addr?: string;
  idno?: string;
  loginName: string;
  password: string;
  uniCode: string;
  partialCode?: string;
  admin: boolean;
  sysflag: 0 | 1;
  setIds: number[];
  /** Servers differ in how a session gives the staff id, and some name no account sets before the code is checked. */
  sessionStaffId?: 'text' | 'number' | 'none';
  hidesSetIds?: boolean;
}

export interface Role extends Row {
  name: string;
  accode: string;
  sysflag: 0 | 1;
}

export interface Department extends Row {
  name: string;
  code: string;
  parentid: number;
  delflag: 0 | 1;
}

/** Lets a mobile sign in by SMS. */
export interface StaffAuthorization extends Row {
  staffId: number;
  mobile: string;
  flag: 0 | 1;
  revokeReason?: string;
  wrongCodes?: number;
}

function showStaff(staff: Staff, c: Ctx) {
  const { loginName, password, uniCode, partialCode, admin: _, sysflag, setIds, ...sent } = staff;
  const { sessionStaffId, hidesSetIds, ...shown } = sent;
  return named(c, shown);
}

function showAuthorization({ wrongCodes, ...sent }: StaffAuthorization, c: Ctx) {
  const staff = c.db.find<Staff>('staff', sent.staffId);
  return { ...sent, staffName: staff?.name, staffCode: staff?.code };
}

const isAuthorized = (c: Ctx, { id }: Staff) =>
  c.db.where<StaffAuthorization>('staffAuthorization', 'staffId', id).some(({ flag }) => flag === 1);

/** A department and everything below it. */
function isWithin(c: Ctx, department: Department | undefined, rootId: number): boolean {
  if (!department || department.id === rootId) return Boolean(department);
  return isWithin(c, c.db.find<Department>('department', department.parentid), rootId);
}

const STAFF_NEEDS = { code: '工号', name: '姓名', depid: '部门', roleids: '角色' };
const STAFF_FIELDS = 'sex flag mobile birthday addr idno';

const staffOf = (c: Ctx) => c.db.get<Staff>('staff', c.params.id);

function refuseBuiltIn(c: Ctx) {
  if (staffOf(c).sysflag) refuse(-6, '内置管理员不能停用');
}

export default domain({
  tables: {
    department: '部门',
    role: '角色',
    staff: '员工',
    staffAuthorization: '员工授权',
  },
  seed: seedPeople,
  routes: {
    'GET mdm/staff': list<Staff>(
      c => {
        const { flag, includeDisabled } = c.request.query;
        const all = c.db.all<Staff>('staff').toReversed();
        return flag || includeDisabled === 'true' ? all : all.filter(staff => staff.flag === 1);
      },
      {
        name: like('name'),
        code: like('code'),
        mobile: like('mobile'),
        depid: eq('depid'),
        flag: eq('flag'),
        jobid: eq('jobid'),
        roleId: oneOf('roleids'),
        includeDisabled: () => true,
      },
      showStaff,
      { reply: 'rows,total' },
    ),
    'GET mdm/staff/:id': one('staff', showStaff),
    'POST mdm/staff': admin(
      sends(STAFF_NEEDS, STAFF_FIELDS, c => {
        unique<Staff>(c, 'staff', 'code', '工号');
        const { code, flag = 1 } = c.body;
        const made = { loginName: code, password: '123456', uniCode: `U${code}`, admin: false, sysflag: 0 };
        return showStaff(c.db.add<Staff>('staff', { ...c.body, ...made, flag, setIds: [c.set.id] }), c);
      }),
    ),
    'PUT mdm/staff/:id': admin(
      patches(STAFF_NEEDS, `${STAFF_FIELDS} jobid jobtitleid`, c => {
        unique(c, 'staff', 'code', '工号', staffOf(c));
        if (c.body.flag === 0) refuseBuiltIn(c);
        return showStaff(c.db.change(staffOf(c), c.body), c);
      }),
    ),
    'PUT mdm/staff/:id/enable': admin(c => {
      c.db.change(staffOf(c), { flag: 1 });
    }),
    'DELETE mdm/staff/:id': admin(c => {
      refuseBuiltIn(c);
      c.db.change(staffOf(c), { flag: 0 });
    }),
    'PUT mdm/staff/:id/reset-password': admin(c => {
      c.db.change(staffOf(c), { password: '123456' });
    }),

    'GET mdm/roles': list<Role>(
      c => c.db.all('role'),
      { name: like('name'), accode: eq('accode'), sysflag: eq('sysflag') },
      undefined,
      { reply: 'list,total', pageNo: 'pageNum' },
    ),
    'GET mdm/departments': list<Department>(
      c => {
        const { rootId } = c.request.query;
        const all = c.db.all<Department>('department');
        return rootId ? all.filter(department => isWithin(c, department, Number(rootId))) : all;
      },
      {
        name: like('name'),
        code: like('code'),
        parentid: eq('parentid'),
        delflag: eq('delflag'),
        rootId: () => true,
      },
    ),

    'POST api/v1/mdm/staff-authorizations/list': list(
      'staffAuthorization',
      { staffNameLike: like('staffName'), flag: eq('flag') },
      showAuthorization,
    ),
    'GET api/v1/mdm/staff-authorizations/unauthorized-staff': list<Staff>(
      c => c.db.all<Staff>('staff').filter(staff => staff.flag === 1 && !isAuthorized(c, staff)),
      { name: like('name') },
      showStaff,
    ),
    'POST api/v1/mdm/staff-authorizations': admin(
      sends({ staffId: '员工', mobile: '手机号' }, '', c => {
        const { staffId, mobile } = c.body;
        const staff = c.db.get<Staff>('staff', staffId);
        if (!/^1\d{10}$/.test(mobile)) refuse(1, '手机号不正确');
        const taken = c.db
          .where<StaffAuthorization>('staffAuthorization', 'mobile', mobile)
          .some(({ flag }) => flag === 1);
        if (taken) refuse(-7, '手机号已被占用');
        if (isAuthorized(c, staff)) refuse(-6, '该员工已授权');
        return showAuthorization(
          c.db.add<StaffAuthorization>('staffAuthorization', { staffId, mobile, flag: 1 }),
          c,
        );
      }),
    ),
    'PUT api/v1/mdm/staff-authorizations/:id/revoke': admin(
      sends({}, 'revokeReason', c => {
        const authorization = c.db.get<StaffAuthorization>('staffAuthorization', c.params.id);
        c.db.change(authorization, { flag: 0, revokeReason: c.body.revokeReason });
      }),
    ),
  },
});
