import type { Answer, Call } from './http.ts';

/** What is to go wrong with which requests. With none of `drop`, `status` and `reply` the endpoint answers. */
export interface Fault {
  /** "A" or "B" for a company's server, "uc", "doc", "track" or "logs"; any of them when left out. */
  server?: string;
  method?: string;
  /** How the request's path ends; `*` stands for any one part. */
  path: string;
  /** How many requests it meets: one when left out, all with 0. */
  times?: number;
  /** The answer comes so many milliseconds later. */
  delay?: number;
  /** The answer waits until all that are held are released. */
  hold?: boolean;
  /** The connection ends without an answer. */
  drop?: boolean;
  /** The answer's HTTP status; it is a web page unless there is a `reply`. */
  status?: number;
  /** The answer's body. */
  reply?: object;
  /** Laid over the endpoint's data: lists by position, null removes a field. */
  patch?: object;
  /** What the rows of a page and their number are called instead, such as "list,total". */
  names?: string;
  /** The endpoint does its work although its answer is lost: a save is stored. */
  after?: boolean;
}

/** Whether a path ends with these parts; `*` stands for any one part. */
export function endsWith(path: string, end: string) {
  const parts = path.split('/').filter(Boolean);
  const wanted = end.split('/').filter(Boolean);
  const start = parts.length - wanted.length;
  return start >= 0 && wanted.every((part, i) => part === '*' || part === parts[start + i]);
}

const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** Lays the patch over the data: lists by position, null removes a field. */
function patched(data: unknown, patch: unknown): unknown {
  if (!isObject(patch)) return patch;
  const result: Record<string, unknown> = Array.isArray(data)
    ? ([...data] as never)
    : { ...(data as object) };
  for (const [field, value] of Object.entries(patch)) {
    if (value !== null) result[field] = patched(result[field], value);
    else if (!Array.isArray(patch)) delete result[field];
  }
  return result;
}

/** The page with its rows and their number under other names. */
function renamed(data: unknown, names: string) {
  const { rows, list, count, total, ...more } = data as Record<string, unknown>;
  const [rowsName, ...countNames] = names.split(',');
  return {
    ...more,
    [rowsName]: rows ?? list,
    ...Object.fromEntries(countNames.map(name => [name, count ?? total])),
  };
}

const wait = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

/** What tests have ordered to go wrong. */
export class Faults {
  all: Fault[] = [];
  private held: (() => void)[] = [];

  add(fault: Fault) {
    this.all.push({ times: 1, ...fault });
  }

  release() {
    for (const go of this.held.splice(0)) go();
  }

  clear() {
    this.all = [];
    this.release();
  }

  /** The endpoint's answer, or what a fault makes of it. */
  async spoil(server: string, call: Call, work: () => Answer): Promise<Answer> {
    const fault = this.take(server, call);
    if (!fault) return work();
    const { delay, hold, drop, status, reply, after } = fault;
    const instead = drop || status !== undefined || reply !== undefined;
    const answer = instead && !after ? { body: {} } : this.altered(work(), fault);
    if (delay) await wait(delay);
    if (hold) await new Promise<void>(resolve => this.held.push(resolve));
    if (drop) return { body: '', drop };
    if (reply !== undefined) return { status, body: reply };
    if (status !== undefined) {
      return { status, type: 'text/html; charset=utf-8', body: `<!doctype html><h1>${status}</h1>` };
    }
    return answer;
  }

  private take(server: string, { method, path }: Call) {
    const fault = this.all.find(
      other =>
        (!other.server || other.server === server) &&
        (!other.method || other.method.toUpperCase() === method) &&
        endsWith(path, other.path),
    );
    if (fault?.times && --fault.times === 0) this.all = this.all.filter(other => other !== fault);
    return fault;
  }

  private altered(answer: Answer, { patch, names }: Fault): Answer {
    const envelope = answer.body as { data?: unknown };
    let { data } = envelope;
    if (patch) data = patched(data, patch);
    if (names) data = renamed(data, names);
    return patch || names ? { ...answer, body: { ...envelope, data } } : answer;
  }
}
