import type {
  FabricPreprocess,
  FabricProcessOrder,
  ProcessItem,
  ProcessMetric,
  ProductionOrder,
  ProductionOrderStatus,
} from '@/api/ProductionOrder';
import type { MaterialType } from '@/api/records';
import { materialTypeText } from '@/components/material/materialKind';
import { qtyOf, sumQty } from '@/components/values/quantity';

/** Finished, under way, planned but not begun, and not due at all. */
type VisualState = 'green' | 'blue' | 'orange' | 'gray';

type Day = string | null;

type Chip = {
  label: string;
  planQty: number | null;
  /** Nothing when it is not known. */
  doneQty: number | null;
  visualState: VisualState;
};

export type MaterialChip = Chip & {
  kind: 'material';
  materialType: MaterialType;
  /** Bought for a factory to work with: these figures are those of the purchases. */
  isConsigned?: boolean;
  dates: { purchaseDate: Day; inboundDate: Day; requisitionDate: Day; consignPlanArrivalDate?: Day };
};

type SentAndReceived = { sendDate: Day; receiveDate: Day };

export type PreprocessChip = Chip & {
  kind: 'preprocess';
  dates: SentAndReceived;
  preprocessItemId: number | null;
  preprocessFactoryId: number | null;
  preprocessFactoryName: string | null;
  preprocessUnitPrice: number | null;
  /** So much fabric has been given to factories. */
  givenQty: number;
  /** All that were ever given out; the figures leave the voided ones out. */
  matchedFabricOrders: FabricProcessOrder[];
};

export type ProcessChip = Chip & {
  kind: 'process';
  dates: SentAndReceived;
  processId: number;
  inProgressQty: number;
};

/** One step of an order on its way from material to garment. */
export type ProductionDisplayChip = MaterialChip | PreprocessChip | ProcessChip;

const trimmed = (text: string | null | undefined) => text?.trim() ?? '';

export function inferMaterialVisualState(plan: number, done: number): VisualState {
  if (plan > 0 && done >= plan) return 'green';
  if (done > 0) return 'blue';
  return plan > 0 ? 'orange' : 'gray';
}

const materials = [
  { type: 'FABRIC', prefix: 'fabric', node: 'hasFabricPurchaseNode' },
  { type: 'ACCESSORY', prefix: 'accessory', node: 'hasAccessoryPurchaseNode' },
] as const;

export function buildMaterialChips(order: ProductionOrder): MaterialChip[] {
  const isUsed = (type: MaterialType) =>
    order.materialItems?.some(({ materialType }) => materialType?.toUpperCase() === type);
  return materials
    .filter(({ type, node }) => order[node] === 1 || isUsed(type))
    .map(({ type, prefix }) => {
      const plan = qtyOf(order[`${prefix}PurchaseSuggestedQty`]);
      const done = qtyOf(order[`${prefix}PickedQty`]);
      return {
        kind: 'material',
        materialType: type,
        label: materialTypeText(type),
        planQty: plan > 0 ? plan : null,
        doneQty: done > 0 ? done : null,
        visualState: inferMaterialVisualState(plan, done),
        dates: {
          purchaseDate: order[`${prefix}FirstPurchaseDate`] ?? null,
          inboundDate: order[`${prefix}LastInboundDate`] ?? null,
          requisitionDate: order[`${prefix}FirstRequisitionDate`] ?? null,
        },
      };
    });
}

/** One without a name goes out under this one, and is found by it. */
const methodOf = (name: string | null | undefined) => trimmed(name) || '面料加工';

