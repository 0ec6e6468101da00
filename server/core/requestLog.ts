import { dayOf } from './days.ts';
import { endsWith } from './faults.ts';
import type { Call } from './http.ts';

interface Entry extends Pick<Call, 'method' | 'url' | 'path' | 'query' | 'headers' | 'body'> {
  n: number;
  at: string;
  server: string;
  status?: number;
  code?: number;
  unknownFields?: string[];
}

const KEPT = 5000;

/** The received requests in their order, the newest few thousand of them. */
export class RequestLog {
  private entries: Entry[] = [];
  private count = 0;

  add(server: string, { method, url, path, query, headers, body, raw }: Call) {
    const at = new Date();
    const entry: Entry = {
      n: ++this.count,
      at: `${dayOf(at)} ${at.toTimeString().slice(0, 8)}`,
      server,
      method,
      url,
      path,
      query,
      headers,
      body: Buffer.isBuffer(body) ? `${raw.length} bytes` : body,
    };
    this.entries.push(entry);
    if (this.entries.length > KEPT) this.entries.shift();
    return entry;
  }

  find({ since = '0', path = '' }: { since?: string; path?: string }) {
    return this.entries.filter(entry => entry.n > Number(since) && endsWith(entry.path, path));
  }

  clear() {
    this.entries = [];
  }
}
