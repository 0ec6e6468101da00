import { lazyScreens } from '@/app/navigation/lazyScreen';
import { toCome } from '@/app/navigation/toCome';
import type { PeopleRoutes } from './routes';

export const peopleScreens = lazyScreens<PeopleRoutes>({
  PeopleHub: () => import('./hub/PeopleHubScreen'),
  StaffList: () => import('./staff/StaffListScreen'),
  StaffDetail: toCome,
  StaffEditScreen: toCome,
  StaffAuth: toCome,
  WorkerList: () => import('./worker/WorkerListScreen'),
  WorkerDetail: toCome,
  WorkerEditScreen: toCome,
});
