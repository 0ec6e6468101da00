import type { ReportableItem, WorkOrder, WorkOrderApi } from '@/api/WorkOrderApi';
import type { Facts } from '@/components/editor/openLines';
import { qtyOf } from '@/components/values/quantity';

/** A work order with the pieces that it is about. */
export type WorkPieces = { work: WorkOrder; pieces: ReportableItem[] };

export async function readWorkPieces(api: WorkOrderApi, id: number): Promise<WorkPieces> {
  const [work, pieces] = await Promise.all([api.getById(id), api.reportableItems(id)]);
  return { work, pieces };
}

export const unreported = ({ pieces }: WorkPieces) => pieces.filter(({ reported }) => !reported);

/** Whose wages it is about, and at which price. */
export const wageFacts = ({ assigneeName, unitPrice }: WorkOrder): Facts => ({
  工人: assigneeName,
  工价: `¥${qtyOf(unitPrice)}`,
});
