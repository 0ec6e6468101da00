import { singleton } from '@/app/storeContainer';
import type { ZvKivUserSession } from '@/app/UserStore';
import { BaseApi, pathId } from '@/services/http';
import { json, jsonWithData } from './query';
import { type PageData, readPage } from './readPage';

export interface AccountSet {
  id: number;
  name: string;
  isDefault?: boolean;
}

/** The sign-in by password, and the sign-out. */
@singleton()
export class UserApi extends BaseApi {
  getAccountsets(companyCode: string) {
    return this.get<PageData<AccountSet>>(`mdm/erp/${pathId(companyCode)}/accountsets`).then(readPage);
  }

  login(params: { epid: number; username: string; password: string }) {
    return this.post<ZvKivUserSession>(
      'mdm/login',
      { productCode: 'zvkivApp', productVersion: '1.0.0', clientType: 'app', ...params },
      jsonWithData,
    );
  }

  logout() {
    return this.post('mdm/logout', {}, json);
  }
}
