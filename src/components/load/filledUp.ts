import { ifSet } from '@/api/query';
import type { Numeric } from '@/api/records';

/** What a reply tells of a record: what is missing from it says nothing. */
export const told = <T extends object>(record: T) => ifSet(record, ...(Object.keys(record) as (keyof T)[]));

/**
 * A record with what only another reply tells of it: a list and the record itself may leave out different things, which
 * have not changed in the same version.
 */
export function filledUp<T extends { ver?: Numeric }>(record: T, other: T): T {
  const isSameVersion = String(record.ver ?? other.ver) === String(other.ver ?? record.ver);
  return { ...record, ...(isSameVersion && other), ...told(record) };
}
