import type { FabricProcessOrderApi } from '@/api/FabricProcessOrderApi';
import type { FabricProcessOrder } from '@/api/ProductionOrder';
import type { Tone } from '@/components/basic/StatusTag';
import { told } from '@/components/load/filledUp';
import { clean } from '@/components/values/number';
import { qtyOf } from '@/components/values/quantity';

export type FabricProcessAction = 'return' | 'complete' | 'void';

type StatusLook = { label: string; tone: Tone; actions: FabricProcessAction[] };

const open: FabricProcessAction[] = ['return', 'complete', 'void'];

const looks: Record<string, StatusLook | undefined> = {
  PROCESSING: { label: '加工中', tone: 'primary', actions: open },
  PARTIAL_COMPLETED: { label: '部分完成', tone: 'warning', actions: open },
  COMPLETED: { label: '已完成', tone: 'success', actions: [] },
  CANCELLED: { label: '已作废', tone: 'neutral', actions: [] },
};

export function fabricProcessLook({ status }: Pick<FabricProcessOrder, 'status'>): StatusLook {
  const key = status || 'PROCESSING';
  return looks[key] ?? { label: key, tone: 'neutral', actions: ['void'] };
}

/** The order as it stands by now. Its own reply may tell less than its production order does: the rest stays as known. */
export async function readAgain(
  api: Pick<FabricProcessOrderApi, 'getFabricProcessOrderDetail'>,
  known: FabricProcessOrder,
): Promise<FabricProcessOrder> {
  return { ...known, ...told(await api.getFabricProcessOrderDetail(known.id)) };
}

/** What the factory still has. */
export const remainingQty = ({
  totalQty,
  completedQty,
}: Pick<FabricProcessOrder, 'totalQty' | 'completedQty'>) =>
  Math.max(0, clean(qtyOf(totalQty) - qtyOf(completedQty)));
