import { observer } from 'mobx-react-lite';
import type { ReactElement } from 'react';
import { NotUpdated } from '@/components/load/NotUpdated';
import { useScrollEnd } from '@/components/page/ScrollEnd';
import { ListFooter } from './ListFooter';
import { ListPlaceholder } from './ListPlaceholder';
import type { PagedList } from './PagedList';
import { SteadyRows } from './SteadyRows';

type Props<T, Item = T> = {
  list: PagedList<T, unknown>;
  /** What is drawn in place of the list's rows, such as groups of them. */
  items?: readonly Item[];
  /** Draws an item, with a `key`. */
  renderItem: (item: Item) => ReactElement;
  /** Stands there when the server has none. */
  empty: ReactElement;
};

function ObservedPagedRows<T, Item = T>({
  list,
  items = list.rows as readonly unknown[] as readonly Item[],
  renderItem,
  empty,
}: Props<T, Item>) {
  useScrollEnd(() => !list.hasPaused && list.loadMore());
  return (
    <>
      {list.loading.isLoaded && <NotUpdated shown={list} />}
      <SteadyRows of={list}>{items.map(renderItem)}</SteadyRows>
      {items.length === 0 &&
        (list.loading.isLoaded && !list.hasMore ? empty : <ListPlaceholder list={list} />)}
      {list.hasMore && <ListFooter list={list} bottomSpace={0} />}
    </>
  );
}

/** A paged list at the end of a page that scrolls as a whole, as under the tabs of a record. */
export const PagedRows = observer(ObservedPagedRows) as typeof ObservedPagedRows;
