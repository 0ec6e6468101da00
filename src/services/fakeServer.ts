import axios, { type InternalAxiosRequestConfig } from 'axios';
import { type ApiReply, httpClient } from './http';
import { transport } from './http/transport';

/**
 * For tests: the shared client's requests end here, are kept and get the given replies in turn, the last
 * one for all that follow.
 */
export function fakeServer(...replies: (Partial<ApiReply> | string)[]) {
  const sent: { request: string; body: unknown }[] = [];
  httpClient.setRequestConfig({ baseURL: 'http://server/zvkiv' });
  transport.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    const request = `${config.method?.toUpperCase()} ${decodeURIComponent(axios.getUri(config))}`;
    const data = replies[Math.min(sent.length, replies.length - 1)] ?? { code: 0, data: {} };
    sent.push({
      request: request.replace('http://server/zvkiv/', ''),
      body: config.data ? JSON.parse(config.data) : undefined,
    });
    return { data, status: 200, statusText: '', headers: {}, config };
  };
  return sent;
}
