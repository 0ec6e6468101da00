import { t } from '@/app/i18n/i18n';
import { singleton } from '@/app/storeContainer';
import { BaseApi, pathId } from '@/services/http';
import { ifFilled, ifGiven, ifSet, json, jsonWithData, type Paging, pageOf } from './query';
import { type PageData, readPage } from './readPage';
import type { Changes, Id } from './records';

export type WorkerStatus = 'ACTIVE' | 'INACTIVE';
export type WorkerType = 'REGULAR' | 'TEMPORARY';

/** A piecework worker. */
export type Worker = {
  id: number;
  code: string;
  workerCode: string;
  name: string;
  phone?: string;
  workerType?: WorkerType;
  status?: WorkerStatus;
  workGroupId?: number | null;
  workGroupName?: string;
  processIds?: number[];
  /** In the order of `processIds`. */
  processNames?: string[];
};

export type Process = {
  id: number;
  name: string;
  parentId?: number;
  parentName?: string;
  category?: string;
  flag?: 0 | 1;
};

type WorkerFilter = Partial<Pick<Worker, 'workerType' | 'status' | 'workGroupId'>> & {
  keyword?: string;
};

type ProcessFilter = {
  keyword?: string;
  category?: string;
  parentId?: number | null;
  flag?: 0 | 1 | null;
};

@singleton()
export class WorkerApi extends BaseApi {
  listWorkers(filter: WorkerFilter, paging: Paging) {
    return this.post<PageData<Worker>>(
      '/api/v1/workers/list',
      {
        ...ifFilled(filter, 'keyword', 'workerType', 'status'),
        ...ifSet(filter, 'workGroupId'),
        ...pageOf(paging),
      },
      json,
    ).then(page => readPage(page, 'total'));
  }

  getWorkerById(id: Id) {
    return this.get<Worker>(`/api/v1/workers/${pathId(id)}`);
  }

  createWorker(body: Changes<Worker>) {
    return this.post<Worker>('/api/v1/workers/create', body, json);
  }

  updateWorker(id: Id, body: Changes<Worker>) {
    return this.put<Worker>(`/api/v1/workers/update/${pathId(id)}`, body, json);
  }

  /** `failed` is said when the server refuses without a word. */
  updateWorkerStatus(id: Id, status: WorkerStatus, failed = t('common.requestFailed')) {
    return this.put(`/api/v1/workers/${pathId(id)}/status`, { status }, { ...json, failed });
  }

  listProcesses(filter: ProcessFilter, paging: Paging) {
    return this.post<PageData<Process>>(
      '/product-center/processes/list',
      {
        ...(filter.keyword && { nameLike: filter.keyword }),
        ...ifFilled(filter, 'category'),
        ...ifGiven(filter, 'parentId', 'flag'),
        ...pageOf(paging),
      },
      { ...jsonWithData, failed: '加载工序失败' },
    ).then(readPage);
  }
}
