import { injectable } from '@/app/storeContainer';
import { signInClients, unwrapUcResult } from '@/services/signInClients';

export interface SmsReceipt {
  sn: string;
  businessUrl: string;
  preAuthJwt: string;
  accountSetIds?: number[];
}

interface SmsVerification {
  businessJwt: string;
  businessUrl?: string;
}

/** Sends and checks the SMS codes of the sign-in. */
@injectable()
export class UserCenterApi {
  readonly buildClient = signInClients('UC');

  async sendSmsCode(mobile: string, userCenterUrl: string, clientType = 'app') {
    const { data } = await this.buildClient(userCenterUrl).post('uc/auth/sms/send', { mobile, clientType });
    return unwrapUcResult<SmsReceipt>(data, '短信发送失败');
  }

  async verifySmsCode(
    body: { mobile: string; code: string; sn: string; accountSetId: number },
    userCenterUrl: string,
  ) {
    const { data } = await this.buildClient(userCenterUrl).post('uc/auth/sms/verify', body);
    return unwrapUcResult<SmsVerification>(data, '验证码校验失败');
  }
}
