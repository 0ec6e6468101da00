/*
 * Loads the devices for the selected tab and sends decisions about them. The tab determines the
 * statuses that are asked for, so a change of tab is followed by a reload. The three decisions
 * share one path, which removes the device from the loaded list on success and leaves it there on
 * failure.
 */
import { makeAutoObservable } from 'mobx';
import { type DeviceApplication, DeviceAuthApi, type DeviceStatus } from '@/api/DeviceAuthApi';
import { injectable } from '@/app/storeContainer';
import { PagedList } from '@/components/list/PagedList';
import { Submit } from '@/components/load/submit';

export type DeviceTab = 'pending' | 'approved' | 'archive';

/**
 * The archive joins both final refusals in one request.
 */
const statuses: Record<DeviceTab, DeviceStatus[]> = {
  pending: ['pending'],
  approved: ['approved'],
  archive: ['rejected', 'revoked'],
};

/** Nobody turns pages here. */
const MOST_DEVICES = 100;

/** What the administrator decides about the devices of the company. */
@injectable()
export class TrustedDeviceScreenStore {
  tab: DeviceTab = 'pending';
  readonly list = new PagedList<DeviceApplication>(() => this.fetchDevices(), {
    pageSize: MOST_DEVICES,
  });
  readonly submit = new Submit();

  constructor(private api: DeviceAuthApi) {
    makeAutoObservable(this);
  }

  selectTab(tab: DeviceTab) {
    // Set before the reload, because `fetchDevices` reads the tab when it is called.
    this.tab = tab;
    return this.list.reload();
  }

  approve({ id }: DeviceApplication) {
    return this.decide(id, () => this.api.approve(id), '已通过');
  }

  reject({ id }: DeviceApplication) {
    return this.decide(id, () => this.api.reject(id), '已拒绝');
  }

  revoke({ id }: DeviceApplication, reason: string) {
    return this.decide(id, () => this.api.revoke(id, reason), '已撤销', '撤销失败');
  }

  private decide(id: number, send: () => Promise<unknown>, success: string, failed = '操作失败') {
    return this.submit.run(send, {
      key: id,
      busy: '',
      success,
      seconds: 1.2,
      failed,
      failure: 'toast',
      // The row is taken out locally, without asking the server for the list again.
      onSuccess: () => this.list.remove(id),
    });
  }

  private async fetchDevices() {
    // Only `rows` is returned, with no total; the page number is fixed at 1.
    return {
      rows: await this.api.list({ status: statuses[this.tab], pageNo: 1, pageSize: MOST_DEVICES }),
    };
  }
}
