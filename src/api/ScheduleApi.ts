import { singleton } from '@/app/storeContainer';
import { type ApiReply, BaseApi, pathId } from '@/services/http';
import { ifFilled, ifSet, json, type OrderBy, type Paging, paged, pageOf } from './query';
import type { PageData } from './readPage';
import type { Id } from './records';
import {
  type ScheduleRecord,
  type ScheduleSourceLineVO,
  type ScheduleStatus,
  type SourceLineRecord,
  type SourceStyleRecord,
  toAvailableSalesOrder,
  toScheduleVO,
  toSourceLineVO,
  toSourceStyleVO,
} from './ScheduleVO';
import type { StyleColorSizes } from './Style';

export type ScheduleQuery = Paging & {
  scheduleCode?: string;
  styleCode?: string;
  productionOrderCode?: string;
  status?: ScheduleStatus;
  dateFrom?: string;
  dateTo?: string;
  scheduleTimeFrom?: string;
  scheduleTimeTo?: string;
  orderBy?: OrderBy;
};

/** Days of production, "YYYY-MM-DD". */
type ProductionDays = { prodateFrom?: string | null; prodateTo?: string | null };

export type NewSchedule = {
  styleId: number;
  styleCode?: string;
  styleName?: string;
  planQty: number;
  planDeliveryDate?: string | null;
  remark?: string | null;
  sourceItems: { salesOrderId: number; salesOrderLineId: number; planQty: number }[];
};

const LINES_PER_PAGE = 200;

/** The data of a successful reply, else the server's text or this one as an error. */
function read<T>(reply: ApiReply<T>, failure: string) {
  // A web page or an empty body arrives here as well.
  if (reply?.code !== 0 || reply.data == null) throw new Error(reply?.msg || failure);
  return reply.data;
}

function readRows<Row, VO>(data: PageData<Row>, toVO: (row: Row) => VO) {
  const rows = (data.rows ?? []).map(toVO);
  return { rows, total: Number(data.count ?? rows.length) };
}

const schedulePath = (id: Id) => `api/v1/schedules/${pathId(id)}`;

/** Gives plain view records, and fails with the server's text or one of its own. */
@singleton()
export class ScheduleApi extends BaseApi {
  async list({ pageNo = 1, pageSize = 20, ...filters }: ScheduleQuery = {}) {
    const reply = await this.post<PageData<ScheduleRecord>>(
      'api/v1/schedules/list',
      paged({ pageNo, pageSize, ...filters }),
      json,
    );
    return readRows(read(reply, '查询排产单列表失败'), toScheduleVO);
  }

  async listAvailableSalesOrders(styleId: number, scheduleId?: number | null) {
    const reply = await this.post<SourceLineRecord[] | PageData<SourceLineRecord>>(
      'api/v1/schedules/available-sales-orders/list',
      { styleId, ...ifSet({ scheduleId }, 'scheduleId') },
      json,
    );
    const data = read(reply, '查询可参与排产销售订单失败');
    return (Array.isArray(data) ? data : (data.rows ?? [])).map(toAvailableSalesOrder);
  }

  async listSourceStyles(query: Paging & ProductionDays & { styleCode?: string; orderBy?: OrderBy }) {
    const { pageNo = 1, pageSize = 20, ...filters } = query;
    const reply = await this.post<PageData<SourceStyleRecord>>(
      'api/v1/schedules/source-orders/styles/list',
      paged({ pageNo, pageSize, ...filters }),
      json,
    );
    return readRows(read(reply, '查询待排产列表失败'), toSourceStyleVO);
  }

  async createFromStyle(
    styleId: number,
    { planDeliveryDate = null, remark = null }: Pick<NewSchedule, 'planDeliveryDate' | 'remark'> = {},
  ) {
    const path = `api/v1/schedules/create-from-style/${pathId(styleId)}`;
    const reply = await this.post<ScheduleRecord>(path, { planDeliveryDate, remark }, json);
    return toScheduleVO(read(reply, '按款生成排产单失败'));
  }

  async create(input: NewSchedule) {
    const body = { ...input, remark: input.remark ?? null };
    return toScheduleVO(
      read(await this.post<ScheduleRecord>('api/v1/schedules', body, json), '新建排产单失败'),
    );
  }

  async convertToProduction(scheduleId: Id) {
    const reply = await this.post<ScheduleRecord>(`${schedulePath(scheduleId)}/convert`, {}, json);
    return toScheduleVO(read(reply, '转生产失败'));
  }

  async voidSchedule(scheduleId: Id) {
    const reply = await this.post(`${schedulePath(scheduleId)}/void`, {}, json);
    if (reply?.code !== 0) throw new Error(reply?.msg || '作废排产单失败');
  }

  /** Voids the production order that came of the schedule, which then waits for production again. */
  async voidProductionOrder(scheduleId: Id) {
    const { productionOrderId } = await this.getById(scheduleId);
    if (!productionOrderId) throw new Error('未找到可作废的生产单');
    const reply = await this.post<ScheduleRecord>(
      `api/v1/orders/${pathId(productionOrderId)}/void`,
      {},
      json,
    );
    return toScheduleVO(read(reply, '作废生产单失败'));
  }

  /** All lines of the style, however many pages they fill. */
  async listSourceOrderLines(styleId: number, days: ProductionDays = {}) {
    const lines: ScheduleSourceLineVO[] = [];
    for (let pageNo = 1; ; pageNo += 1) {
      const reply = await this.post<PageData<SourceLineRecord>>(
        'api/v1/schedules/source-orders/lines/list',
        {
          styleId,
          ...ifFilled(days, 'prodateFrom', 'prodateTo'),
          orderBy: 'd.id ASC',
          ...pageOf({ pageNo, pageSize: LINES_PER_PAGE }),
        },
        json,
      );
      const { rows, total } = readRows(read(reply, '查询可排产明细失败'), toSourceLineVO);
      lines.push(...rows);
      if (rows.length < LINES_PER_PAGE || lines.length >= total) return lines;
    }
  }

  async getStyleColorSizes(styleId: Id) {
    const path = `api/v1/styles/${pathId(styleId)}/colorsizes`;
    const { colors, sizes } = read(await this.get<StyleColorSizes>(path), '获取款号颜色尺码失败');
    return { colors: colors ?? [], sizes: sizes ?? [] };
  }

  async getById(scheduleId: Id) {
    const reply = await this.get<ScheduleRecord>(schedulePath(scheduleId));
    return toScheduleVO(read(reply, '查询排产单详情失败'));
  }
}
