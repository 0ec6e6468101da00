import type { Page } from '@/api/readPage';
import { type Staff, StaffApi } from '@/api/StaffApi';
import { WorkerApi } from '@/api/WorkerApi';
import { injectable } from '@/app/storeContainer';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { whatCame } from '@/components/load/whatCame';

/** Whoever is at work, as far as it could be had: the first page of each list. */
type Overview = { users?: Page<Staff>; authorized?: Page<unknown>; workers?: Page<unknown> };

const firstRow = { pageNo: 1, pageSize: 1 };

@injectable()
export class PeopleHubStore {
  readonly overview = new LoadedRecord<Overview>(() => this.fetchOverview());

  constructor(
    private readonly staff: StaffApi,
    private readonly workers: WorkerApi,
  ) {}

  private async fetchOverview(): Promise<Overview> {
    return whatCame<Overview>(
      {
        users: this.staff.queryStaffPage({ pageNo: 1, pageSize: 5, flag: 1 }),
        authorized: this.staff.queryStaffAuthorizationPage({ ...firstRow, flag: 1 }),
        workers: this.workers.listWorkers({ status: 'ACTIVE' }, firstRow),
      },
      this.overview.value,
    );
  }
}
