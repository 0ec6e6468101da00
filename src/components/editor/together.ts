import { isSame } from '@/app/isSame';
import type { Facts } from './openLines';

type Entries<Draft> = { [Field in keyof Draft]?: [name: string, text: string | undefined] };

/**
 * Facts for entries that say nothing without each other, such as an account and its bank: whoever has changed one of
 * them is shown what has become of the others. `own` is the form as the record fills it.
 */
export const together = <Draft extends object>(draft: Draft, own: Draft, entries: Entries<Draft>): Facts =>
  (Object.keys(entries) as (keyof Draft)[]).every(field => isSame(draft[field], own[field]))
    ? {}
    : Object.fromEntries(Object.values(entries));
