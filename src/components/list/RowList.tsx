import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useLayoutEffect, useRef } from 'react';
import { Row, type RowListProps } from './Row';

/** The rows on phones, where views are used again as they scroll out of sight. */
export function RowList<T>({
  rows,
  places,
  keyOf,
  renderRow,
  header,
  footer,
  empty,
  ...props
}: RowListProps<T>) {
  const list = useRef<FlashListRef<T>>(null);
  const { question, keepsHeader } = props;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the answer to a new question is read from its top
  useLayoutEffect(() => {
    const { current: shown } = list;
    const seen = Math.max(0, shown?.getAbsoluteLastScrollOffset() ?? 0);
    const offset = keepsHeader ? Math.min(seen, shown?.getFirstItemOffset() ?? 0) : 0;
    shown?.scrollToOffset({ offset, animated: false });
  }, [question]);
  return (
    <FlashList
      ref={list}
      data={rows}
      keyExtractor={keyOf}
      renderItem={({ item, index }) => (
        <Row id={keyOf(item, index)} places={places} row={item} index={index} renderRow={renderRow} />
      )}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      ListEmptyComponent={empty}
      refreshing={props.isRefreshing}
      onRefresh={props.onRefresh}
      onEndReached={props.onEnd}
      onEndReachedThreshold={0.3}
      // It would keep the first visible row in place, and what is new above it out of sight.
      maintainVisibleContentPosition={{ disabled: true }}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
    />
  );
}
