import type { DLError } from './DLError';

/** The body of every reply: `code` 0 is success, anything else a failure that `msg` explains to the user. */
export interface ApiReply<T = unknown> {
  code: number;
  msg?: string;
  data?: T;
  msgId?: string;
}

export type Method = 'get' | 'post' | 'put' | 'delete' | 'patch';

/** The members are the request's data; those of `urlParams` go into the query string instead. */
export type RequestParams = object;

export type Headers = Record<string, string>;

export interface RequestOptions {
  /** Send the parameters as JSON; without it a body is form-encoded. */
  jsonBody?: boolean;
  httpHeader?: Headers;
  /** Milliseconds. */
  timeout?: number;
  /** How often a failed request is sent again. */
  repeatTimes?: number;
  cancelKey?: string;
  cancelHandle?: (cancel: () => void) => void;
  needEncryption?: boolean;
  /** Addresses that `postFullUrl` may move to after a failure. */
  serverUrlList?: string[];
  /** Handed to the log interceptor unchanged. */
  extraData?: unknown;
}

/** What the log interceptor is told of one attempt; the reply's members are missing when none came. */
export interface Exchange {
  url?: string;
  method?: string;
  requestHeader?: unknown;
  requestData?: unknown;
  status?: number;
  responseHeader?: unknown;
  responseData?: unknown;
  error?: unknown;
  beginDate: number;
  time: number;
  extraData?: unknown;
  timeout?: number;
}

/** Proves to the gateway that a request comes from this app, and reads its encrypted replies. */
export interface Encryption {
  encrypt(params: object): Promise<object>;
  decryptRes(reply: ApiReply): unknown;
}

export interface HttpConfig {
  baseURL: string;
  /** Milliseconds. */
  timeout: number;
  repeatTimes: number;
  errorMessage: {
    NotInternetMg: string;
    TimeOutMg: string;
    HttpErrorMg: string;
    UnknownErrorMg: string;
    BusinessErrorMg: string;
  };
  showResponsLog: boolean;
  serverList?: string[];
  httpHeader?: Headers;
  commonParams?: object;
  commonUrlParams?: object;
  encryptionApiKeyList?: string[];
  /** May change the options' headers, and refuses a request by throwing. */
  requestInterceptor?: (
    params: RequestParams,
    options: RequestOptions,
  ) => RequestParams | Promise<RequestParams>;
  /** Gives the reply's body back, or throws when it reports a failure. */
  defaultResultFilterInterceptor?: (body: unknown) => unknown;
  resultErrorInterceptor?: (error: DLError, failure: unknown) => DLError;
  resultInterceptor?: (error: DLError) => void;
  logInterceptor?: (exchange: Exchange) => void;
  infoLog?: (line: string) => void;
}
