import type { ReportableItem, WorkOrder, WorkOrderApi } from '@/api/WorkOrderApi';

/** A work order with the pieces that it is about. */
export type WorkPieces = { work: WorkOrder; pieces: ReportableItem[] };

export async function readWorkPieces(api: WorkOrderApi, id: number): Promise<WorkPieces> {
  const [work, pieces] = await Promise.all([api.getById(id), api.reportableItems(id)]);
  return { work, pieces };
}
