import { addDays } from '../core/days.ts';
import type { Ctx } from '../core/domain.ts';
import { amount, mobile, personName, series, upTo, words } from '../core/seed.ts';
import type { Department, Role, Staff, StaffAuthorization } from './people.ts';
import type { AccountSet } from './signin.ts';

export function seedPeople(c: Ctx) {
  seedDepartments(c);
  seedRoles(c);
  seedStaff(c);
  seedAuthorizations(c);
}

function seedDepartments(c: Ctx) {
  const add = (name: string, parentid = 0) =>
    c.db.add<Department>('department', { name, parentid, code: c.db.nextCode('B', 2), delflag: 0 }).id;
  const root = add(c.db.all<AccountSet>('accountSet')[0].unitName);
  for (const name of words('生产部 采购部 仓储部 跟单部 财务部 人事部')) add(name, root);
  const production = c.db.all<Department>('department')[1].id;
  for (const hall of words('裁剪车间 缝制车间 后整车间')) {
    const parent = add(hall, production);
    for (const group of words('一组 二组 三组 四组')) add(hall.slice(0, 2) + group, parent);
  }
  for (const name of words('设计部 技术部')) add(name, root);
}

function seedRoles(c: Ctx) {
  const trades = words('文员 仓管 跟单 采购 裁床 缝制 后整 质检 财务 人事 设计 版师 样衣 物流 设备');
  const roles = ['', '组长', '主管'].flatMap(rank => trades.map(trade => trade + rank));
  for (const name of roles) {
    c.db.add<Role>('role', { name, accode: c.db.nextCode('R', 2), sysflag: 0 });
  }
}

/** Login, name and what else sets them apart; the SMS numbers are 13800138000, …01 and so on. */
const KNOWN: [string, string, Partial<Staff>?][] = [
  ['zhangsan', '张三', { admin: true, sysflag: 1, setIds: [7, 8] }],
  ['lina', '李娜'],
  ['wangqiang', '王强', { hidesSetIds: true }],
  ['zhaomin', '赵敏', { mobile: undefined, partialCode: undefined, sessionStaffId: 'none' }],
  ['sunlei', '孙磊', { sessionStaffId: 'number' }],
  ['shenhe', '审核账号'],
];

const KNOWN_OF_B: typeof KNOWN = [['chenjing', '陈静', { admin: true, sysflag: 1, setIds: [12, 15] }]];

/** Records that people once made by hand, by their number. */
const ODD_STAFF: Record<number, Partial<Staff>> = {
  10: { mobile: undefined },
  11: { mobile: ' 13711110011 ' },
  12: { mobile: '1371111001' },
};

function seedStaff(c: Ctx) {
  const random = series(c, 'staff');
  const departments = c.db.all<Department>('department');
  const roles = c.db.all<Role>('role');
  const known = c.server === 'A' ? KNOWN : KNOWN_OF_B;
  const count = amount(c, 50);
  for (const n of upTo(count)) {
    const code = c.db.nextCode('G', 3);
    const [loginName, name, more] = known[n - 1] ?? [code, personName(n + 3), ODD_STAFF[n]];
    const knownMobile = c.server === 'A' ? `138001380${String(n - 1).padStart(2, '0')}` : '13900139000';
    c.db.add<Staff>('staff', {
      code,
      name,
      loginName,
      password: '123456',
      uniCode: `U${code}`,
      partialCode: `P${code}`,
      mobile: known[n - 1] ? knownMobile : mobile(n),
      sex: random.pick([0, 1, null]),
      flag: n > count - amount(c, 5) ? 0 : 1,
      depid: random.pick(departments).id,
      roleids: [roles[random.int(0, 20)].id],
      birthday: random.chance(0.7) ? addDays('1985-01-01', random.int(0, 6000)) : undefined,
      addr: random.chance(0.3) ? `云溪镇${random.int(1, 90)}号` : undefined,
      admin: false,
      sysflag: 0,
      setIds: [c.server === 'A' ? 7 : 12],
      ...more,
      ...(n === 1 && { roleids: [roles[32].id, roles[33].id] }),
      ...(c.server === 'A' && n === 2 && { roleids: [roles[0].id] }),
      ...(c.server === 'A' && n === 3 && { roleids: [roles[1].id] }),
      ...(c.server === 'A' && n === 13 && { roleids: [roles[2].id, roles[40].id], jobid: 3 }),
    });
  }
}

function seedAuthorizations(c: Ctx) {
  const [first, ...others] = c.db.all<Staff>('staff').filter(({ flag }) => flag === 1);
  const add = (staff: Staff, number: string, more: Partial<StaffAuthorization> = {}) =>
    c.db.add<StaffAuthorization>('staffAuthorization', {
      staffId: staff.id,
      mobile: number,
      flag: 1,
      ...more,
    });
  if (c.server === 'B') {
    add(first, '13900139000');
    for (const staff of others.slice(0, 4)) add(staff, staff.mobile ?? '');
    return;
  }
  for (const [i, staff] of [first, ...others].slice(0, 6).entries()) add(staff, `1380013800${i}`);
  // Those after the ones with odd mobile numbers.
  for (const staff of others.slice(13, 35)) add(staff, staff.mobile ?? '');
  const [left, lost] = others.slice(36);
  c.db.change(left, { name: '周平', mobile: '13800138008' });
  add(left, '13800138008', { flag: 0, revokeReason: '已离职' });
  add(lost, lost.mobile ?? '', { flag: 0 });
}
