import { makeAutoObservable } from 'mobx';
import { type Worker, WorkerApi, type WorkerStatus, type WorkerType } from '@/api/WorkerApi';
import { injectable } from '@/app/storeContainer';
import { PagedList } from '@/components/list/PagedList';
import { Submit } from '@/components/submit';
import { switchOver } from '../switchOver';

@injectable()
export class WorkerListScreenStore {
  /** Whom the list shows; everybody without it. */
  status?: WorkerStatus = 'ACTIVE';
  type?: WorkerType = undefined;
  readonly submit = new Submit();
  readonly list = new PagedList<Worker>(({ keyword, ...page }) =>
    this.api.listWorkers({ keyword, status: this.status, workerType: this.type }, page),
  );

  constructor(private readonly api: WorkerApi) {
    makeAutoObservable<WorkerListScreenStore, 'api'>(this, { api: false, list: false, submit: false });
  }

  selectStatus(status?: WorkerStatus) {
    if (status === this.status) return;
    this.status = status;
    this.list.reload();
  }

  selectType(type?: WorkerType) {
    if (type === this.type) return;
    this.type = type;
    this.list.reload();
  }

  /** Disables an active worker and enables any other. */
  switchOver(worker: Worker) {
    const { id, name } = worker;
    const disables = worker.status === 'ACTIVE';
    const status = disables ? 'INACTIVE' : 'ACTIVE';
    return this.submit.run(() => this.api.updateWorkerStatus(id, status), {
      ...switchOver('工人', name, disables),
      onSuccess: () => this.list.put({ ...worker, status }),
      key: id,
    });
  }
}
