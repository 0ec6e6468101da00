import { makeAutoObservable } from 'mobx';
import { ScheduleApi } from '@/api/ScheduleApi';
import type { ParamsOf } from '@/app/navigation/useNavigation';
import { injectable, Opened } from '@/app/storeContainer';
import { PagedList } from '@/components/list/PagedList';
import type { ScheduleTab } from './routes';
import { scheduleFilter, scheduleQuery } from './scheduleFilter';

@injectable()
export class ScheduleListScreenStore {
  tab: ScheduleTab;
  readonly filter = scheduleFilter(() => this.list.reload());
  readonly list = new PagedList(
    page => this.api.list(scheduleQuery(page, this.filter.read(), this.tab === 'ALL' ? undefined : this.tab)),
    { idOf: ({ scheduleId }) => scheduleId },
  );

  constructor(
    private readonly api: ScheduleApi,
    { params }: Opened<ParamsOf<'ScheduleList'>>,
  ) {
    this.tab = params.initialStatus ?? 'PENDING_PRODUCTION';
    makeAutoObservable(this);
  }

  select(tab: ScheduleTab) {
    if (tab === this.tab) return;
    this.tab = tab;
    return this.list.reload();
  }
}
