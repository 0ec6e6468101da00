import { type Ctx, domain, type Row, total } from '../core/domain.ts';
import { named } from '../core/links.ts';
import { eq, from, like, list, until } from '../core/routes.ts';
import { imageUrl } from './documents.ts';
import type { Schedule } from './schedules.ts';
import type { Style } from './styles.ts';

/** Garments that a customer has ordered. */
export interface SalesLine extends Row {
  salesOrderId: number;
  orderNo: number;
  /** "2024-05-01T08:00:00" */
  takeTime: string;
  prodate?: string;
  styleId: number;
  styleColorId?: number;
  sizeId?: number;
  qty: number;
  scheduleId?: number;
}

export const freeLines = (c: Ctx, styleId: number) =>
  c.db.where<SalesLine>('salesLine', 'styleId', styleId).filter(({ scheduleId }) => !scheduleId);

export const pendingSchedule = (c: Ctx, styleId: number) =>
  c.db.where<Schedule>('schedule', 'styleId', styleId).find(({ status }) => status === 'PENDING_PRODUCTION');

export const lineOf = (c: Ctx, { salesOrderLineId }: { salesOrderLineId: number }) =>
  c.db.get<SalesLine>('salesLine', salesOrderLineId);

function showLine({ id, ver, scheduleId, ...line }: SalesLine, c: Ctx) {
  const pendingScheduleId = pendingSchedule(c, line.styleId)?.id;
  return {
    ...named(c, { salesOrderLineId: id, ...line }),
    occupied: Boolean(scheduleId),
    hasPendingSchedule: Boolean(pendingScheduleId),
    pendingScheduleId,
  };
}

export function stylePicture(c: Ctx, styleId: number) {
  const styleCenterDocIds = c.db.find<Style>('style', styleId)?.centerDocIds;
  return { styleCenterDocIds, styleImageUrl: imageUrl(c, styleCenterDocIds) };
}

/** Styles that customers have ordered and nobody has scheduled. */
function sourceStyles(c: Ctx) {
  const { prodateFrom = '', prodateTo } = c.request.body as Record<string, string | undefined>;
  const lines = c.db
    .all<SalesLine>('salesLine')
    .filter(({ scheduleId, prodate = '' }) => !scheduleId && prodate >= prodateFrom)
    .filter(({ prodate = '' }) => !prodateTo || prodate <= prodateTo);
  return [...Map.groupBy(lines, ({ styleId }) => styleId)].map(([styleId, ofStyle]) => ({
    styleId,
    orderCount: new Set(ofStyle.map(({ salesOrderId }) => salesOrderId)).size,
    lineCount: ofStyle.length,
    totalQty: total(ofStyle.map(({ qty }) => qty)),
  }));
}

/** Lines of which nothing is in production, those in a waiting schedule included. */
const openLines = (c: Ctx) =>
  c.db
    .all<SalesLine>('salesLine')
    .filter(({ scheduleId }) => c.db.find<Schedule>('schedule', scheduleId)?.status !== 'CONVERTED');

export default domain({
  tables: { salesLine: '销售明细' },
  routes: {
    'POST api/v1/schedules/source-orders/styles/list': list(
      sourceStyles,
      { styleCode: like('styleCode'), prodateFrom: () => true, prodateTo: () => true },
      (row, c) => {
        const pendingScheduleId = pendingSchedule(c, row.styleId)?.id;
        const hasPendingSchedule = Boolean(pendingScheduleId);
        return { ...named(c, row), ...stylePicture(c, row.styleId), hasPendingSchedule, pendingScheduleId };
      },
    ),
    'POST api/v1/schedules/source-orders/lines/list': list(
      openLines,
      { styleId: eq('styleId'), prodateFrom: from('prodate'), prodateTo: until('prodate') },
      showLine,
    ),
    'POST api/v1/schedules/available-sales-orders/list': list(
      openLines,
      { styleId: eq('styleId'), scheduleId: () => true },
      (line, c) => {
        const { scheduleId } = c.request.body as { scheduleId?: number };
        const selectedInCurrentSchedule = Boolean(scheduleId) && line.scheduleId === Number(scheduleId);
        return { ...showLine(line, c), selectedInCurrentSchedule };
      },
    ),
  },
});
