import { singleton } from '@/app/storeContainer';
import { BaseApi } from '@/services/http';
import { json } from './query';
import type { MaterialType } from './records';

/** What of a production order's material is bought for a factory to work with, and how far that has come. */
export type ConsignSummary = {
  materialTypes?: MaterialType[];
  datesByType?: {
    [type in MaterialType]?: {
      firstPurchaseDate?: string | null;
      latestInboundDate?: string | null;
      earliestPlanArrivalDate?: string | null;
    };
  };
  batchesByType?: { [type in MaterialType]?: { plannedQty: number; receivedQty: number }[] };
};

@singleton()
export class ConsignPurchaseApi extends BaseApi {
  /** The summaries by production order id; orders without consigned material have none. */
  async getSummaryByProductionOrders(ids: number[] = []) {
    const summaries = new Map<number, ConsignSummary>();
    if (ids.length === 0) return summaries;
    const data = await this.post<Record<string, ConsignSummary | null>>(
      '/api/v1/purchase/consign-orders/summary-by-prod-orders',
      ids,
      json,
    );
    for (const [id, summary] of Object.entries(data ?? {})) {
      if (summary && Number.isFinite(Number(id))) summaries.set(Number(id), summary);
    }
    return summaries;
  }
}