function buildPreprocessChip(order: ProductionOrder, item: FabricPreprocess): PreprocessChip {
  const method = methodOf(item.preprocessMethodName);
  const matched =
    order.fabricProcessOrders?.filter(({ processName }) => methodOf(processName) === method) ?? [];
  const made = matched.filter(({ status }) => status !== 'CANCELLED');
  const givenQty = sumQty(made, ({ totalQty }) => totalQty);
  const plan = made.length ? givenQty : qtyOf(order.totalQty);
  const done = sumQty(made, ({ completedQty }) => completedQty);
  const price = item.unitPrice === '' ? Number.NaN : Number(item.unitPrice ?? Number.NaN);
  return {
    kind: 'preprocess',
    label: method,
    planQty: plan > 0 ? plan : null,
    doneQty: made.length ? done : null,
    visualState: inferMaterialVisualState(plan, done),
    dates: {
      sendDate: made[0]?.actualSendDate ?? null,
      receiveDate: made[0]?.actualCompleteDate ?? null,
    },
    preprocessItemId: item.id || null,
    preprocessFactoryId: item.factoryId ?? null,
    preprocessFactoryName: item.factoryName ?? null,
    preprocessUnitPrice: Number.isFinite(price) ? price : null,
    givenQty,
    matchedFabricOrders: matched,
  };
}

export const buildPreprocessChips = (order: ProductionOrder) =>
  (order.fabricPreprocessList ?? [])
    .toSorted((a, b) => (a.sortOrder ?? 0) - (b.sortOrder ?? 0))
    .map(item => buildPreprocessChip(order, item));

type Process = Pick<ProcessItem, 'processId' | 'processName'> & { sequence: number };

/** The order's own route, else its style's, without steps that belong to another one. */
function normalizeProcessList(order: ProductionOrder): Process[] {
  const items = order.snapshotItems?.length ? order.snapshotItems : (order.processRouteItems ?? []);
  return items
    .filter(({ processName }) => trimmed(processName))
    .map((item, position) => ({
      processId: item.processId,
      processName: trimmed(item.processName),
      sequence: item.sequence ?? position + 1,
      parentProcessName: trimmed(item.parentProcessName),
    }))
    .filter(({ parentProcessName }) => !parentProcessName)
    .toSorted((a, b) => a.sequence - b.sequence);
}

const getProcessMetricKey = ({ processId, sequence, processName }: Partial<Process>) =>
  `${processId ?? ''}-${sequence ?? ''}-${processName ?? ''}`;

function inferProcessVisualState(
  status: ProductionOrderStatus,
  metric: ProcessMetric,
  position: number,
): VisualState {
  if (status === 'CANCELLED') return 'gray';
  // Nothing was cut yet, so there are no figures to go by; an empty one says that something was.
  if (!('inProgressQty' in metric)) {
    if (status === 'COMPLETED') return 'green';
    return position === 0 && (status === 'IN_PROGRESS' || status === 'ORDERED') ? 'blue' : 'gray';
  }
  const task = qtyOf(metric.taskCount);
  const done = qtyOf(metric.completedCount);
  if (task === 0) return 'gray';
  if (done >= task) return 'green';
  return qtyOf(metric.inProgressQty) > 0 || done > 0 ? 'blue' : 'orange';
}

export const buildProcessChips = (order: ProductionOrder) =>
  normalizeProcessList(order).map((process, position): ProcessChip => {
    const metric: ProcessMetric = order.processMetrics?.[getProcessMetricKey(process)] ?? {
      taskCount: order.totalQty ?? 0,
    };
    const { completedCount, firstSentDate, lastReceivedDate } = metric;
    return {
      kind: 'process',
      label: process.processName,
      processId: process.processId,
      planQty: qtyOf(metric.taskCount),
      doneQty: completedCount == null ? null : qtyOf(completedCount),
      inProgressQty: qtyOf(metric.inProgressQty),
      visualState: inferProcessVisualState(order.status, metric, position),
      dates: { sendDate: firstSentDate ?? null, receiveDate: lastReceivedDate ?? null },
    };
  });

export const getProductionDisplayChips = (order: ProductionOrder): ProductionDisplayChip[] => [
  ...buildMaterialChips(order),
  ...buildPreprocessChips(order),
  ...buildProcessChips(order),
];
