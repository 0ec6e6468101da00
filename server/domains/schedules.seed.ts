import { addDays } from '../core/days.ts';
import type { Ctx } from '../core/domain.ts';
import { amount, series, upTo } from '../core/seed.ts';
import type { ProductionOrder } from './production.ts';
import type { SalesLine } from './salesLines.ts';
import type { Schedule } from './schedules.ts';
import { colorsOf, type Style, sizesOf } from './styles.ts';

const ALL_LINES = 650;
/** Of the first style: more than two pages of two hundred. */
const MANY = 450;

export function seedSchedules(c: Ctx) {
  const random = series(c, 'salesLine');
  const styles = c.db.where<Style>('style', 'flag', 0);
  let salesOrderId = 0;

  /** Customers order five lines at a time, some without saying which colour or size. */
  const addLine = (style: Style, daysAgo: number, more: Partial<SalesLine> = {}) => {
    const count = c.db.all('salesLine').length;
    if (count % 5 === 0) salesOrderId = c.db.nextId('salesOrder');
    const takeTime = `${addDays(c.today, -daysAgo)}T08:${String(count % 60).padStart(2, '0')}:00`;
    return c.db.add<SalesLine>('salesLine', {
      salesOrderId,
      orderNo: 20_000 + Math.floor(count / 5),
      takeTime,
      styleId: style.id,
      prodate: count % 13 ? addDays(c.today, 20 - (daysAgo % 60)) : undefined,
      styleColorId: count % 23 === 7 ? undefined : random.pick(colorsOf(c, style)).sid,
      sizeId: count % 23 === 7 || count % 31 === 9 ? undefined : random.pick(sizesOf(c, style)).sid,
      qty: random.int(2, 40) * 5,
      ...more,
    });
  };

  const addSchedule = (lines: SalesLine[], day: string, more: Partial<Schedule> = {}) => {
    const schedule = c.db.add<Schedule>('schedule', {
      scheduleCode: c.db.nextCode('PC'),
      bizDate: day,
      scheduleTime: `${day} 10:15:00`,
      styleId: lines[0].styleId,
      planDeliveryDate: random.chance(0.8) ? addDays(day, random.int(30, 60)) : undefined,
      status: 'PENDING_PRODUCTION',
      productionOrderId: 0,
      remark: random.chance(0.2) ? '客户要求分批交货' : undefined,
      sourceItems: lines.map(({ id, qty }) => ({ salesOrderLineId: id, planQty: qty })),
      ...more,
    });
    for (const line of lines) c.db.change(line, { scheduleId: schedule.id });
  };

  for (const order of scheduledOrders(c)) {
    const style = c.db.get<Style>('style', order.styleId);
    const lines = order.skus.map(({ colorId, sizeId, qty }) =>
      addLine(style, 80, { styleColorId: colorId, sizeId, qty }),
    );
    addSchedule(lines, addDays(order.orderDate, -2), {
      status: 'CONVERTED',
      productionOrderId: order.id,
      planDeliveryDate: order.planDeliveryDate,
      orderTime: `${order.orderDate} 14:05:00`,
      orderUserName: c.user.name,
    });
  }

  const waiting = amount(c, 24);
  for (const [i, style] of styles.slice(0, waiting + amount(c, 4)).entries()) {
    const lines = upTo(i % 4 ? 1 : 2).map(() => addLine(style, 30 - i));
    addSchedule(lines, addDays(c.today, i - 28), {
      status: i < waiting ? 'PENDING_PRODUCTION' : 'PENDING_PRODUCTION_AGAIN',
    });
  }

  for (const n of upTo(amount(c, MANY))) addLine(styles[0], 29 - (n % 30));
  const others = styles.slice(amount(c, 12), amount(c, 34));
  for (let i = 0; c.db.all('salesLine').length < amount(c, ALL_LINES); i++) {
    addLine(others[i % others.length], 20 - (i % 20));
  }
}

/** Recent orders that came of a schedule: those with the fewest colours and sizes. */
function scheduledOrders(c: Ctx) {
  const recent = c.db
    .all<ProductionOrder>('productionOrder')
    .filter(({ orderDate, ended }) => ended !== 'CANCELLED' && orderDate > addDays(c.today, -80))
    .filter(({ skus, orderCode }) => skus.length > 0 && orderCode !== 'SC0202');
  return recent
    .toSorted((a, b) => a.skus.length - b.skus.length)
    .slice(0, amount(c, 18))
    .sort((a, b) => a.id - b.id);
}
