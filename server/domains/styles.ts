/*
 * Serves the style records: paged list, detail, create, save, enabling, and the colours and sizes
 * that others look up. Colours and sizes are stored as comma-joined sids and resolved against the
 * dictionaries on each read, so the names shown follow the dictionary and not the style. Writes
 * check the form's sids first, then change the row and answer with the same detail view that
 * reading gives. Saving has one more rule, which ties a style's colours to its bom.
 */
import { now } from '../core/days.ts';
import { type Ctx, domain, type Row, refuse } from '../core/domain.ts';
import { eq, from, like, list, one, unique, until, versioned } from '../core/routes.ts';
import { part, sends } from '../core/sends.ts';
import { type Bom, type Preprocess, type RouteStep, showBomLine, showRouteStep } from './bom.ts';
import {
  type AxisEntry,
  axisEntry,
  type Colour,
  dictName,
  type Size,
  type StyleClass,
} from './dictionaries.ts';
import { captions } from './documents.ts';

import { seedStyles } from './styles.seed.ts';

/**
 * The brandid, season, wave and unit fields hold ids of dictionary entries and classid the id of a
 * style class, while colours and sizes are referred to by sid.
 */
export interface Style extends Row {
  code: string;
  name: string;
  /** Here 0 is enabled. */
  flag: 0 | 1;
  brandid?: number;
  season?: number;
  wave?: number;
  unit?: number;
  classid?: number;
  year?: number;
  /**
   * Either a bare date or a date followed by a time; the seed makes both forms.
   */
  marketdate?: string;
  centerDocIds?: string;
  /** `sid`s joined by ",". */
  colorids?: string;
  /**
   * Joined in the same way as colorids, with the sids of sizes.
   */
  sizeids?: string;
  createoptime: string;
  bom?: Bom;
  route?: RouteStep[];
  preprocess?: Preprocess[];
}

/**
 * Splitting an empty text gives one empty piece, which the filter removes before Number would turn
 * it into 0. So undefined and "" both give [], and "3,,7" gives [3, 7].
 */
const sids = (text = '') => text.split(',').filter(Boolean).map(Number);

/**
 * Keeps the stored order and silently leaves out a sid that has no dictionary entry, so the result
 * can be shorter than the stored list.
 */
export const colorsOf = (c: Ctx, style: Style) =>
  sids(style.colorids).flatMap(sid => axisEntry<Colour>(c, 'color', sid) ?? []);
export const sizesOf = (c: Ctx, style: Style) =>
  sids(style.sizeids).flatMap(sid => axisEntry<Size>(c, 'size', sid) ?? []);

/**
 * The nested parts are taken out so that list rows stay flat. The detail view puts bom back with
 * its lines expanded, and route has an endpoint of its own.
 */
export const showStyle = (style: Style, c: Ctx) => {
  const { bom, route, preprocess, ...fields } = style;
  return {
    ...fields,
    brandName: dictName(c, style.brandid),
    seasonName: dictName(c, style.season),
    waveName: dictName(c, style.wave),
    unitName: dictName(c, style.unit),
    className: c.db.find<StyleClass>('styleClass', style.classid)?.name,
    ...captions(c, { centerDocIds: style.centerDocIds }),
  };
};

const axisItem = ({ id, sid, name, disorder, parentid }: AxisEntry) => ({
  id,
  sid,
  name,
  disorder,
  parentid,
});
const axisChoice = ({ sid, name, code, disorder }: AxisEntry) => ({ sid, name, code, disorder });

const showDetail = (style: Style, c: Ctx) => ({
  ...showStyle(style, c),
  colorItems: colorsOf(c, style).map(axisItem),
  sizeItems: sizesOf(c, style).map(axisItem),
  bom: style.bom && { ...style.bom, items: style.bom.items.map(line => showBomLine(c, line)) },
});

/** The form's fields, unless they name colours or sizes that don't exist. */
function checked<T extends Partial<Style>>(c: Ctx, form: T) {
  // A form without colours passes, since every() is true for an empty list; the same holds for
  // sizes below.
  if (!sids(form.colorids).every(sid => axisEntry(c, 'color', sid))) refuse(404, '颜色不存在或已删除');
  if (!sids(form.sizeids).every(sid => axisEntry(c, 'size', sid))) refuse(404, '尺码不存在或已删除');
  return form;
}

const OTHERS = 'brandid classid year season wave unit marketdate centerDocIds colorids sizeids';
const styleOf = (c: Ctx) => c.db.get<Style>('style', c.params.id);

function save(c: Ctx) {
  const { ver, ...fields } = checked(c, c.body.style);
  const old = versioned(c, styleOf(c));
  // The form lies under body.style here, whereas create has it directly in the body, so the check
  // gets a context whose body is the inner form.
  unique({ ...c, body: fields }, 'style', 'code', '款号', old);
  const colors = sids(fields.colorids);
  // A usage names its garment colour by sid, not by id, which is why it can be compared with
  // colorids below. A style without a bom uses none.
  const used = old.bom?.items.flatMap(({ usages }) => usages.map(usage => usage.garmentColorId)) ?? [];
  // With "4,9" stored and "4" sent, 9 counts as removed, and the save is refused if a bom usage
  // names 9. A form that leaves colorids out counts as removing all of them.
  const removed = colorsOf(c, old).filter(({ sid }) => !colors.includes(sid));
  if (removed.some(({ sid }) => used.includes(sid))) refuse(-6, '颜色已被BOM使用，不能移除');
  return showDetail(c.db.change(old, fields), c);
}

export default domain({
  tables: { style: '款式' },
  seed: seedStyles,
  routes: {
    'POST product-center/dres-style/page': list(
      'style',
      {
        codeLike: like('code'),
        nameLike: like('name'),
        flag: eq('flag'),
        id: eq('id'),
        brandid: eq('brandid'),
        year: eq('year'),
        season: eq('season'),
        marketdateGte: from('marketdate'),
        marketdateLte: until('marketdate'),
        // Accepts the parameter without narrowing the list by it; devStage is treated alike.
        scene: () => true,
        devStage: () => true,
      },
      showStyle,
      { reply: 'list,total' },
    ),
    'GET product-center/dres-style/:id': one('style', showDetail),
    'GET product-center/dres-style/:id/process-route': c => {
      // A style without a route answers null rather than an empty list of items.
      const { route } = styleOf(c);
      return route ? { items: route.map(step => showRouteStep(c, step)) } : null;
    },
    'POST product-center/dres-style/create': sends({ code: '款号', name: '款名' }, OTHERS, c => {
      unique<Style>(c, 'style', 'code', '款号');
      // The flag and createoptime stand after the form's fields, so they win over values of the
      // same name in the form: a new style starts enabled.
      return showDetail(
        c.db.add<Style>('style', { ...checked(c, c.body), flag: 0, createoptime: now(c) }),
        c,
      );
    }),
    'PUT product-center/dres-style/:id/save': sends(
      { style: part('款式', { code: '款号', name: '款名' }, `ver ${OTHERS}`) },
      '',
      save,
    ),
    'PUT product-center/dres-style/update/:id': sends({ flag: '状态' }, '', c => {
      c.db.change(versioned(c, styleOf(c)), { flag: c.body.flag });
    }),
    'GET product-center/production-flow-template/page': list(() => []),
    'GET product-center/production-flow-template/:id': () => refuse(404, '工艺流程模板不存在或已删除'),
    'GET api/v1/styles/:id/colorsizes': c => ({
      colors: colorsOf(c, styleOf(c)).map(axisChoice),
      sizes: sizesOf(c, styleOf(c)).map(axisChoice),
    }),
  },
});
