import type { StyleClassNode } from '@/api/Style';

export type StyleClassRowItem = {
  id: number;
  name: string;
  depth: number;
  hasChildren: boolean;
  expanded: boolean;
  /** Where a class that was searched for stands in the tree. */
  pathLabel?: string;
};

/** The rows of a tree whose branches are open where `expanded` has them. */
export const flattenForTree = (
  nodes: readonly StyleClassNode[],
  expanded: { has(id: number): boolean },
  depth = 0,
): StyleClassRowItem[] =>
  nodes.flatMap(({ id, name, children }) => {
    const branch = children ?? [];
    const row = { id, name, depth, hasChildren: branch.length > 0, expanded: expanded.has(id) };
    return [row, ...(row.expanded ? flattenForTree(branch, expanded, depth + 1) : [])];
  });

/** Every class of the tree that is searched for, whether its branch is open or not. */
export const flattenForSearch = (
  nodes: readonly StyleClassNode[],
  finds: (name: string) => boolean,
  above: readonly string[] = [],
): StyleClassRowItem[] =>
  nodes.flatMap(({ id, name, children }) => {
    const path = [...above, name];
    const row = { id, name, depth: 0, hasChildren: false, expanded: false, pathLabel: path.join(' / ') };
    return [...(finds(name) ? [row] : []), ...flattenForSearch(children ?? [], finds, path)];
  });

/** Lets long codes within a text wrap at any character. */
export const insertSoftBreaks = (text: string) => text.replace(/\w{6,}/g, code => [...code].join('\u200B'));
