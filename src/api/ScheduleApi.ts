import { singleton } from '@/app/storeContainer';
import { BaseApi, pathId } from '@/services/http';
import { ifFilled, ifSet, json, type OrderBy, type Paging, paged, pageOf } from './query';
import { type ListOrPage, type PageData, readList, readPage } from './readPage';
import type { Id } from './records';
import {
  type ScheduleRecord,
  type ScheduleSourceLineVO,
  type ScheduleStatus,
  type SourceLineRecord,
  type SourceStyleRecord,
  toAvailableSalesOrder,
  toldText,
  toScheduleVO,
  toSourceLineVO,
  toSourceStyleVO,
} from './ScheduleVO';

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

type NewSchedule = {
  styleId: number;
  styleCode?: string;
  styleName?: string;
  planQty: number;
  planDeliveryDate?: string | null;
  remark?: string | null;
  sourceItems: { salesOrderId: number; salesOrderLineId: number; planQty: number }[];
};

const LINES_PER_PAGE = 200;

/** Every reply brings data; `failed` tells a failure that comes without words. */
const withData = (failed: string) => ({ failed, needsData: true });
const jsonWithData = (failed: string) => ({ ...json, ...withData(failed) });

function readRows<Row, VO>(data: PageData<Row>, toVO: (row: Row) => VO) {
  const { rows, total = rows.length } = readPage(data);
  return { rows: rows.map(toVO), total };
}

const schedulePath = (id: Id) => `api/v1/schedules/${pathId(id)}`;

/** Gives plain view records. */
@singleton()
export class ScheduleApi extends BaseApi {
  async list({ pageNo = 1, pageSize = 20, ...filters }: ScheduleQuery = {}) {
    const page = await this.post<PageData<ScheduleRecord>>(
      'api/v1/schedules/list',
      paged({ pageNo, pageSize, ...filters }),
      jsonWithData('查询排产单列表失败'),
    );
    return readRows(page, toScheduleVO);
  }

  async listAvailableSalesOrders(styleId: number, scheduleId?: number | null) {
    const data = await this.post<ListOrPage<SourceLineRecord>>(
      'api/v1/schedules/available-sales-orders/list',
      { styleId, ...ifSet({ scheduleId }, 'scheduleId') },
      jsonWithData('查询可参与排产销售订单失败'),
    );
    return readList(data).map(toAvailableSalesOrder);
  }

  async listSourceStyles(query: Paging & ProductionDays & { styleCode?: string; orderBy?: OrderBy }) {
    const { pageNo = 1, pageSize = 20, ...filters } = query;
    const page = await this.post<PageData<SourceStyleRecord>>(
      'api/v1/schedules/source-orders/styles/list',
      paged({ pageNo, pageSize, ...filters }),
      jsonWithData('查询待排产列表失败'),
    );
    return readRows(page, toSourceStyleVO);
  }

  async createFromStyle(
    styleId: number,
    { planDeliveryDate = null, remark = null }: Pick<NewSchedule, 'planDeliveryDate' | 'remark'> = {},
  ) {
    const path = `api/v1/schedules/create-from-style/${pathId(styleId)}`;
    const options = jsonWithData('按款生成排产单失败');
    return toScheduleVO(await this.post<ScheduleRecord>(path, { planDeliveryDate, remark }, options));
  }

  async create(input: NewSchedule) {
    const { styleCode, styleName, remark = null } = input;
    const body = { ...input, styleCode: toldText(styleCode), styleName: toldText(styleName), remark };
    const options = jsonWithData('新建排产单失败');
    return toScheduleVO(await this.post<ScheduleRecord>('api/v1/schedules', body, options));
  }

  async convertToProduction(scheduleId: Id) {
    const path = `${schedulePath(scheduleId)}/convert`;
    return toScheduleVO(await this.post<ScheduleRecord>(path, {}, jsonWithData('转生产失败')));
  }

  async voidSchedule(scheduleId: Id) {
    await this.post(`${schedulePath(scheduleId)}/void`, {}, { ...json, failed: '作废排产单失败' });
  }

  /** Voids the production order that came of the schedule, which then waits for production again. */
  async voidProductionOrder(scheduleId: Id) {
    const { productionOrderId } = await this.getById(scheduleId);
    if (!productionOrderId) throw new Error('未找到可作废的生产单');
    const path = `api/v1/orders/${pathId(productionOrderId)}/void`;
    return toScheduleVO(await this.post<ScheduleRecord>(path, {}, jsonWithData('作废生产单失败')));
  }

  /** All lines of the style, however many pages they fill. */
  async listSourceOrderLines(styleId: number, days: ProductionDays = {}) {
    const lines: ScheduleSourceLineVO[] = [];
    for (let pageNo = 1; ; pageNo += 1) {
      const page = await this.post<PageData<SourceLineRecord>>(
        'api/v1/schedules/source-orders/lines/list',
        {
          styleId,
          ...ifFilled(days, 'prodateFrom', 'prodateTo'),
          orderBy: 'd.id ASC',
          ...pageOf({ pageNo, pageSize: LINES_PER_PAGE }),
        },
        jsonWithData('查询可排产明细失败'),
      );
      const { rows, total } = readRows(page, toSourceLineVO);
      lines.push(...rows);
      if (rows.length < LINES_PER_PAGE || lines.length >= total) return lines;
    }
  }

  async getById(scheduleId: Id) {
    const options = withData('查询排产单详情失败');
    return toScheduleVO(await this.get<ScheduleRecord>(schedulePath(scheduleId), {}, options));
  }
}
