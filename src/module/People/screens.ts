import { lazyScreens } from '@/app/navigation/lazyScreen';
import type { PeopleRoutes } from './routes';

export const peopleScreens = lazyScreens<PeopleRoutes>({
  PeopleHub: () => import('./hub/PeopleHubScreen'),
  StaffList: () => import('./staff/StaffListScreen'),
  StaffDetail: () => import('./staff/StaffDetailScreen'),
  StaffEditScreen: () => import('./staff/StaffEditScreen'),
  StaffAuth: () => import('./authorization/StaffAuthScreen'),
  WorkerList: () => import('./worker/WorkerListScreen'),
  WorkerDetail: () => import('./worker/WorkerDetailScreen'),
  WorkerEditScreen: () => import('./worker/WorkerEditScreen'),
});
