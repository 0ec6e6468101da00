import fs from 'node:fs';
import path from 'node:path';

/** From the ground up: each room uses only those below it. */
const rooms = [
  ...['values', 'basic', 'message', 'page', 'overlay', 'load', 'date', 'form', 'image', 'list', 'record'],
  ...['work', 'grid', 'editor', 'material', 'picker', 'filter', 'statusList'],
];

const filesIn = (room: string) =>
  fs
    .readdirSync(path.join(__dirname, room), { recursive: true, encoding: 'utf8' })
    .filter(name => /\.tsx?$/.test(name) && !name.includes('.test.'));

test('every piece of the kit has a room, and no arrow between them runs back', () => {
  const found = fs.readdirSync(__dirname).filter(name => !name.endsWith('.test.ts'));
  expect(found.sort()).toEqual([...rooms].sort());
  const back = rooms.flatMap((room, at) =>
    filesIn(room).flatMap(name => {
      const code = fs.readFileSync(path.join(__dirname, room, name), 'utf8');
      const used = [...code.matchAll(/'(?:@\/components|\.\.)\/(\w+)\//g)].map(([, used]) => used);
      return used.filter(used => rooms.indexOf(used) > at).map(used => `${room}/${name} → ${used}`);
    }),
  );
  expect(back).toEqual([]);
});
