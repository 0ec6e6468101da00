import { randomUUID } from 'expo-crypto';
import { deployment } from '@/app/deployment';
import { decryptText, encryptText } from '@/platform/cipher';
import { encryptForOwner } from '@/platform/rsa';
import { DLError, NetErrorType } from './DLError';
import type { HttpClient } from './HttpClient';
import type { ApiReply, Encryption } from './types';

/** A request that asked for protection must not leave without it. */
const withoutKey = () => new DLError('', { type: NetErrorType.requestSettingError });

/** Gets a session key from the gateway and proves with it that later requests come from this app. */
export class EncryptSvc implements Encryption {
  private static instance?: EncryptSvc;

  static getInstance(client: HttpClient) {
    EncryptSvc.instance ??= new EncryptSvc(client);
    return EncryptSvc.instance;
  }

  private mykey = '';
  private keyVer = '';

  private constructor(private readonly client: HttpClient) {}

  async encrypt(params: object) {
    const { data } = await this.getTS();
    const time = String(data?.val);
    if (!this.mykey) await this.shakeHands(time, data?.isProd !== false);
    return { ...params, _sec_keyVer: this.keyVer, _sec_token: encryptText(time, this.mykey) };
  }

  decryptRes({ data }: ApiReply<{ val: string }>) {
    return { data: JSON.parse(this.decrypt(data?.val ?? '')) };
  }

  decrypt(base64: string) {
    return this.decryptStrByKey(base64, this.mykey);
  }

  decryptStrByKey(base64: string, key: string) {
    return decryptText(base64, key);
  }

  getTS() {
    return this.client.post<{ val: unknown; isProd?: boolean }>('/api.do', {
      apiKey: 'zv-gateway-getTimeStamp',
    });
  }

  getAuthKey(params: { authcode: string; token: string; pubKeyVer: string }) {
    return this.client.post<{ key: string; keyVer: string }>('/api.do', {
      apiKey: 'zv-gateway-security-getAuthKey',
      pubKeyType: 'appAuth',
      ...params,
    });
  }

  private async shakeHands(time: string, isProd: boolean) {
    const { production, test } = deployment.gatewayPublicKeys;
    const publicKey = isProd ? production : test;
    if (!publicKey) throw withoutKey();
    const ownKey = randomUUID().slice(0, 16);
    const { data } = await this.getAuthKey({
      authcode: encryptForOwner(time, publicKey),
      token: encryptForOwner(ownKey, publicKey),
      pubKeyVer: 'V3',
    });
    if (!data?.key) throw withoutKey();
    this.mykey = this.decryptStrByKey(data.key, ownKey);
    this.keyVer = data.keyVer;
  }
}
