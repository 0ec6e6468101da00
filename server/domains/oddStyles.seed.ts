/*
 * Rewrites stored styles so that they hold unusual data, such as missing pictures, a very long
 * name or a bill of materials that differs by size. Each style is looked up by its code and
 * changed with fields that a function works out from the style as it stands, so the styles,
 * colours, sizes and materials have to be stored before this runs.
 */
import type { Ctx, New } from '../core/domain.ts';
import { shapeOf } from '../core/picture.ts';
import { series } from '../core/seed.ts';
import { bomLine, makeBom, makePreprocess, usableAccessories, usableFabrics } from './bom.seed.ts';
import type { BomLine } from './bom.ts';
import { type Colour, type Size, sidsOf } from './dictionaries.ts';
import { pictures } from './documents.ts';
import type { OtherMaterial } from './otherMaterials.ts';
import type { Style } from './styles.ts';

const styleBy = (c: Ctx, code: string) => c.db.where<Style>('style', 'code', code)[0];

/** The styles K100 to K108 each show something that a screen must cope with. */
export function fixOddStyles(c: Ctx) {
  const random = series(c, 'oddStyle');
  const colours = c.db.all<Colour>('color');
  const sizes = c.db.all<Size>('size');
  // The fields come from a function because some of them build on the stored name or route.
  const change = (code: string, fields: (style: Style) => Partial<New<Style>>) => {
    const style = styleBy(c, code);
    c.db.change(style, fields(style));
  };

  // Adds the colours with delflag 1 to the first three, so the style and its bill both refer to
  // them.
  const withRetired = [...colours.slice(0, 3), ...colours.filter(({ delflag }) => delflag === 1)];
  change('K100', () => ({
    colorids: sidsOf(withRetired),
    sizeids: sidsOf(sizes.slice(0, 6)),
    bom: makeBom(c, random, withRetired, sizes.slice(0, 6)),
  }));
  // Twelve colours by eighteen sizes make 216 pairs, if the dictionaries are that long.
  change('K101', () => ({
    colorids: sidsOf(colours.slice(24, 36)),
    sizeids: sidsOf(sizes.slice(0, 18)),
    bom: makeBom(c, random, colours.slice(24, 36), sizes.slice(0, 18)),
  }));
  change('K102', () => ({ centerDocIds: undefined }));
  change('K103', ({ name }) => ({ centerDocIds: pictures(c, 'K103', '#7a8a5c', shapeOf(name), ['none']) }));
  change('K104', ({ name }) => ({
    centerDocIds: pictures(c, 'K104', '#5c7a8a', shapeOf(name), [
      'null',
      'empty240',
      'orgOnly',
      'two',
      'gone',
    ]),
  }));
  // The text is cut at 59 characters and the bracket closes it at exactly 60, whatever the length
  // of the name.
  change('K105', ({ name }) => ({ name: `${name}（${'加长款'.repeat(20)}`.slice(0, 59).concat('）') }));
  change('K106', () => ({ bom: undefined, route: undefined, preprocess: undefined }));
  change('K107', bySize(c));
  change('K108', () => ({ preprocess: makePreprocess(c, random, 2) }));
}

/** A bill of materials by size, typed in by hand, and a route with steps that cost or count nothing. */
const bySize = (c: Ctx) => (style: Style) => {
  const colours = c.db.all<Colour>('color').slice(48, 50);
  const sizes = c.db.all<Size>('size').slice(1, 5);
  const [fabric] = usableFabrics(c);
  const [accessory] = usableAccessories(c);
  const [other] = c.db.all<OtherMaterial>('otherMaterial');
  const main = bomLine(c, 'FABRIC', fabric.id, colours, 0);
  // Each usage is repeated for the four sizes, with the quantities 1.2, 1.3, 1.4 and 1.5.
  const usages = main.usages.flatMap(usage =>
    sizes.map(({ sid }, i) => ({ ...usage, garmentSizeId: sid, quantity: 1.2 + i / 10 })),
  );
  // The first line has its type overwritten in lower case, and the third has no usages, just a
  // quantity of its own.
  const items = [
    { ...main, usages, materialType: 'fabric' },
    bomLine(c, 'ACCESSORY', accessory.id, colours, 5),
    { materialType: 'OTHER', materialId: other.id, quantity: 1, usageType: 'SECONDARY', usages: [] },
  ] as New<BomLine>[];
  const spec = (positionName: string, rowOrder: number, sizeName: string, measureValue: string) => {
    return { positionName, rowOrder, sizeName, colOrder: 1, measureValue };
  };
  // Two length specs clash for size S, 62 and 63, and another name differs from theirs by a
  // trailing space alone. In the route the first step gets a time of 0, the second a price of 0
  // and those after it no price, as Math.min(i, 2) picks the last entry for all of them.
  return {
    colorids: sidsOf(colours),
    sizeids: sidsOf(sizes),
    bom: {
      items,
      sizeSpecs: [
        ...[spec('衣长', 1, 'S', '62'), spec('衣长', 1, 'S', '63'), spec('衣长', 1, 'M', '64')],
        ...[spec('衣长 ', 2, 'S', '62.5'), spec('胸围', 3, 'M', '98')],
      ],
    },
    route: style.route?.map((step, i) => ({
      ...step,
      standardTime: i === 0 ? '0' : step.standardTime,
      unitPrice: [step.unitPrice, 0, undefined][Math.min(i, 2)],
    })),
  };
};
