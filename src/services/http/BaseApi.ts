import { httpClient } from './clients';
import type { RequestOptions, RequestParams } from './types';

/** What every API class of the business server is made of. */
export class BaseApi {
  protected readonly http = httpClient;

  get<T>(path: string, params: RequestParams = {}, options?: RequestOptions) {
    return this.http.get<T>(path, params, options);
  }

  post<T>(path: string, params: RequestParams = {}, options?: RequestOptions) {
    return this.http.post<T>(path, params, options);
  }

  put<T>(path: string, params: RequestParams = {}, options?: RequestOptions) {
    return this.http.put<T>(path, params, options);
  }

  delete<T>(path: string, params: RequestParams = {}, options?: RequestOptions) {
    return this.http.delete<T>(path, params, options);
  }

  patch<T>(path: string, params: RequestParams = {}, options?: RequestOptions) {
    return this.http.patch<T>(path, params, options);
  }

  /** The gateway's way: one path for every call, and `apiKey` names it. */
  callApi<T>(apiKey: string, params: RequestParams = {}, options?: RequestOptions) {
    return this.post<T>('api.do', { apiKey, ...params }, options);
  }
}
