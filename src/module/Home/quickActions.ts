/*
 * Holds the catalogue of shortcuts and keeps the user's choice of them on the device. Only keys
 * are stored, as a JSON array in the chosen order; reading looks each one up in the catalogue, so
 * labels, icons and targets come from the current code. A choice that cannot be read, or names
 * nothing known, gives way to the defaults.
 */
import type { Entry } from '@/components/basic/Tiles';
import { storage } from '@/platform/storage';

export type QuickAction = Entry & {
  /** Devices remember the user's choice by these. */
  key: string;
};

/** What the home tab can offer, in the order in which it is put to choice. */
export const QUICK_ACTIONS_CATALOG: readonly QuickAction[] = [
  {
    key: 'createPO',
    label: '新建生产单',
    icon: 'clipboard',
    tint: 'primary',
    opens: ['ProductionOrderCreate'],
  },
  {
    key: 'productionOrderList',
    label: '生产单管理',
    icon: 'bar-chart',
    tint: 'success',
    opens: ['ProductionOrderList'],
  },
  {
    key: 'pendingSchedule',
    label: '排产单',
    icon: 'clock',
    tint: 'accentCyan',
    opens: ['PendingScheduleList'],
  },
  { key: 'workOrder', label: '工单管理', icon: 'package', tint: 'accentPink', opens: ['WorkOrderList'] },
  { key: 'feiTicket', label: '菲票管理', icon: 'archive', tint: 'warning', opens: ['FeiTicketList'] },
  { key: 'cuttingOrder', label: '裁床单', icon: 'scissors', tint: 'success', opens: ['ClaimRecord'] },
  { key: 'outsource', label: '外协单', icon: 'factory', tint: 'accentIndigo', opens: ['OutsourceOrderList'] },
  {
    key: 'materialRequisition',
    label: '领料记录',
    icon: 'clipboard',
    tint: 'danger',
    opens: ['MaterialRequisitionList'],
  },
  { key: 'workerInHand', label: '在制查询', icon: 'users', tint: 'primary', opens: ['WorkerInHand'] },
  {
    key: 'fabricPurchase',
    label: '面料采购',
    icon: 'scissors',
    tint: 'accentIndigo',
    opens: ['PurchaseOrderList', { materialType: 'FABRIC' }],
  },
  {
    key: 'accessoryPurchase',
    label: '辅料采购',
    icon: 'layers',
    tint: 'danger',
    opens: ['PurchaseOrderList', { materialType: 'ACCESSORY' }],
  },
  {
    key: 'purchaseInbound',
    label: '采购入库',
    icon: 'shopping-cart',
    tint: 'success',
    opens: ['PurchaseInboundList'],
  },
  { key: 'inventory', label: '库存查询', icon: 'archive', tint: 'accentCyan', opens: ['InventoryQuery'] },
  {
    key: 'inventoryTransfer',
    label: '库存调拨',
    icon: 'arrow-right-left',
    tint: 'accentIndigo',
    opens: ['InventoryTransferListScreen'],
  },
  {
    key: 'statistics',
    label: '统计分析',
    icon: 'trending-up',
    tint: 'accentIndigo',
    opens: ['MainTabs', { screen: 'Statistics' }],
  },
  {
    key: 'workbench',
    label: '工作台',
    icon: 'grid',
    tint: 'accentPurple',
    opens: ['MainTabs', { screen: 'Workbench' }],
  },
];

/**
 * Reading and writing in this file do not apply the limit; a longer list passes through both
 * whole.
 */
export const MAX_QUICK_ACTIONS = 8;

/**
 * Under another key, choices already stored would no longer be found and users would be back at
 * the defaults.
 */
const STORAGE_KEY = 'home.quickActionKeys.v1';

/**
 * The result follows the order of `keys`, not of the catalogue. A key without a match turns into
 * an empty array, which `flatMap` drops: `['workbench', 'x', 'createPO']` gives two actions,
 * workbench first. Numbers or null from stored JSON drop out the same way.
 */
const actionsOf = (keys: readonly unknown[]) =>
  keys.flatMap(key => QUICK_ACTIONS_CATALOG.find(action => action.key === key) ?? []);

export const defaultQuickActions = () =>
  actionsOf(['createPO', 'inventory', 'productionOrderList', 'statistics']);

/** The choice kept on this device, whoever is signed in. A later version may have stored keys unknown here. */
export async function readQuickActions(): Promise<QuickAction[]> {
  // A failed read and broken JSON end in the same `catch`, so neither makes the returned promise
  // reject.
  const stored: unknown = await storage
    .get(STORAGE_KEY)
    .then(text => JSON.parse(text ?? ''))
    .catch(() => undefined);
  // Valid JSON need not be an array: `{"0":"createPO"}` parses, but counts as no choice.
  const chosen = Array.isArray(stored) ? actionsOf(stored) : [];
  // An emptied choice is treated like a missing one, so storing `[]` brings the defaults back.
  return chosen.length ? chosen : defaultQuickActions();
}

/**
 * Replaces the stored list as a whole, so keys that reading dropped as unknown are lost once its
 * result is written back.
 */
export const writeQuickActions = (actions: readonly QuickAction[]) =>
  storage.set(STORAGE_KEY, JSON.stringify(actions.map(({ key }) => key)));
