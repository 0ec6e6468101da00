import type { Id } from './records';

/** A record has the id that it was asked for by: some servers leave it out, or write it as text. */
export const withId = <T extends { id: Id }>(record: T, id: Id): T => record && { ...record, id: Number(id) };
