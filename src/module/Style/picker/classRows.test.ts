/*
 * Checks how a small tree of three levels becomes rows, by open branches and by search, and how
 * long codes are broken.
 */
import { flattenForSearch, flattenForTree, insertSoftBreaks } from './classRows';

const tree = [
  {
    id: 1,
    name: 'Tops',
    children: [{ id: 2, name: 'Shirts', children: [{ id: 3, name: 'Short sleeves' }] }],
  },
  { id: 4, name: 'Skirts', children: [] },
];

test('branches show what is in them while they are open', () => {
  const rowsOf = (...open: number[]) =>
    flattenForTree(tree, new Set(open)).map(({ name, depth, hasChildren }) => [name, depth, hasChildren]);
  // Shirts is open here, but its parent is closed, so neither it nor its child appears.
  expect(rowsOf(2)).toEqual([
    ['Tops', 0, true],
    ['Skirts', 0, false],
  ]);
  expect(rowsOf(1, 2).slice(1, 3)).toEqual([
    ['Shirts', 1, true],
    ['Short sleeves', 2, false],
  ]);
});

test('a search finds closed branches and ends alike, and tells where they stand', () => {
  const rows = flattenForSearch(tree, name => name.startsWith('Sh'));
  expect(rows.map(({ id, name, pathLabel, hasChildren }) => [id, name, pathLabel, hasChildren])).toEqual([
    [2, 'Shirts', 'Tops / Shirts', false],
    [3, 'Short sleeves', 'Tops / Shirts / Short sleeves', false],
  ]);
});

// `AB_12` has five word characters and stays whole, `ABC_12` has six and is split; Chinese
// characters do not count as word characters.
test('only long codes are given places to wrap', () =>
  expect(insertSoftBreaks('衬衫 AB_12 ABC_12')).toBe('衬衫 AB_12 A\u200BB\u200BC\u200B_\u200B1\u200B2'));
