import http from 'node:http';
import { standIn } from './standIn.ts';

interface Request {
  method: string;
  url: string;
  data: { string?: string };
  headers: Record<string, string>;
  responseType: string;
}

/** An iPhone numbers the requests itself and tells the number; Android is told it, in a list of everything. */
type Asked =
  | [request: Request, started: (id: number) => void]
  | [
      method: string,
      url: string,
      id: number,
      headers: [string, string][],
      data: Request['data'],
      responseType: string,
    ];

/** The network below XMLHttpRequest; `ports` leads from those in the script to those of the running server. */
export function network(ports: Record<string, string>, emit: (event: string, ...args: unknown[]) => void) {
  const open = new Set<number>();
  let last = 0;
  const sendRequest = (...asked: Asked) => {
    if (asked.length === 2) {
      const [request, started] = asked;
      const id = ++last;
      open.add(id);
      started(id);
      send(id, request);
    } else {
      const [method, url, id, headers, data, responseType] = asked;
      open.add(id);
      send(id, { method, url, data, headers: Object.fromEntries(headers), responseType });
    }
  };
  const send = (id: number, { method, url, data, headers, responseType }: Request) => {
    const end = (error: string | null) =>
      open.delete(id) && emit('didCompleteNetworkResponse', id, error, false);
    const address = new URL(url);
    address.port = ports[address.port] ?? address.port;
    const request = http.request(address, { method, headers }, async response => {
      const body = Buffer.concat(await response.toArray());
      if (!open.has(id)) return;
      emit('didReceiveNetworkResponse', id, response.statusCode, response.headers, url);
      emit('didReceiveNetworkData', id, body.toString(responseType === 'text' ? 'utf8' : 'base64'));
      end(null);
    });
    request.on('error', error => end(error.message));
    request.end(data.string);
  };
  const abortRequest = (id: number) => open.delete(id);
  return {
    isBusy: () => open.size > 0,
    module: standIn('Networking', { sendRequest, abortRequest }, 'addListener removeListeners clearCookies'),
  };
}
