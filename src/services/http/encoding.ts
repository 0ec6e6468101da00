import type { AxiosRequestHeaders } from 'axios';
import type { HttpConfig, Method, RequestParams } from './types';

export const hasBody = (method: Method) => method !== 'get' && method !== 'delete';

/** Members without a value are left out. */
function queryText(values: object) {
  return Object.entries(values)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&');
}

export const withQuery = (address: string, values: object) =>
  `${address}${address.includes('?') ? '&' : '?'}${queryText(values)}`;

/** The address with its query string, and the data that the request carries. */
export function compose(
  method: Method,
  path: string,
  params: RequestParams,
  { commonParams, commonUrlParams }: HttpConfig,
): { url: string; data: object } {
  // A few endpoints take a bare list.
  if (Array.isArray(params)) return { url: path, data: params };
  const { urlParams, ...data }: { urlParams?: object } = { ...commonParams, ...params };
  const query = { ...commonUrlParams, ...urlParams };
  let url = urlParams || Object.keys(query).length > 0 ? withQuery(path, query) : path;
  if (!hasBody(method) && Object.keys(data).length > 0) url = withQuery(url, data);
  return { url, data };
}

/** JSON when the request asks for it, else form data, in which lists and records travel as JSON texts. */
export function encodeBody(data: object | undefined, headers: AxiosRequestHeaders) {
  if (!data) return undefined;
  if (headers.get('Content-Type') === 'application/json') return JSON.stringify(data);
  const flat = Object.entries(data).map(([name, value]) => [
    name,
    typeof value === 'object' ? JSON.stringify(value) : value,
  ]);
  return queryText(Object.fromEntries(flat));
}
