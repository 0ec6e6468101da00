export type PeopleRoutes = {
  PeopleHub: undefined;
  StaffList: undefined;
  StaffDetail: { staff: object };
  StaffEditScreen: undefined;
  StaffAuth: undefined;
  WorkerList: undefined;
  WorkerDetail: { worker: object };
  WorkerEditScreen: undefined;
};
