import { observer } from 'mobx-react-lite';
import { type ReactElement, type ReactNode, useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAdditions } from '@/components/load/additions';
import { NotUpdated } from '@/components/load/NotUpdated';
import { useUpToDate } from '@/components/load/useUpToDate';
import { ListFooter } from './ListFooter';
import { ListPlaceholder } from './ListPlaceholder';
import { Outdated } from './Outdated';
import type { PagedList } from './PagedList';
import { RowList } from './RowList';
import { useRowPlaces } from './RowPlaces';

type Props<T, Item = T> = {
  list: PagedList<T, unknown>;
  /** What is drawn in place of the list's rows, such as groups of them. */
  items?: readonly Item[];
  /** What tells such items apart. */
  keyOf?: (item: Item) => string;
  renderItem: (item: Item, index: number) => ReactElement;
  /** Scrolls away above the rows. */
  header?: ReactElement;
  /** It holds what the rows are chosen and sorted by: it stays as it is when they are others. */
  keepsHeader?: boolean;
  /** What an empty list says. */
  emptyText?: string;
  /** Takes the place of the empty text. */
  renderEmpty?: () => ReactNode;
  /** Stands under the last row while the next page is on its way. */
  moreText?: string;
  /** Stands under the last row. */
  endText?: string;
  /** Leaves room above the first row, where nothing else does, as under tabs. */
  hasGap?: boolean;
  /** Room at the end, for a button that floats above the list. */
  bottomSpace?: number;
};

function ObservedPagedList<T, Item = T>({
  list,
  items = list.rows as readonly unknown[] as readonly Item[],
  keyOf = item => String(list.idOf(item as unknown as T) ?? ''),
  renderItem,
  hasGap,
  header = hasGap ? <View style={styles.gap} /> : undefined,
  keepsHeader,
  moreText,
  endText,
  bottomSpace = 0,
  ...texts
}: Props<T, Item>) {
  useEffect(() => list.open(), [list]);
  useUpToDate(list);
  useAdditions(() => list.awaitAddition());
  const places = useRowPlaces(list);
  // Always the same function for the same list: with another one all rows would be drawn again.
  const renderPale = useCallback(
    (item: Item, index: number) => <Outdated list={list}>{renderItem(item, index)}</Outdated>,
    [list, renderItem],
  );
  const content = (
    <>
      {list.loading.isLoaded && <NotUpdated shown={list} />}
      <RowList
        rows={items}
        places={places}
        keyOf={(item, index) => keyOf(item) || `at ${index}`}
        renderRow={keepsHeader ? renderPale : renderItem}
        header={header}
        keepsHeader={keepsHeader}
        footer={<ListFooter list={list} moreText={moreText} endText={endText} bottomSpace={bottomSpace} />}
        empty={<ListPlaceholder list={list} {...texts} />}
        question={list.question}
        isRefreshing={list.loading.kind === 'refresh'}
        onRefresh={() => list.refresh()}
        onEnd={() => !list.hasPaused && list.loadMore()}
      />
    </>
  );
  if (keepsHeader) return <View style={styles.fill}>{content}</View>;
  return (
    <Outdated list={list} style={styles.fill}>
      {content}
    </Outdated>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, gap: { height: 12 } });

/** Draws a paged list: rows, refreshing, further pages, and what stands there when it has no rows. */
export const PagedListView = observer(ObservedPagedList) as typeof ObservedPagedList;
