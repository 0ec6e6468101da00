import type { BusinessServer } from './domain.ts';

interface SessionKey {
  login: string;
  setId: number;
  bySms: boolean;
}

/**
 * A session id says whose it is ("A.zhangsan.7.1s") and holds until it has been ended,
 * so that a restart of the server signs nobody out.
 */
export class Sessions {
  private server: BusinessServer;
  private counter = 0;
  private opened = new Set<string>();
  private ended = new Set<string>();
  private olderOnesEnded = false;

  constructor(server: BusinessServer) {
    this.server = server;
  }

  open({ login, setId, bySms }: SessionKey) {
    let id: string;
    do id = `${this.server}.${login}.${setId}.${++this.counter}${bySms ? 's' : ''}`;
    while (this.ended.has(id));
    this.opened.add(id);
    return id;
  }

  read(id: string): SessionKey | undefined {
    const [server, login, setId, counter, ...more] = id.split('.');
    if (server !== this.server || more.length > 0 || !/^\d+s?$/.test(counter ?? '')) return undefined;
    return { login, setId: Number(setId), bySms: counter.endsWith('s') };
  }

  hasEnded(id: string) {
    return this.ended.has(id) || (this.olderOnesEnded && !this.opened.has(id));
  }

  end(id: string) {
    this.ended.add(id);
  }

  endAll() {
    this.olderOnesEnded = true;
    for (const id of this.opened) this.ended.add(id);
  }
}
