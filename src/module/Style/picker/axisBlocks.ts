import type { AxisEntry, AxisGroup } from '@/api/CorePlatformApi';
import type { Paging } from '@/api/query';
import { type Page, readAllPages } from '@/api/readPage';
import type { StyleAxisItem } from '@/api/Style';
import { sortMatrixAxesByDisorder } from '../axisOrder';

/** A group of colours or sizes, as it is offered. */
export type AxisBlock = {
  /** The `sid` of the group; 0 for those without one. */
  sid: number;
  name: string;
  items: StyleAxisItem[];
  /** Its colours or sizes could not be loaded. */
  isMissing?: boolean;
};

export type AxisApi = {
  listGroups: (query: Paging) => Promise<Page<AxisGroup>>;
  listItems: (query: Paging & { parentid: number }) => Promise<Page<AxisEntry>>;
};

const GROUPS_AT_ONCE = 1000;
const ITEMS_AT_ONCE = 500;

/** Some servers write it another way, and as a text. */
type Entry = AxisEntry & { parentId?: number | string | null };

const toAxisItem = ({ parentId, ...entry }: Entry, groupSid: number): StyleAxisItem => {
  const { id, sid, name, disorder } = entry;
  return { id, sid, name, disorder, parentid: entry.parentid ?? Number(parentId ?? groupSid) };
};

/**
 * All colours or sizes by group, those without a group first. A group that fails is offered without its items;
 * when none can be had, the whole fails.
 */
export async function fetchAxisBlocks({ listGroups, listItems }: AxisApi): Promise<AxisBlock[]> {
  const groups = sortMatrixAxesByDisorder(await readAllPages(listGroups, GROUPS_AT_ONCE));
  const answers = await Promise.allSettled(
    groups.map(({ sid }) => readAllPages(page => listItems({ ...page, parentid: sid }), ITEMS_AT_ONCE)),
  );
  const failures = answers.filter(answer => answer.status === 'rejected');
  if (failures.length && failures.length === answers.length) throw failures[0].reason;

  const items = new Map<number, StyleAxisItem>();
  for (const [at, answer] of answers.entries()) {
    for (const entry of answer.status === 'fulfilled' ? answer.value : [])
      items.set(entry.sid, toAxisItem(entry, groups[at].sid));
  }
  const itemsOf = (group: number) =>
    sortMatrixAxesByDisorder([...items.values()].filter(({ parentid }) => (parentid ?? 0) === group));
  return [
    { sid: 0, name: '', items: itemsOf(0) },
    ...groups.map(({ sid, name }, at) => ({
      sid,
      name,
      items: itemsOf(sid),
      isMissing: answers[at].status === 'rejected',
    })),
  ];
}
