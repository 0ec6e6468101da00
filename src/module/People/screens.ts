import { lazyScreens } from '@/app/navigation/lazyScreen';
import { toCome } from '@/app/navigation/toCome';
import type { PeopleRoutes } from './routes';

export const peopleScreens = lazyScreens<PeopleRoutes>({
  PeopleHub: () => import('./PeopleHubScreen'),
  StaffList: toCome,
  StaffDetail: toCome,
  StaffEditScreen: toCome,
  StaffAuth: toCome,
  WorkerList: toCome,
  WorkerDetail: toCome,
  WorkerEditScreen: toCome,
});
