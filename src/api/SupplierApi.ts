import { singleton } from '@/app/storeContainer';
import { BaseApi, type CallOptions, pathId } from '@/services/http';
import { ifFilled, json, jsonWithData, type Paging, pageOf } from './query';
import { type PageData, readPage } from './readPage';
import type { Changes, Id, PartnerFields, PartnerStatus } from './records';

export type Supplier = PartnerFields & {
  supplierCode: string;
  supplierName: string;
  /** "FABRIC", "ACCESSORY" or both joined by ",". */
  supplierType?: string;
  supplierLevel?: 'A' | 'B' | 'C';
};

export type SupplierQuery = Paging &
  Partial<Pick<Supplier, 'id' | 'supplierType' | 'supplierLevel' | 'status'>> & { keyword?: string };

@singleton()
export class SupplierApi extends BaseApi {
  querySupplierFullPage(query: SupplierQuery) {
    return this.post<PageData<Supplier>>(
      'api/v1/suppliers/list',
      { ...ifFilled(query, 'keyword', 'supplierType', 'supplierLevel', 'status', 'id'), ...pageOf(query) },
      json,
    ).then(readPage);
  }

  getSupplierById(id: Id) {
    return this.get<Supplier>(`api/v1/suppliers/${pathId(id)}`);
  }

  createSupplier(body: Changes<Supplier>) {
    return this.post<Supplier>('api/v1/suppliers/create', body, jsonWithData);
  }

  updateSupplier(id: Id, body: Changes<Supplier>) {
    return this.put<Supplier>(`api/v1/suppliers/update/${pathId(id)}`, body, jsonWithData);
  }

  setSupplierStatus(id: Id, status: PartnerStatus, options?: CallOptions) {
    return this.put<Supplier>(`api/v1/suppliers/${pathId(id)}/status`, { urlParams: { status } }, options);
  }
}
