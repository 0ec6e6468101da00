import { ScheduleApi } from '@/api/ScheduleApi';
import { injectable } from '@/app/storeContainer';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { ScheduleActions } from './ScheduleActions';

@injectable()
export class ScheduleDetailScreenStore {
  readonly schedule = new LoadedRecord(id => this.api.getById(id), {
    missingId: '暂无排产单详情',
  });
  readonly actions: ScheduleActions;

  constructor(private readonly api: ScheduleApi) {
    this.actions = new ScheduleActions(api, now => this.schedule.set(now));
  }
}
