import { type PageData, readPage } from '@/api/readPage';
import { StaffApi } from '@/api/StaffApi';
import { WorkerApi } from '@/api/WorkerApi';
import { injectable } from '@/app/storeContainer';
import { LoadedRecord } from '@/components/record/LoadedRecord';

const firstRow = { pageNo: 1, pageSize: 1 };

/** What cannot be had is missing: a count shows a dash, the others stand. */
@injectable()
export class PeopleHubStore {
  readonly overview = new LoadedRecord(() => this.fetchOverview(), { busy: 'spinner' });

  constructor(
    private readonly staff: StaffApi,
    private readonly workers: WorkerApi,
  ) {}

  private async fetchOverview() {
    const [users, authorized, workers] = await Promise.all([
      pageOf(this.staff.queryStaffPage({ pageNo: 1, pageSize: 5, flag: 1 })),
      pageOf(this.staff.queryStaffAuthorizationPage({ ...firstRow, flag: 1 })),
      pageOf(this.workers.listWorkers({ status: 'ACTIVE' }, firstRow)),
    ]);
    return {
      userCount: totalOf(users),
      authorizedCount: totalOf(authorized),
      workerCount: totalOf(workers),
      recentUsers: readPage(users).rows,
    };
  }
}

const pageOf = <T>(asked: Promise<PageData<T>>) => asked.catch(() => undefined);

const totalOf = (page?: PageData<unknown>) => page?.count ?? page?.total;
