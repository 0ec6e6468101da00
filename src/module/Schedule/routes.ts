import type { ScheduleStatus } from '@/api/ScheduleVO';

/** Schedules that came back from production have no tab of their own in the schedule list. */
export type ScheduleTab = Exclude<ScheduleStatus, 'PENDING_PRODUCTION_AGAIN'> | 'ALL';

export type ScheduleRoutes = {
  ScheduleList: { initialStatus?: ScheduleTab } | undefined;
  ScheduleDetail: { scheduleId: number };
  PendingScheduleList: undefined;
  ScheduleCreate: { styleId: number; styleCode: string; styleName: string; hasPendingSchedule?: boolean };
};
