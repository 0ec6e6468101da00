import { lazyScreens } from '@/app/navigation/lazyScreen';
import type { ScheduleRoutes } from './routes';

export const scheduleScreens = lazyScreens<ScheduleRoutes>({
  ScheduleList: () => import('./ScheduleListScreen'),
  ScheduleDetail: () => import('./ScheduleDetailScreen'),
  PendingScheduleList: () => import('./PendingScheduleListScreen'),
  ScheduleCreate: () => import('./ScheduleCreateScreen'),
});
