/*
 * Seeds the processes and then the workers, who pick their skills from them; the departments must
 * exist already, as the work groups are chosen among them.
 */
import type { Ctx } from '../core/domain.ts';
import { amount, mobile, personName, series, upTo, words } from '../core/seed.ts';
import type { Department } from './people.ts';
import type { Process, Worker } from './workers.ts';

/**
 * Each line is a process and its category, followed by the processes below it, if any.
 */
const PROCESSES = [
  '裁剪 CUTTING 拉布 开裁 分包',
  '缝制 SEWING 合肩 上领 上袖 合侧缝 上拉链 卷边',
  '后整 FINISHING 锁眼 钉扣 剪线 整烫 包装',
  '印花 SPECIAL 数码印 胶印',
  '绣花 SPECIAL',
  '水洗 SPECIAL',
  '压褶 SPECIAL',
  '质检 FINISHING 查衫',
];

function seedProcesses(c: Ctx) {
  for (const line of PROCESSES) {
    const [name, category, ...parts] = words(line);
    const { id } = c.db.add<Process>('process', { name, category, flag: 1 });
    for (const part of parts) c.db.add<Process>('process', { name: part, category, flag: 1, parentId: id });
  }
  // With flag 0 it is in the table but is never given to a worker below.
  c.db.add<Process>('process', { name: '手工缝', category: 'SEWING', flag: 0 });
}

export function seedWorkers(c: Ctx) {
  seedProcesses(c);
  const random = series(c, 'worker');
  const processes = c.db.all<Process>('process').filter(({ flag }) => flag === 1);
  const groups = c.db.all<Department>('department').filter(({ name }) => name.endsWith('组'));
  const count = amount(c, 50);
  for (const n of upTo(count)) {
    // Draws one to three times; a repeated process collapses in the set, so a worker may end up
    // with fewer.
    const skills = new Set(upTo(random.int(1, 3)).map(() => random.pick(processes).id));
    // Number 11 has eight processes at once. Number 10 has no type, status or group, so a search
    // for ACTIVE workers passes it by. With amounts of 50 and 5, numbers 46 to 50 are inactive.
    c.db.add<Worker>('worker', {
      workerCode: c.db.nextCode('W', 3),
      name: personName(n + 120),
      phone: random.chance(0.9) ? mobile(n + 500) : undefined,
      processIds: n === 11 ? processes.slice(0, 8).map(({ id }) => id) : [...skills],
      ...(n !== 10 && {
        workerType: random.chance(0.8) ? 'REGULAR' : 'TEMPORARY',
        status: n > count - amount(c, 5) ? 'INACTIVE' : 'ACTIVE',
        workGroupId: random.pick(groups).id,
      }),
    });
  }
}
