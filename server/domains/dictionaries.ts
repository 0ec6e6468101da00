import { type Ctx, domain, type Row } from '../core/domain.ts';
import { enums } from '../core/enums.ts';
import { eq, like, list } from '../core/routes.ts';
import { seedDictionaries } from './dictionaries.seed.ts';

/** Its `id` goes out as `sid`. */
export interface DictEntry extends Row {
  typeid: number;
  name: string;
  disorder: number;
  delflag: 0 | 1;
}

/** A colour or a size. Other records name it by its `sid`, which is never its `id`. */
export interface AxisEntry extends Row {
  sid: number;
  name: string;
  code: string;
  disorder?: number;
  /** `sid` of its group, 0 for none. */
  parentid: number;
  delflag: 0 | 1;
}

export interface Colour extends AxisEntry {
  hex: string;
}

export type Size = AxisEntry;

export interface AxisGroup extends Row {
  sid: number;
  name: string;
  disorder: number;
  delflag: 0 | 1;
}

export interface StyleClass extends Row {
  name: string;
  parentId?: number;
}

export const dictName = (c: Ctx, id: unknown) => c.db.find<DictEntry>('dictEntry', id)?.name;

export const axisEntry = <T extends AxisEntry>(c: Ctx, table: 'color' | 'size', sid: number) =>
  c.db.where<T>(table, 'sid', sid)[0] as T | undefined;

/** As styles keep their colours and sizes. */
export const sidsOf = (entries: readonly AxisEntry[]) => entries.map(({ sid }) => sid).join(',');

/** The entries of a group; those without any come with the first one. */
const axis = (table: 'color' | 'size') =>
  list<AxisEntry>(
    c => {
      const firstGroup = c.db.all<AxisGroup>(`${table}Group`)[0]?.sid;
      const { parentid } = c.request.body as { parentid?: number };
      return c.db
        .all<AxisEntry>(table)
        .filter(entry => !parentid || (entry.parentid || firstGroup) === Number(parentid));
    },
    { parentid: () => true, delflag: eq('delflag'), nameLike: like('name') },
  );

const groups = (table: string) =>
  list<AxisGroup>(c => c.db.all(table), { delflag: eq('delflag'), name: like('name') });

/** The tree below a class; a leaf has no `children`. */
function classTree(c: Ctx, parentId?: number): object[] {
  return c.db.where<StyleClass>('styleClass', 'parentId', parentId).map(({ id, name }) => {
    const children = classTree(c, id);
    const isRoot = parentId === undefined;
    // Each account set sees its own name above the classes they share.
    return { id, name: isRoot ? c.set.name : name, ...(children.length > 0 && { children }) };
  });
}

export default domain({
  tables: {
    dictEntry: '字典项',
    colorGroup: '颜色组',
    color: '颜色',
    sizeGroup: '尺码组',
    size: '尺码',
    styleClass: '款式类别',
  },
  seed: seedDictionaries,
  routes: {
    'POST config/dict/list': list<DictEntry>(
      c => c.db.all('dictEntry'),
      { typeid: eq('typeid'), delflag: eq('delflag'), nameLike: like('name') },
      ({ id, ver, ...entry }) => ({ sid: id, ...entry }),
    ),
    'POST config/dict/listColor': axis('color'),
    'POST config/dict/listSize': axis('size'),
    'POST config/dict/listColorGroup': groups('colorGroup'),
    'POST config/dict/listSizeGroup': groups('sizeGroup'),
    'GET product-center/style-class/tree': c => classTree(c),
    'GET api/v1/enums/:name': c =>
      Object.entries(enums[c.params.name] ?? {}).map(([value, label]) => ({
        value: Number(value) || value,
        label,
      })),
  },
});
