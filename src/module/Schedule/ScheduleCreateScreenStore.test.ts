import type { ProductionOrderApi } from '@/api/ProductionOrderApi';
import type { ScheduleApi } from '@/api/ScheduleApi';
import type { Navigation } from '@/app/navigation/useNavigation';
import { Opened } from '@/app/storeContainer';
import { alert } from '@/platform/alert';
import { ScheduleCreateScreenStore } from './ScheduleCreateScreenStore';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));
jest.mock('@/platform/network', () => ({ isOffline: jest.fn(async () => false) }));

test('a schedule that a colleague has made meanwhile is added to only once the user has seen that', async () => {
  let hasPendingSchedule: boolean | undefined;
  const create = jest.fn(async () => ({ scheduleId: 1 }));
  const lines = () => [
    { salesOrderId: 1, salesOrderLineId: 2, styleColorId: 3, sizeId: 4, qty: 5 },
    { salesOrderId: 1, salesOrderLineId: 3, styleColorId: 3, sizeId: 5, qty: 0 },
  ];
  const api = {
    listSourceOrderLines: async () => lines().map(line => ({ ...line, hasPendingSchedule })),
    create,
  } as unknown as ScheduleApi;
  const orders = { getStyleColorSizes: async () => null } as unknown as ProductionOrderApi;
  // The list that it was opened from may be an old one, but counts where the lines do not say it.
  const params = { styleId: 7, styleCode: 'K7', styleName: '', hasPendingSchedule: true };
  const store = new ScheduleCreateScreenStore(api, orders, new Opened(params));
  store.editor.open(7);
  await store.editor.record.catchUp();
  expect([store.isAddition, store.editor.isTouched]).toEqual([true, false]);
  hasPendingSchedule = false;
  await store.editor.record.catchUp();
  expect(store.isAddition).toBe(false);
  hasPendingSchedule = true;
  const save = () => store.save({ isInFront: () => false, onReturn() {} } as unknown as Navigation);
  await save();
  expect(create).not.toHaveBeenCalled();
  expect(alert).toHaveBeenLastCalledWith(
    '数据已有变化，请核对后再提交',
    '待生产排产单 · 无 → 已存在，将合并',
  );
  expect(store.isAddition).toBe(true);
  await save();
  expect(create).toHaveBeenCalledTimes(1);
});
