import { singleton } from '@/app/storeContainer';
import { BaseApi } from '@/services/http';
import { ifFilled, ifGiven, ifSet, json, type OrderBy, type Paging, pageOf } from './query';
import { type PageData, readPage } from './readPage';

export type Department = { id: number; name: string; code?: string; parentid?: number; delflag?: 0 | 1 };

/** The lists of the dictionary, by their numbers. */
export const Dict = {
  brand: 606,
  season: 613,
  styleUnit: 633,
  wave: 908,
  accessoryUnit: 13004,
  accessoryCategory: 14002,
} as const;

export type DictEntry = { sid: number; typeid: number; name: string; disorder?: number; delflag?: 0 | 1 };

/** A colour or size of the dictionary. Records refer to it by `sid`, never by `id`. */
export type AxisEntry = {
  id: number;
  sid: number;
  name: string;
  code?: string;
  /** Colours only. */
  hex?: string;
  disorder?: number;
  /** The `sid` of its group, 0 without one. */
  parentid?: number;
  delflag?: 0 | 1;
};

export type AxisGroup = { id: number; sid: number; name: string; disorder?: number };

type DepartmentQuery = Paging & {
  name?: string;
  code?: string;
  parentid?: number | null;
  delflag?: 0 | 1 | null;
  rootId?: number | null;
  orderBy?: string;
};

export type DictQuery = Paging & { typeid: number; delflag?: 0 | 1; nameLike?: string; orderBy?: OrderBy };
type AxisQuery = Paging & { nameLike?: string; parentid?: number | null };
type AxisGroupQuery = Paging & { name?: string };

@singleton()
export class CorePlatformApi extends BaseApi {
  queryDepartmentPage(query: DepartmentQuery) {
    return this.get<PageData<Department>>('mdm/departments', {
      ...ifFilled(query, 'pageNo', 'pageSize', 'name', 'code', 'orderBy'),
      ...ifGiven(query, 'parentid', 'delflag', 'rootId'),
    }).then(readPage);
  }

  listDict(query: DictQuery) {
    const { typeid, delflag = 0, orderBy = { field: 'disorder', direction: 'asc' } } = query;
    return this.post<PageData<DictEntry>>(
      'config/dict/list',
      { typeid, delflag, orderBy, ...ifFilled(query, 'nameLike'), ...pageOf(query) },
      json,
    ).then(readPage);
  }

  listColors(query: AxisQuery) {
    return this.callListAxis('listColor', query);
  }

  listSizes(query: AxisQuery) {
    return this.callListAxis('listSize', query);
  }

  listColorGroups(query: AxisGroupQuery) {
    return this.callListGroup('listColorGroup', query);
  }

  listSizeGroups(query: AxisGroupQuery) {
    return this.callListGroup('listSizeGroup', query);
  }

  callListAxis(kind: 'listColor' | 'listSize', query: AxisQuery) {
    return this.post<PageData<AxisEntry>>(
      `config/dict/${kind}`,
      {
        delflag: 0,
        orderBy: 'disorder ASC',
        ...ifFilled(query, 'nameLike'),
        ...ifSet(query, 'parentid'),
        ...pageOf(query),
      },
      json,
    ).then(readPage);
  }

  callListGroup(kind: 'listColorGroup' | 'listSizeGroup', query: AxisGroupQuery) {
    return this.post<PageData<AxisGroup>>(
      `config/dict/${kind}`,
      { delflag: 0, orderBy: 'disorder ASC', ...ifFilled(query, 'name'), ...pageOf(query) },
      json,
    ).then(readPage);
  }
}
