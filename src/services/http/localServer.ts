import { createServer, type IncomingHttpHeaders, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';

interface Asked {
  method?: string;
  url?: string;
  headers: IncomingHttpHeaders;
  body: string;
}

/** A record is sent as JSON, a text as it is; a function does with the response what it likes. */
export type Answer = object | string | ((response: ServerResponse) => void);

/** For tests: a server that answers as told and remembers what it was asked. */
export async function startLocalServer() {
  const asked: Asked[] = [];
  let answer: Answer = { code: 0 };
  const server = createServer(async (request, response) => {
    let body = '';
    for await (const chunk of request) body += chunk;
    asked.push({ method: request.method, url: request.url, headers: request.headers, body });
    if (typeof answer === 'function') answer(response);
    else response.end(typeof answer === 'string' ? answer : JSON.stringify(answer));
  });
  // A test that fails before it closes the server must still end.
  server.unref();
  await new Promise<void>(resolve => {
    server.listen(0, '127.0.0.1', resolve);
  });
  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}/zvkiv`,
    asked,
    answerWith(next: Answer) {
      answer = next;
      asked.length = 0;
    },
    close() {
      server.close();
      server.closeAllConnections();
    },
  };
}
