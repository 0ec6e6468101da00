import { httpClient } from './clients';
import { DLError, NetErrorType } from './DLError';
import { dataOf } from './reply';
import type { ApiReply, RequestOptions, RequestParams } from './types';

export type CallOptions = RequestOptions & {
  /** Tells a failure that comes without words. */
  failed?: string;
  /** A success without data is a failure, too. */
  needsData?: boolean;
};

/** What every API class of the business server is made of. Each call gives the reply's data or throws. */
export class BaseApi {
  protected readonly http = httpClient;

  get<T>(path: string, params: RequestParams = {}, options?: CallOptions) {
    return read(this.http.get<T>(path, params, options), options);
  }

  post<T>(path: string, params: RequestParams = {}, options?: CallOptions) {
    return read(this.http.post<T>(path, params, options), options);
  }

  put<T>(path: string, params: RequestParams = {}, options?: CallOptions) {
    return read(this.http.put<T>(path, params, options), options);
  }

  delete<T>(path: string, params: RequestParams = {}, options?: CallOptions) {
    return read(this.http.delete<T>(path, params, options), options);
  }

  patch<T>(path: string, params: RequestParams = {}, options?: CallOptions) {
    return read(this.http.patch<T>(path, params, options), options);
  }

  /** The gateway's way: one path for every call, and `apiKey` names it. */
  callApi<T>(apiKey: string, params: RequestParams = {}, options?: CallOptions) {
    return this.post<T>('api.do', { apiKey, ...params }, options);
  }
}

async function read<T>(asked: Promise<ApiReply<T>>, { failed = '', needsData }: CallOptions = {}) {
  try {
    const reply = await asked;
    const data = dataOf(reply);
    if (needsData && (data === undefined || data === null)) throw withoutData(reply);
    return data;
  } catch (error) {
    if (error instanceof DLError) error.message ||= failed;
    throw error;
  }
}

/** Without words, a success that lacks its data leaves open what became of a save. */
const withoutData = (reply: ApiReply) =>
  reply.msg ? DLError.ofReply(reply) : new DLError('', { type: NetErrorType.UnknownError });
