import fs from 'node:fs';
import path from 'node:path';

/** What a control is called, or a part of it. */
export type Name = string | RegExp;

export const titleOf = (way: Name[]) => way.join(' › ');

/** All ways with these words in them; each feature names those to its own screens. */
export async function findWays(part = '') {
  const names = fs.readdirSync(path.join(import.meta.dirname, '../ways'));
  const files: { ways: Name[][] }[] = await Promise.all(names.map(name => import(`../ways/${name}`)));
  const ways = files.flatMap(file => file.ways).filter(way => titleOf(way).includes(part));
  if (!ways.length) throw new Error(`No way in e2e/ways has "${part}" in it.`);
  return ways;
}
