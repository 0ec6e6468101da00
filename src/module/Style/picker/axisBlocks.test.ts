/*
 * Runs `fetchAxisBlocks` against a fake API with fixed groups, where each test supplies the items
 * by the `sid` of their group.
 */
import { type AxisApi, fetchAxisBlocks } from './axisBlocks';

/**
 * They stand against their `disorder`, so the expected results also prove the sorting.
 */
const groups = [
  { id: 2, sid: 20, name: '蓝色系', disorder: 2 },
  { id: 1, sid: 10, name: '红色系', disorder: 1 },
];

const apiOf = (items: { [group: number]: object[] }): AxisApi => ({
  listGroups: async () => ({ rows: groups, total: 2 }),
  listItems: async ({ parentid, pageNo = 1 }) => {
    // A group left out fails; one with an empty list succeeds.
    if (!items[parentid]) throw new Error('超时');
    // One a page, whatever was asked for.
    return { rows: items[parentid].slice(pageNo - 1, pageNo) as never[], total: items[parentid].length };
  },
});

const blocksOf = async (items: { [group: number]: object[] }) =>
  (await fetchAxisBlocks(apiOf(items))).map(({ name, items, isMissing }) => [
    name,
    items.map(({ sid }) => sid),
    !!isMissing,
  ]);

// 105 names no parent and takes the group it was asked under, the text '10' counts as 10, and 102
// is dropped because no group is 99.
test('groups are read to their end, and their entries stand where they belong', async () => {
  expect(
    await blocksOf({
      10: [
        { id: 5, sid: 105, disorder: 2 },
        { id: 4, sid: 104, disorder: 1, parentId: '10' },
        { id: 3, sid: 103, parentid: 0 },
        { id: 2, sid: 102, parentid: 99 },
      ],
      20: [],
    }),
  ).toEqual([
    ['', [103], false],
    ['红色系', [104, 105], false],
    ['蓝色系', [], false],
  ]);
});

test('a group that fails says so beside the others; none at all is a failure', async () => {
  expect((await blocksOf({ 10: [] }))[2]).toEqual(['蓝色系', [], true]);
  await expect(blocksOf({})).rejects.toThrow('超时');
});
