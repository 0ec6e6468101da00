/*
 * Seeds devices for one account set per server. Status and application date follow from the
 * running number, while the remark and the last login are drawn at random.
 */
import { addDays } from '../core/days.ts';
import type { Ctx } from '../core/domain.ts';
import { amount, mobile, series, upTo } from '../core/seed.ts';
import type { Device } from './devices.ts';

const STATUSES = ['approved', 'pending', 'approved', 'rejected', 'revoked'] as const;

export function seedDevices(c: Ctx) {
  const random = series(c, 'device');
  for (const n of upTo(amount(c, 20))) {
    // Approved stands twice among the five, so two in five devices are approved.
    const status = STATUSES[n % 5];
    const applied = addDays(c.today, n - 30);
    // Pending devices have no decision yet; revoked ones keep theirs, since they had been approved
    // before.
    const decided = status === 'pending' ? {} : { approveAt: `${applied} 16:30:00`, approveByName: '张三' };
    // The minute is 10 + n, which is valid up to n = 49.
    c.db.add<Device>('device', {
      token: `device-${c.server}-seed-${n}`,
      unitId: c.server === 'A' ? 8 : 12,
      mobile: mobile(n),
      clientType: n % 7 === 0 ? 'web' : 'app',
      remark: random.pick(['车间平板', '仓库平板', '工作手机', '裁床平板']),
      status,
      applyAt: `${applied} 09:${String(10 + n)}:00`,
      ...decided,
      ...(status === 'approved' && { lastLoginAt: `${addDays(c.today, -random.int(0, 3))} 08:12:00` }),
      ...(status === 'revoked' && { revokeReason: '设备遗失' }),
    });
  }
}
