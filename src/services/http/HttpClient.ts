import { t } from '@/app/i18n/i18n';
import { formatLogPayload, maskSecrets } from '@/app/log';
import { DLError, NetErrorType } from './DLError';
import { compose, hasBody } from './encoding';
import { isRefusal } from './reply';
import { toDLError } from './toDLError';
import { exchange } from './transport';
import type { ApiReply, Encryption, HttpConfig, Method, RequestOptions, RequestParams } from './types';

interface Call {
  method: Method;
  url: string;
  data: object;
  options: RequestOptions;
  isFullUrl: boolean;
}

/** Where all clients send what has no full address. */
let baseUrl = '';

/** How to cancel each request on its way, whoever sent it. */
const pending = new Map<unknown, () => void>();

export class HttpClient {
  private readonly config: HttpConfig = {
    baseURL: '',
    timeout: 15000,
    repeatTimes: 3,
    errorMessage: {
      get NotInternetMg() {
        return t('network.offline');
      },
      get TimeOutMg() {
        return t('network.timeout');
      },
      get HttpErrorMg() {
        return t('network.serverFailed');
      },
      get UnknownErrorMg() {
        return t('network.broken');
      },
      BusinessErrorMg: '',
    },
    showResponsLog: false,
  };

  constructor(private readonly loadEncryption: () => Promise<Encryption>) {}

  getRequestConfig() {
    return this.config;
  }

  setRequestConfig(members: Partial<HttpConfig>) {
    Object.assign(this.config, members);
    if (members.baseURL !== undefined) baseUrl = members.baseURL;
  }

  setCommonParams(params: object) {
    this.config.commonParams = { ...this.config.commonParams, ...params };
  }

  setUrlCommonParams(params: object) {
    this.config.commonUrlParams = { ...this.config.commonUrlParams, ...params };
  }

  getBaseUrl() {
    return baseUrl;
  }

  /** Also the only server from now on: no failure moves the client, and the session with it, elsewhere. */
  setBaseUrl(url: string) {
    baseUrl = url;
    this.config.serverList = [url];
  }

  get<T>(path: string, params?: RequestParams, options?: RequestOptions) {
    return this.call<T>('get', path, params, options);
  }

  post<T>(path: string, params?: RequestParams, options?: RequestOptions) {
    return this.call<T>('post', path, params, options);
  }

  postFullUrl<T>(url: string, params?: RequestParams, options?: RequestOptions) {
    return this.call<T>('post', url, params, options, true);
  }

  put<T>(path: string, params?: RequestParams, options?: RequestOptions) {
    return this.call<T>('put', path, params, options);
  }

  delete<T>(path: string, params?: RequestParams, options?: RequestOptions) {
    return this.call<T>('delete', path, params, options);
  }

  patch<T>(path: string, params?: RequestParams, options?: RequestOptions) {
    return this.call<T>('patch', path, params, options);
  }

  cancelAllRequest() {
    for (const key of [...pending.keys()]) this.cancelRequestByKey(key);
  }

  cancelRequestByKey(key: unknown) {
    pending.get(key)?.();
    pending.delete(key);
  }

  private async call<T>(
    method: Method,
    path: string,
    params: RequestParams = {},
    callerOptions: RequestOptions = {},
    isFullUrl = false,
  ): Promise<ApiReply<T>> {
    const { requestInterceptor, encryptionApiKeyList } = this.config;
    const options = { ...callerOptions };
    if (options.jsonBody) options.httpHeader = { ...options.httpHeader, 'Content-Type': 'application/json' };
    const own = requestInterceptor ? await requestInterceptor(params, options) : params;
    const call: Call = { method, ...compose(method, path, own, this.config), options, isFullUrl };

    const { apiKey = '' } = call.data as { apiKey?: string };
    const isEncrypted = options.needEncryption || encryptionApiKeyList?.includes(apiKey);
    if (method !== 'post' || !isEncrypted) return this.send<ApiReply<T>>(call);
    const encryption = await this.loadEncryption();
    const reply = await this.send<ApiReply>({ ...call, data: await encryption.encrypt(call.data) });
    return { code: 0, ...(encryption.decryptRes(reply) as object) } as ApiReply<T>;
  }

  private async send<T>(call: Call): Promise<T> {
    const { options } = call;
    const limit = options.repeatTimes ?? this.config.repeatTimes;
    for (let retryTimes = 0; ; retryTimes += 1) {
      try {
        return (await this.attempt(call)) as T;
      } catch (failure) {
        const error = await this.typed(failure, call);
        const { type } = error;
        if (type === NetErrorType.cancelRequest || type === NetErrorType.requestSettingError) throw error;
        const mayMove =
          (type === NetErrorType.HttpError && retryTimes === 0) ||
          (type === NetErrorType.TimeOut && retryTimes === 1);
        if (mayMove) this.switchServer(call);
        if (type === NetErrorType.BusinessError || retryTimes >= limit) {
          this.config.resultInterceptor?.(error);
          throw error;
        }
        const retryInfo = formatLogPayload({ retryTimes: retryTimes + 1, error, config: options });
        const line = `触发重试 url = ${call.url}, params = ${formatLogPayload(call.data)}, retryInfo = ${retryInfo}`;
        this.config.infoLog?.(maskSecrets(line));
      }
    }
  }

  private async attempt({ method, url, data, options }: Call) {
    const { httpHeader, timeout, logInterceptor, defaultResultFilterInterceptor } = this.config;
    const abort = new AbortController();
    const cancel = () => abort.abort();
    const key = options.cancelKey ?? abort;
    options.cancelHandle?.(cancel);
    pending.set(key, cancel);
    try {
      const request = {
        baseURL: baseUrl,
        method,
        url,
        data: hasBody(method) ? data : undefined,
        headers: { ...httpHeader, ...options.httpHeader },
        timeout: options.timeout || timeout,
        signal: abort.signal,
      };
      const reply = await exchange(request, record =>
        logInterceptor?.({ ...record, extraData: options.extraData }),
      );
      const body = (defaultResultFilterInterceptor ?? refuseNegativeCode)(reply.data);
      if (isRefusal(reply)) throw DLError.ofReply(reply.data);
      return body;
    } finally {
      if (pending.get(key) === cancel) pending.delete(key);
    }
  }

  private async typed(failure: unknown, { url, data }: Call) {
    const error = await toDLError(failure, this.config.errorMessage);
    error.requestUrl = this.getBaseUrl() + url;
    error.requestParams = data;
    return this.config.resultErrorInterceptor?.(error, failure) ?? error;
  }

  private switchServer(call: Call) {
    const servers = (call.isFullUrl ? call.options.serverUrlList : this.config.serverList) ?? [];
    const next = servers[1] ?? servers[0];
    if (!next) return;
    if (call.isFullUrl) call.url = next;
    else baseUrl = next;
  }
}

function refuseNegativeCode(body: unknown) {
  const reply = body as ApiReply | undefined;
  if (reply && reply.code < 0) throw DLError.ofReply(reply);
  return body;
}
