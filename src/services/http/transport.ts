import axios, { type AxiosRequestConfig, type AxiosResponse } from 'axios';
import { encodeBody } from './encoding';
import type { Exchange } from './types';

export const transport = axios.create({ transformRequest: encodeBody });

/** Sends a request once and gives back the body of the reply. */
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
    return response.data;
  } catch (error) {
    tell(axios.isAxiosError(error) ? error.response : undefined, error);
    throw error;
  }
}
