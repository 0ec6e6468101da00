/*
 * Seeds to-do tasks for the current user. Status, texts and dates follow from remainders of the
 * running number, not from chance. Production orders have to exist beforehand, as some tasks quote
 * their codes.
 */
import { addDays } from '../core/days.ts';
import type { Ctx } from '../core/domain.ts';
import { amount, upTo, words } from '../core/seed.ts';
import type { Task } from './dashboard.ts';
import type { ProductionOrder } from './production.ts';

const TITLES = words('跟进面料到货 确认样衣 核对尺寸表 联系加工厂回货 安排尾期查货 补充辅料');

/** The administrator has tasks of each kind, everybody else none. */
export function seedTasks(c: Ctx) {
  const orders = c.db.all<ProductionOrder>('productionOrder').toReversed();
  const count = amount(c, 12);
  for (const n of upTo(count)) {
    const created = addDays(c.today, n - count - 1);
    // Divisibility by 4 is tested first, so a number 28 is DONE although 7 divides it too.
    const status = n % 4 === 0 ? 'DONE' : n % 7 === 0 ? 'CANCELLED' : 'PENDING';
    // With too few orders the source code simply stays undefined. Due days run from two days ago
    // to two days ahead, so that some tasks are overdue.
    c.db.add<Task>('task', {
      title: TITLES[n % 6],
      status,
      description: n % 3 ? '请在截止前处理，并把结果告诉跟单。' : undefined,
      sourceCode: n % 5 ? orders[n * 3]?.orderCode : undefined,
      dueDate: n % 6 ? `${addDays(c.today, (n % 5) - 2)} 18:00` : undefined,
      assigneeId: c.user.id,
      assignerName: n % 3 ? '李娜' : undefined,
      createdDate: `${created} 09:05:00`,
      doneDate: status === 'DONE' ? `${addDays(created, 1)} 15:40:00` : undefined,
      notes:
        n % 2 === 0
          ? [{ operatorName: '李娜', createdDate: `${created} 10:20:00`, content: '已电话沟通，等回复。' }]
          : undefined,
    });
  }
}
