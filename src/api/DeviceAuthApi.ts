import { singleton } from '@/app/storeContainer';
import { type ApiReply, BaseApi, dataOf } from '@/services/http';
import { json } from './query';
import { type ListOrPage, readList } from './readPage';

export type DeviceStatus = 'pending' | 'approved' | 'rejected' | 'revoked';

/** A device that asks to sign in to an account set. */
export type DeviceApplication = {
  id: number;
  mobile?: string;
  /** "app" for this client, anything else for the web. */
  clientType?: string;
  status?: DeviceStatus;
  applyAt?: string;
  approveAt?: string;
  approveByName?: string | null;
  lastLoginAt?: string;
  remark?: string;
  revokeReason?: string;
  /** 1 for a built-in administrator, whom a revocation does not sign out. */
  staffSysflag?: 0 | 1;
};

/** Some servers put the fields beside the reply's code instead of into its data. */
const fieldsOf = async <T extends object>(asked: Promise<ApiReply<T>>): Promise<T> => {
  const reply = await asked;
  const data = dataOf(reply);
  return Array.isArray(data) ? data : { ...(reply as unknown as T), ...data };
};

@singleton()
export class DeviceAuthApi extends BaseApi {
  /** `unitId` is the account set. The token is the device's credential for it. */
  apply(application: { mobile: string; clientType: 'app'; remark: string; unitId: number }) {
    return fieldsOf(this.http.post<{ token?: string }>('/api/v1/device/apply', application, json));
  }

  status(token: string, unitId: number) {
    return fieldsOf(this.http.get<{ status?: DeviceStatus }>('/api/v1/device/status', { token, unitId }));
  }

  /** Unlike other lists this one takes its page in the body. */
  async list(query: { status: DeviceStatus[]; pageNo: number; pageSize: number }) {
    const asked = this.http.post<ListOrPage<DeviceApplication>>('/api/v1/device/list', query, json);
    return readList<DeviceApplication>(await fieldsOf(asked));
  }

  approve(id: number) {
    return this.post('/api/v1/device/approve', { id }, json);
  }

  reject(id: number) {
    return this.post('/api/v1/device/reject', { id }, json);
  }

  revoke(id: number, revokeReason: string) {
    return this.post('/api/v1/device/revoke', { id, revokeReason }, json);
  }
}
