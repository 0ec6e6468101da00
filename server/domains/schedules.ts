import { now } from '../core/days.ts';
import { type Ctx, domain, type Row, refuse, total } from '../core/domain.ts';
import { named } from '../core/links.ts';
import { eq, from, like, list, one, until } from '../core/routes.ts';
import { lines, sends } from '../core/sends.ts';
import { endOrder } from './production.ts';
import { addOrder } from './productionRules.ts';
import { freeLines, lineOf, pendingSchedule, stylePicture } from './salesLines.ts';
import { seedSchedules } from './schedules.seed.ts';

export interface Schedule extends Row {
  scheduleCode: string;
  bizDate: string;
  styleId: number;
  planDeliveryDate?: string;
  status: 'PENDING_PRODUCTION' | 'CONVERTED' | 'PENDING_PRODUCTION_AGAIN';
  /** 0 for none. */
  productionOrderId: number;
  remark?: string;
  scheduleTime: string;
  orderTime?: string;
  orderUserName?: string;
  sourceItems: { id: number; salesOrderLineId: number; planQty: number }[];
}

function showSchedule(schedule: Schedule, c: Ctx) {
  const { id, styleId, planDeliveryDate, sourceItems } = schedule;
  return {
    ...named(c, schedule),
    ...stylePicture(c, styleId),
    planDeliveryDate: planDeliveryDate && id % 2 ? `${planDeliveryDate}T00:00:00` : planDeliveryDate,
    planQty: total(sourceItems.map(({ planQty }) => planQty)),
    hasNewOrdersAvailable: freeLines(c, styleId).length > 0,
    sourceItems: sourceItems.map(item => {
      const { salesOrderId, orderNo, takeTime, styleColorId, sizeId, qty } = lineOf(c, item);
      return {
        ...item,
        ...named(c, { salesOrderId, orderNo, takeTime, styleId, styleColorId, sizeId, qty }),
      };
    }),
  };
}

interface Form extends Pick<Schedule, 'styleId' | 'planDeliveryDate' | 'remark'> {
  sourceItems: Pick<Schedule['sourceItems'][0], 'salesOrderLineId' | 'planQty'>[];
}

/** Puts lines into the style's waiting schedule, or into a new one. */
function addToSchedule(c: Ctx, { styleId, planDeliveryDate, remark, sourceItems }: Form) {
  const lines = sourceItems.map(item => lineOf(c, item));
  if (lines.some(({ scheduleId }) => scheduleId)) refuse(-6, '明细已被排产');
  if (lines.some(line => line.styleId !== styleId)) refuse(1, '明细不正确');
  const items = sourceItems.map(({ salesOrderLineId, planQty }) => ({ salesOrderLineId, planQty }));
  const waiting = pendingSchedule(c, styleId);
  const schedule = waiting
    ? c.db.change(waiting, {
        planDeliveryDate: planDeliveryDate ?? waiting.planDeliveryDate,
        remark: remark ?? waiting.remark,
        sourceItems: [...waiting.sourceItems, ...items],
      })
    : c.db.add<Schedule>('schedule', {
        scheduleCode: c.db.nextCode('PC'),
        bizDate: c.today,
        scheduleTime: now(c),
        styleId,
        planDeliveryDate,
        remark,
        status: 'PENDING_PRODUCTION',
        productionOrderId: 0,
        sourceItems: items,
      });
  for (const line of lines) c.db.change(line, { scheduleId: schedule.id });
  return showSchedule(schedule, c);
}

function unconverted(c: Ctx) {
  const schedule = c.db.get<Schedule>('schedule', c.params.id);
  return schedule.status === 'CONVERTED' ? refuse(-6, '排产单已转生产') : schedule;
}

/** The pieces of a schedule by colour and size; lines without them go to 0. */
function piecesOf(c: Ctx, { sourceItems }: Schedule) {
  const pieces = new Map<string, { colorId: number; sizeId: number; qty: number }>();
  for (const item of sourceItems) {
    const { styleColorId: colorId = 0, sizeId = 0 } = lineOf(c, item);
    const qty = (pieces.get(`${colorId} ${sizeId}`)?.qty ?? 0) + item.planQty;
    pieces.set(`${colorId} ${sizeId}`, { colorId, sizeId, qty });
  }
  return [...pieces.values()];
}

function convert(c: Ctx) {
  const schedule = unconverted(c);
  const { styleId, planDeliveryDate, remark } = schedule;
  const order = addOrder(c, {
    styleId,
    planDeliveryDate,
    remark,
    isUrgent: 0,
    orderDate: c.today,
    merchandiserId: c.user.id,
    skus: piecesOf(c, schedule),
  });
  const made = { productionOrderId: order.id, orderTime: now(c), orderUserName: c.user.name };
  return showSchedule(c.db.change(schedule, { ...made, status: 'CONVERTED' }), c);
}

export default domain({
  tables: { schedule: '排产单' },
  seed: seedSchedules,
  routes: {
    'POST api/v1/schedules/list': list(
      'schedule',
      {
        status: eq('status'),
        scheduleCode: like('scheduleCode'),
        styleCode: like('styleCode'),
        productionOrderCode: like('productionOrderCode'),
        dateFrom: from('bizDate'),
        dateTo: until('bizDate'),
        scheduleTimeFrom: from('scheduleTime'),
        scheduleTimeTo: until('scheduleTime'),
      },
      showSchedule,
    ),
    'GET api/v1/schedules/:id': one('schedule', showSchedule),
    'POST api/v1/schedules': sends(
      {
        styleId: '款式',
        sourceItems: lines(
          '排产明细',
          { salesOrderLineId: '销售明细', '>planQty': '排产数量' },
          'salesOrderId',
        ),
      },
      'planDeliveryDate remark styleCode styleName planQty',
      c => addToSchedule(c, c.body),
    ),
    'POST api/v1/schedules/:id/convert': convert,
    'POST api/v1/schedules/:id/void': c => {
      const schedule = unconverted(c);
      for (const item of schedule.sourceItems) c.db.change(lineOf(c, item), { scheduleId: undefined });
      c.db.remove(schedule);
    },
    'POST api/v1/orders/:id/void': c => {
      return showSchedule(endOrder(c, c.params.id, 'CANCELLED') ?? refuse(404, '排产单不存在或已删除'), c);
    },
    'POST api/v1/schedules/create-from-style/:id': sends({}, 'planDeliveryDate remark', c => {
      const lines = freeLines(c, c.params.id);
      if (lines.length === 0) refuse(-6, '没有可排产的明细');
      const sourceItems = lines.map(({ id, qty }) => ({ salesOrderLineId: id, planQty: qty }));
      return addToSchedule(c, { ...c.body, styleId: c.params.id, sourceItems });
    }),
  },
});
