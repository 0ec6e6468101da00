import { Platform } from 'react-native';
import { DeviceTokenStore } from '@/app/DeviceTokenStore';
import { singleton } from '@/app/storeContainer';
import type { ZvKivUserSession } from '@/app/UserStore';
import { signInClients, unwrapUcResult } from '@/services/signInClients';

export interface SmsAccountSet {
  accountSetId: number;
  accountSetName: string;
}

/** The business server's share of the sign-in by SMS. */
@singleton()
export class AuthApi {
  readonly buildClient = signInClients('BIZ_AUTH');

  constructor(readonly deviceTokenStore: DeviceTokenStore) {}

  async fetchAccountList(preAuthJwt: string, businessUrl: string, accountSetIds: number[] = []) {
    const { data } = await this.buildClient(businessUrl).post(
      'api/v1/auth/account-list',
      accountSetIds.length > 0 ? { accountSetIds } : {},
      { headers: { Authorization: `Bearer ${preAuthJwt}` } },
    );
    return unwrapUcResult<SmsAccountSet[]>(data, '获取账套列表失败');
  }

  async exchangeSession(businessJwt: string, businessUrl: string, unitId: number | string) {
    const token = this.deviceTokenStore.getToken(unitId);
    const { data } = await this.buildClient(businessUrl).post(
      'api/v1/auth/exchange-session',
      {
        businessJwt,
        clientType: 'app',
        productCode: Platform.OS === 'ios' ? 'zvKivIOSApp' : 'zvKivAndroidApp',
      },
      { headers: token ? { 'X-Device-Token': token } : {} },
    );
    return unwrapUcResult<ZvKivUserSession>(data, '换取会话失败');
  }
}
