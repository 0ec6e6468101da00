/*
 * Decides which devices may enter which account set. A device applies, receives a token and is
 * pending until it is approved or rejected; an approved one can be revoked later. Those three
 * decisions are routes wrapped in admin and share decide, which permits each from a single status.
 * The token is what admitDevice and the status route find the device by.
 */
import { now } from '../core/days.ts';
import { type Ctx, domain, type Row, refuse } from '../core/domain.ts';
import { admin } from '../core/routes.ts';
import { sends } from '../core/sends.ts';
import { seedDevices } from './devices.seed.ts';
import type { Staff } from './people.ts';
import type { AccountSet } from './signin.ts';

export interface Device extends Row {
  token: string;
  unitId: number;
  mobile: string;
  clientType: 'app' | 'web';
  remark: string;
  status: 'pending' | 'approved' | 'rejected' | 'revoked';
  applyAt: string;
  approveAt?: string;
  approveByName?: string;
  lastLoginAt?: string;
  revokeReason?: string;
}

/**
 * Has a text for each code but 0 that deviceRefusal returns; a new code there needs one here. The
 * brackets are needed because a negative number can't stand as a plain property name.
 */
const REFUSALS: Record<number, string> = {
  [-2101]: '设备未授权，请提交申请',
  [-2102]: '设备审批中，请等待审批通过',
  [-2103]: '设备申请已被拒绝',
  [-2104]: '设备授权已被撤销',
  [-2105]: '设备凭证与客户端类型不匹配',
};

/**
 * The token alone isn't enough: a device is registered for one account set, and the same token is
 * unknown in another.
 */
const deviceOf = (c: Ctx, set: AccountSet, token?: string) =>
  c.db.where<Device>('device', 'token', token).find(({ unitId }) => unitId === set.id);

/** The code that keeps a device out of an account set, 0 for a trusted one. */
export function deviceRefusal(c: Ctx, set: AccountSet, token: string | undefined, clientType: string) {
  const device = deviceOf(c, set, token);
  if (!device) return -2101;
  // The client type matters only once a device is approved. A pending one of the wrong type gets
  // -2102, not -2105.
  if (device.status === 'approved') return device.clientType === clientType ? 0 : -2105;
  return { pending: -2102, rejected: -2103, revoked: -2104 }[device.status];
}

/** Lets a device in, or says why not. */
export function admitDevice(c: Ctx, set: AccountSet, token: string | undefined, clientType: string) {
  // An account set without deviceCheck skips the test, so even an unknown device gets in.
  const code = set.deviceCheck ? deviceRefusal(c, set, token, clientType) : 0;
  if (code) refuse(code, REFUSALS[code]);
  const device = deviceOf(c, set, token);
  // In a set without the check there may be no such device, and then there is no login to note.
  if (device) c.db.change(device, { lastLoginAt: now(c) });
}

/**
 * Adds a device that is approved from the start, without an application. The mobile falls back to
 * empty text for staff without one.
 */
export function approvedDevice(c: Ctx, { mobile = '' }: Staff, { id: unitId }: AccountSet) {
  return c.db.add<Device>('device', {
    token: newToken(c),
    unitId,
    mobile,
    clientType: 'app',
    status: 'approved',
    remark: '测试设备',
    applyAt: now(c),
    approveAt: now(c),
    approveByName: c.user.name,
  });
}

/**
 * Seeded tokens have "seed" before their number, so they can't coincide with these.
 */
const newToken = (c: Ctx) => `device-${c.server}-${c.db.nextId('device.token')}`;

/**
 * Makes the handler for one decision. The new fields come from a function, so that time and name
 * are read at each request and not once on loading. It runs before the change is made, so a
 * refusal inside it, as for a revokeReason over 100 characters, leaves the device as it was.
 */
const decide = (from: Device['status'], action: string, to: (c: Ctx) => Partial<Device>) => (c: Ctx) => {
  const device = c.db.get<Device>('device', c.body.id);
  if (device.status !== from) refuse(-6, `当前状态不能${action}`);
  c.db.change(device, to(c));
};

export default domain({
  tables: { device: '设备' },
  seed: seedDevices,
  routes: {
    'POST api/v1/device/apply': sends(
      { mobile: '手机号', clientType: '客户端类型', unitId: '账套' },
      'remark',
      c => {
        const { remark = '' } = c.body;
        // A remark is listed as optional above, but a missing one becomes empty text and is
        // refused here; 1 to 50 characters pass.
        if (remark.length < 1 || remark.length > 50) refuse(-2106, '设备备注校验失败');
        // The fields after the spread win over any of the same name in the body, so an application
        // starts out as pending with a fresh token.
        const { token } = c.db.add<Device>('device', {
          ...c.body,
          token: newToken(c),
          status: 'pending',
          applyAt: now(c),
        });
        return { token };
      },
    ),

    'GET api/v1/device/status': sends({ token: '设备凭证', unitId: '账套' }, '', c => {
      const set = c.db.get<AccountSet>('accountSet', c.body.unitId);
      // A token that isn't found gets the same code as a rejected device, with a different text.
      const device = deviceOf(c, set, c.body.token) ?? refuse(-2103, '设备申请已失效，请重新申请');
      return { status: device.status };
    }),

    'POST api/v1/device/list': sends({}, 'status pageNo pageSize', c => {
      const { status, pageNo = 1, pageSize = 20 } = c.body;
      const devices = c.db.all<Device>('device').filter(device => !status || status.includes(device.status));
      // Reversed before it is cut into pages, so the order runs on from page to page. Pages count
      // from 1: page 2 of 20 takes places 20 to 39, and a page past the end is empty.
      const page = devices.toReversed().slice((pageNo - 1) * pageSize, pageNo * pageSize);
      // Looks up the staff by mobile and takes the first match; a number that belongs to nobody
      // gives 0.
      const sysflagOf = (mobile: string) => c.db.where<Staff>('staff', 'mobile', mobile)[0]?.sysflag ?? 0;
      return { rows: page.map(device => ({ ...device, staffSysflag: sysflagOf(device.mobile) })) };
    }),

    'POST api/v1/device/approve': admin(
      sends(
        { id: '设备' },
        '',
        decide('pending', '批准', c => ({
          status: 'approved',
          approveAt: now(c),
          approveByName: c.user.name,
        })),
      ),
    ),
    'POST api/v1/device/reject': admin(
      sends(
        { id: '设备' },
        '',
        decide('pending', '拒绝', c => ({
          status: 'rejected',
          approveAt: now(c),
          approveByName: c.user.name,
        })),
      ),
    ),
    'POST api/v1/device/revoke': admin(
      sends(
        { id: '设备', revokeReason: '撤销原因' },
        '',
        decide('approved', '撤销', ({ body: { revokeReason } }) =>
          revokeReason.length > 100 ? refuse(1, '撤销原因不正确') : { status: 'revoked', revokeReason },
        ),
      ),
    ),
  },
});
