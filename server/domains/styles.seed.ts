/*
 * Fills the style table with generated rows, drawing on dictionary entries, colours, sizes and
 * classes that must already be in the database. Each pass of the loop first settles a slice of
 * colours and a slice of sizes, because the picture, the joined sids and the bom are all built
 * from those same two lists. On server A fixOddStyles runs last, when the loop has added its rows.
 */
import { addDays } from '../core/days.ts';
import type { Ctx } from '../core/domain.ts';
import { DictType } from '../core/enums.ts';
import { shapeOf } from '../core/picture.ts';
import { amount, series, upTo, words } from '../core/seed.ts';
import { makeBom, makePreprocess, makeRoute } from './bom.seed.ts';
import { type Colour, type DictEntry, type Size, type StyleClass, sidsOf } from './dictionaries.ts';
import { pictures } from './documents.ts';
import { fixOddStyles } from './oddStyles.seed.ts';
import type { Style } from './styles.ts';

/**
 * Names index this list modulo 10, so it has to keep ten words. The two picks never coincide, as n
 * and 3n + 1 always differ modulo 10: n = 4 takes words 4 and 3.
 */
const CUTS = words('宽松 修身 落肩 收腰 复古 简约 撞色 拼接 翻领 连帽');

export function seedStyles(c: Ctx) {
  const random = series(c, 'style');
  const entries = c.db.all<DictEntry>('dictEntry');
  const entryOf = (typeid: number) => random.pick(entries.filter(entry => entry.typeid === typeid)).id;
  const colours = c.db.all<Colour>('color').filter(({ delflag }) => delflag === 0);
  const sizes = c.db.all<Size>('size');
  const parents = new Set(c.db.all<StyleClass>('styleClass').map(({ parentId }) => parentId));
  // Only leaves of the class tree are used: a class that is some other's parent is dropped.
  const classes = c.db.all<StyleClass>('styleClass').filter(({ id }) => !parents.has(id));

  const count = amount(c, 50);
  for (const n of upTo(count)) {
    const code = `${c.db.codePrefix}K${99 + n}`;
    const styleClass = random.pick(classes);
    const first = random.int(0, colours.length - 7);
    // Stopping first at length - 7 leaves room for the longest slice of 5, and own[0] below needs
    // at least one colour.
    const own = colours.slice(first, first + random.int(2, 5));
    const { parentid } = random.pick(sizes);
    const group = sizes.filter(size => size.parentid === parentid);
    const start = random.int(0, 2);
    // The sizes stay within one group. A slice past the group's end just comes out shorter: 4
    // sizes with start 2 give at most 2.
    const ownSizes = group.slice(start, start + random.int(3, 6));
    const market = addDays(c.today, random.int(-200, 60));
    c.db.add<Style>('style', {
      code,
      name: `${CUTS[n % 10]}${CUTS[(n * 3 + 1) % 10]}${styleClass.name}`,
      flag: n > count - amount(c, 5) ? 1 : 0,
      brandid: entryOf(DictType.brand),
      season: entryOf(DictType.season),
      wave: random.chance(0.7) ? entryOf(DictType.wave) : undefined,
      unit: entryOf(DictType.unit),
      classid: random.chance(0.9) ? styleClass.id : undefined,
      year: Number(market.slice(0, 4)),
      marketdate: n % 7 === 0 ? `${market} 00:00:00` : market,
      centerDocIds: pictures(
        c,
        code,
        own[0].hex,
        shapeOf(styleClass.name),
        n % 5 === 0 ? [undefined, undefined] : [undefined],
      ),
      colorids: sidsOf(own),
      sizeids: sidsOf(ownSizes),
      createoptime: `${addDays(c.today, n - 320)} 14:20:00`,
      bom: makeBom(c, random, own, ownSizes),
      route: makeRoute(c, random),
      preprocess: n % 3 === 0 ? makePreprocess(c, random, n % 2 ? 1 : 2) : undefined,
    });
  }
  if (c.server === 'A') fixOddStyles(c);
}
