import type { ScheduleStatus } from '@/api/ScheduleVO';
import { statusLooks } from '@/components/basic/statusLook';

export const SCHEDULE_STATUS_LABEL: Record<ScheduleStatus, string> = {
  PENDING_PRODUCTION: '待生产',
  CONVERTED: '已转生产',
  PENDING_PRODUCTION_AGAIN: '待生产(回退)',
};

/** Whether a schedule has yet to become a production order. */
export const awaitsProduction = (status: ScheduleStatus) =>
  status === 'PENDING_PRODUCTION' || status === 'PENDING_PRODUCTION_AGAIN';

export const scheduleLook = statusLooks<ScheduleStatus>({
  PENDING_PRODUCTION: 'primary',
  CONVERTED: 'success',
  PENDING_PRODUCTION_AGAIN: 'primary',
});
