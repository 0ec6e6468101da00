import { Db } from './core/db.ts';
import type { BusinessServer, Ctx, Domain, Request } from './core/domain.ts';
import { Sessions } from './core/sessions.ts';
import type { Staff } from './domains/people.ts';
import type { AccountSet } from './domains/signin.ts';

/** One business server's records, made anew from the seeds of all domains. */
export function openCompany(server: BusinessServer, today: string, domains: Domain[]): Ctx {
  const titles = Object.assign({}, ...domains.map(({ tables }) => tables)) as Record<string, string>;
  const c: Ctx = {
    server,
    today,
    domains,
    db: server === 'A' ? new Db(titles, 100_000, '') : new Db(titles, 50_000_000, 'Y'),
    sessions: new Sessions(server),
    params: { id: 0 },
    body: {},
    // Seeds answer nobody; the first domains to be seeded make the user and the account set.
    request: undefined as unknown as Request,
    user: undefined as unknown as Staff,
    set: undefined as unknown as AccountSet,
  };
  for (const { seed } of domains) {
    seed?.(c);
    c.set ??= c.db.all<AccountSet>('accountSet')[0];
    c.user ??= c.db.all<Staff>('staff')[0];
  }
  return c;
}
