import { makeAutoObservable } from 'mobx';
import { type Worker, WorkerApi, type WorkerType } from '@/api/WorkerApi';
import { injectable } from '@/app/storeContainer';
import { StatusList } from '@/components/statusList/StatusList';
import { switchOver } from '../switchOver';

@injectable()
export class WorkerListScreenStore {
  /** Which workers the list shows; all of them without it. */
  type?: WorkerType = undefined;
  readonly workers = new StatusList<Worker, 'status'>({
    field: 'status',
    enabled: 'ACTIVE',
    disabled: 'INACTIVE',
    unset: 'INACTIVE',
    nameOf: ({ name }) => name ?? '',
    fetchPage: ({ keyword, ...page }, status) =>
      this.api.listWorkers({ keyword, status, workerType: this.type }, page),
    changeStatus: ({ id }, status) => this.api.updateWorkerStatus(id, status),
    words: (name, disables) => switchOver('工人', name, disables),
  });

  constructor(private readonly api: WorkerApi) {
    makeAutoObservable<WorkerListScreenStore, 'api'>(this, { api: false, workers: false });
  }

  selectType(type?: WorkerType) {
    if (type === this.type) return;
    this.type = type;
    this.workers.list.reload();
  }
}
