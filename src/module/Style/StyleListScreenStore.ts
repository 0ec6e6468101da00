import { ProductCenterApi } from '@/api/ProductCenterApi';
import type { SortEntry } from '@/api/query';
import type { Style } from '@/api/Style';
import { injectable } from '@/app/storeContainer';
import type { PageQuery } from '@/components/list/pages';
import { StatusList } from '@/components/statusList/StatusList';
import { styleListFilter } from './styleListFilter';

const newestFirst: SortEntry[] = [
  { field: 'marketdate', direction: 'desc' },
  { field: 'createoptime', direction: 'desc' },
];

@injectable()
export class StyleListScreenStore {
  readonly filter = styleListFilter(() => this.styles.list.reload());
  readonly styles = new StatusList<Style, 'flag'>({
    enabled: 0,
    disabled: 1,
    field: 'flag',
    nameOf: ({ code, name }) => code || name,
    fetchPage: (page, flag) => this.fetchPage(page, flag),
    changeStatus: ({ id, ver }, flag) => this.api.updateDresStyle(id, { ver, flag }),
  });

  constructor(private readonly api: ProductCenterApi) {}

  private fetchPage({ keyword, ...page }: PageQuery, flag?: Style['flag']) {
    return this.api.queryDresStylePage({
      ...page,
      ...this.filter.read(),
      codeLike: keyword,
      flag,
      orderBy: newestFirst,
      scene: 'style',
      devStage: 'released',
    });
  }
}
