import type { Staff } from '@/api/StaffApi';
import type { Worker } from '@/api/WorkerApi';

// These records hold people's numbers and addresses: they travel from screen to screen, but into no address bar, log or page view.
export type PeopleRoutes = {
  PeopleHub: undefined;
  StaffList: undefined;
  StaffDetail: { staff: Staff };
  StaffEditScreen: undefined;
  StaffAuth: undefined;
  WorkerList: undefined;
  WorkerDetail: { worker: Worker };
  WorkerEditScreen: undefined;
};
