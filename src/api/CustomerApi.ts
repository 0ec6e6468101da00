import { singleton } from '@/app/storeContainer';
import { BaseApi } from '@/services/http';
import { ifFilled, ifSet, type Paging } from './query';
import { type PageData, readPage } from './readPage';

export type Customer = { id: number; name: string; phone?: string };

@singleton()
export class CustomerApi extends BaseApi {
  getPage(query: Paging & { keyword?: string; name?: string; phone?: string }) {
    return this.get<PageData<Customer>>('/mdm/customers', {
      ...ifFilled(query, 'keyword', 'name', 'phone'),
      ...ifSet(query, 'pageNo', 'pageSize'),
    }).then(readPage);
  }
}
