import { makeAutoObservable } from 'mobx';
import { type Staff, StaffApi } from '@/api/StaffApi';
import { injectable } from '@/app/storeContainer';
import { PagedList } from '@/components/list/PagedList';
import { Submit } from '@/components/submit';
import { switchOver } from '../switchOver';

@injectable()
export class StaffListScreenStore {
  /** Whom the list shows; everybody without it. */
  flag?: Staff['flag'] = 1;
  readonly submit = new Submit();
  readonly list = new PagedList<Staff>(({ keyword, ...page }) => {
    const { flag } = this;
    return this.api.queryStaffPage({ ...page, name: keyword, flag, includeDisabled: flag === undefined });
  });

  constructor(private readonly api: StaffApi) {
    makeAutoObservable<StaffListScreenStore, 'api'>(this, { api: false, list: false, submit: false });
  }

  select(flag?: Staff['flag']) {
    if (flag === this.flag) return;
    this.flag = flag;
    this.list.reload();
  }

  /** Disables an enabled user and the other way round. */
  switchOver(staff: Staff) {
    const { id, name } = staff;
    const disables = staff.flag === 1;
    return this.submit.run(() => (disables ? this.api.disableStaff(id) : this.api.enableStaff(id)), {
      ...switchOver('用户', name, disables),
      onSuccess: () => this.list.put({ ...staff, flag: disables ? 0 : 1 }),
      key: id,
    });
  }
}
