import type { Db } from './db.ts';
import type { Sessions } from './sessions.ts';

/** What every stored record has; the rest belongs to its domain. */
export interface Row {
  id: number;
  ver: number;
}

/** A record as it is handed to the database, which gives ids to it and to the lines in it. */
export type New<T> = T extends (infer Line)[]
  ? New<Line>[]
  : T extends object
    ? Omit<{ [K in keyof T]: New<T[K]> }, 'id' | 'ver'> & Partial<Row>
    : T;

export type BusinessServer = 'A' | 'B';
export type ServerName = BusinessServer | 'uc' | 'doc' | 'tools';

/** What a seed or an endpoint works with. */
export interface Ctx {
  server: BusinessServer;
  db: Db;
  today: string;
  domains: Domain[];
  sessions: Sessions;
  /** Who asks; in seeds the administrator. */
  user: { id: number; name: string; admin: boolean };
  set: { id: number; name: string; unitName: string };
  params: { id: number } & Record<string, number | string>;
  /** The fields an endpoint declares with `sends`, numbers as numbers and emptied ones undefined. */
  // biome-ignore lint/suspicious/noExplicitAny: each endpoint knows what it asked for
  body: any;
  request: Request;
}

/** The call as it came; endpoints read it through `sends` and `list`. */
export interface Request {
  method: string;
  query: Record<string, string>;
  body: unknown;
  headers: Record<string, string | undefined>;
  /** Names that the endpoint understands. */
  known: Set<string>;
  /** What else was sent: usually a misspelt name in the client. */
  unknownFields?: string[];
  /** The servers as the caller reaches them, such as `http://localhost:8083`. */
  address: (server: ServerName) => string;
  /** Both business servers, for the user centre and the document server that serve them together. */
  companies: Record<BusinessServer, Ctx>;
}

export type Handler = (c: Ctx) => unknown;
export type Routes = Record<string, Handler>;

/** What a document puts into a warehouse, or takes out of it; a garment's `skuId` comes from `garmentSku`. */
export interface Move {
  warehouseId: number;
  skuId: number | string;
  quantity: number;
}

type Holdings = Map<number, Map<number | string, number>>;

export interface Domain {
  /** Table name to the name that its users know. */
  tables: Record<string, string>;
  seed?: (c: Ctx) => void;
  moves?: (c: Ctx) => Move[];
  routes: Routes;
}

export const domain = (parts: Domain) => parts;

export class Refusal extends Error {
  code: number;
  msgId?: string;

  constructor(code: number, msg: string, msgId?: string) {
    super(msg);
    this.code = code;
    this.msgId = msgId;
  }
}

export function refuse(code: number, msg: string): never {
  throw new Refusal(code, msg);
}

/** The refusal of somebody who isn't an administrator. */
export const NO_RIGHT = -3;

export const garmentSku = (styleId: number, colorId: number, sizeId: number) =>
  `${styleId}_${colorId}_${sizeId}`;

/** Sums carry no binary noise: 3.3, not 3.3000000000000003. */
export const round = (value: number) => Math.round(value * 1e6) / 1e6;

export const total = (values: readonly number[]) => round(values.reduce((sum, value) => sum + value, 0));

/** Everything that ever had an opening stock or a movement: warehouse → Sku → quantity. */
export function holdings(c: Ctx) {
  return c.db.sum('holdings', () => {
    const held: Holdings = new Map();
    for (const { warehouseId, skuId, quantity } of c.domains.flatMap(d => d.moves?.(c) ?? [])) {
      const shelf = held.get(warehouseId) ?? new Map();
      held.set(warehouseId, shelf.set(skuId, round((shelf.get(skuId) ?? 0) + quantity)));
    }
    return held;
  });
}

export const onHand = (c: Ctx, warehouseId: number, skuId: number | string) =>
  holdings(c).get(warehouseId)?.get(skuId) ?? 0;
