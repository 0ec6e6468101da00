import { singleton } from '@/app/storeContainer';
import { BaseApi, type CallOptions, pathId } from '@/services/http';
import { ifFilled, json, jsonWithData, newestFirst, type OrderBy, type Paging, pageOf } from './query';
import { type PageData, readPage } from './readPage';
import type { Changes, Id, PartnerFields, PartnerStatus } from './records';

export type Factory = PartnerFields & {
  factoryCode: string;
  factoryName: string;
  factoryType: 'OWN' | 'OUTSOURCE';
  processingType: 'PROCESS' | 'MATERIAL';
  createdDate?: string;
};

type FactoryQuery = Paging &
  Partial<Pick<Factory, 'id' | 'factoryType' | 'processingType' | 'status'>> & {
    keyword?: string;
    factoryNameLike?: string;
    factoryCodeLike?: string;
    orderBy?: OrderBy;
  };

@singleton()
export class FactoryApi extends BaseApi {
  queryFactoryPage(query: FactoryQuery) {
    return this.post<PageData<Factory>>(
      'api/v1/outsource-factories/list',
      {
        orderBy: query.orderBy ?? newestFirst,
        ...ifFilled(query, 'keyword', 'factoryNameLike', 'factoryCodeLike'),
        ...ifFilled(query, 'factoryType', 'processingType', 'status', 'id'),
        ...pageOf(query),
      },
      json,
    ).then(readPage);
  }

  getFactoryById(id: Id) {
    return this.get<Factory>(`api/v1/outsource-factories/${pathId(id)}`);
  }

  createFactory(body: Changes<Factory>) {
    return this.post<Factory>('api/v1/outsource-factories/create', body, jsonWithData);
  }

  updateFactory(id: Id, body: Changes<Factory>) {
    return this.put<Factory>(`api/v1/outsource-factories/update/${pathId(id)}`, body, jsonWithData);
  }

  setFactoryStatus(id: Id, status: PartnerStatus, options?: CallOptions) {
    return this.put<Factory>(
      `api/v1/outsource-factories/${pathId(id)}/status`,
      { urlParams: { status } },
      options,
    );
  }
}
