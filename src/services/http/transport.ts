import axios, { type AxiosRequestConfig, type AxiosResponse } from 'axios';
import { encodeBody } from './encoding';
import { isRefusal } from './reply';
import type { Exchange } from './types';

export const transport = axios.create({ transformRequest: encodeBody });

/** Sends a request once and gives back the reply, a refusal with an HTTP status of its own included. */
export async function exchange(request: AxiosRequestConfig, log?: (exchange: Exchange) => void) {
  const beginDate = Date.now();
  const tell = (response?: AxiosResponse, error?: unknown) =>
    log?.({
      url: request.url,
      method: request.method,
      requestHeader: request.headers,
      requestData: request.data,
      status: response?.status,
      responseHeader: response?.headers,
      responseData: response?.data,
      error,
      beginDate,
      time: Date.now() - beginDate,
      timeout: request.timeout,
    });
  try {
    const response = await transport.request(request);
    tell(response);
    return response;
  } catch (error) {
    const response = axios.isAxiosError(error) ? error.response : undefined;
    tell(response, error);
    if (response && isRefusal(response)) return response;
    throw error;
  }
}
