import { observer } from 'mobx-react-lite';
import type { ComponentProps, ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { rowsOf } from './columns';
import type { PagedList } from './PagedList';
import { PagedListView } from './PagedListView';

type Shared = 'header' | 'emptyText' | 'renderEmpty' | 'moreText' | 'endText' | 'bottomSpace';

type Props<T, Item> = Pick<ComponentProps<typeof PagedListView>, Shared> & {
  list: PagedList<T, unknown>;
  /** What is drawn in place of the list's rows, such as groups of them, and what tells it apart. */
  items?: readonly Item[];
  keyOf?: (item: Item) => string;
  renderItem: (item: Item) => ReactElement;
  columns?: number;
};

/** A paged list whose items stand side by side, three in a row unless told otherwise. */
function PagedGrid<T, Item = T>({
  list,
  items = list.rows as readonly unknown[] as readonly Item[],
  renderItem,
  columns = 3,
  ...props
}: Props<T, Item>) {
  const { keyOf = item => String(list.idOf(item as unknown as T) ?? ''), ...texts } = props;
  return (
    <PagedListView
      {...texts}
      list={list}
      items={rowsOf(items, columns)}
      // One that moves within its row has moved, too.
      keyOf={row => row.map(keyOf).join()}
      renderItem={row => (
        <View style={styles.row}>
          {Array.from({ length: columns }, (_, at) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a place keeps its width, also without an item
            <View key={at} style={styles.cell}>
              {at < row.length && renderItem(row[at])}
            </View>
          ))}
        </View>
      )}
    />
  );
}

export const PagedGridView = observer(PagedGrid) as typeof PagedGrid;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingBottom: 12 },
  cell: { flex: 1, minWidth: 0 },
});
