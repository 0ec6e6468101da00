import { type Staff, StaffApi } from '@/api/StaffApi';
import { injectable } from '@/app/storeContainer';
import { StatusList } from '@/components/statusList/StatusList';
import { switchOver } from '../switchOver';

@injectable()
export class StaffListScreenStore {
  readonly staff = new StatusList<Staff, 'flag'>({
    field: 'flag',
    enabled: 1,
    disabled: 0,
    unset: 0,
    nameOf: ({ name }) => name ?? '',
    fetchPage: ({ keyword, ...page }, flag) =>
      this.api.queryStaffPage({ ...page, name: keyword, flag, includeDisabled: flag === undefined }),
    changeStatus: ({ id }, flag) => (flag ? this.api.enableStaff(id) : this.api.disableStaff(id)),
    words: (name, disables) => switchOver('用户', name, disables),
  });

  constructor(private readonly api: StaffApi) {}
}
