import { isFields, isSame } from '@/app/isSame';

type Fields = { [name: string]: unknown };
type Keyed = { key: string };

const isKeyedList = (value: unknown): value is Keyed[] =>
  Array.isArray(value) && value.every(item => isFields(item) && typeof item.key === 'string');

/**
 * What a form holds once its record has been read again: what the user entered stays, everything else
 * follows the record. `before` is the form as the record filled it last, `mine` as it stands now, `theirs`
 * as the record fills it today. Lists whose items have a `key` are merged item by item.
 */
export function merge<T>(before: T, mine: T, theirs: T): T {
  if (isSame(before, mine)) return theirs;
  if (isKeyedList(mine) && isKeyedList(theirs))
    return mergeLists(isKeyedList(before) ? before : [], mine, theirs) as T;
  if (!isFields(mine) || !isFields(theirs)) return mine;
  const old: Fields = isFields(before) ? before : {};
  const names = new Set([...Object.keys(theirs), ...Object.keys(mine)]);
  const merged = [...names].map(name => [name, merge(old[name], mine[name], theirs[name])]);
  return Object.fromEntries(merged.filter(([, value]) => value !== undefined)) as T;
}

/** What an item began as that both have added: a text that the user has left empty is none of his entries. */
const emptied = (item: Keyed) =>
  Object.fromEntries(
    Object.entries(item).map(([name, value]) => [name, typeof value === 'string' ? '' : value]),
  ) as Keyed;

function mergeLists(before: Keyed[], mine: Keyed[], theirs: Keyed[]) {
  const find = (list: Keyed[], key: string) => list.find(item => item.key === key);
  const kept = theirs.flatMap(item => {
    const own = find(mine, item.key);
    // One that the user has removed stays away.
    if (!own) return find(before, item.key) ? [] : [item];
    return merge(find(before, item.key) ?? emptied(item), own, item);
  });
  // One that somebody else has removed stays only if the user has entered something into it.
  const added = mine.filter(item => !find(theirs, item.key) && !isSame(find(before, item.key), item));
  return [...kept, ...added];
}
