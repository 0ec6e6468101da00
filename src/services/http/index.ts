export { BaseApi, type CallOptions } from './BaseApi';
export { httpClient } from './clients';
export { DLError, isCancel, NetErrorType } from './DLError';
export { HttpClient } from './HttpClient';
export { pathId } from './pathId';
export { dataOf, errorText, isRefusal, isUnanswered } from './reply';
export type { ApiReply, RequestOptions, RequestParams } from './types';
