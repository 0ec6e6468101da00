import type { Id } from './records';

/** A record has the id that it was asked for by, also where the reply leaves that out. */
export const withId = <T extends { id: Id }>(record: T, id: Id): T =>
  record && { ...record, id: record.id ?? id };
