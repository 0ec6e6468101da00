import { Fragment, type PropsWithChildren, useMemo, useRef } from 'react';
import { View } from 'react-native';
import type { RowPlaces } from './RowPlaces';

export type RowBoxProps = PropsWithChildren<{ id: string; places: RowPlaces }>;

/** Holds a row of a list, and keeps taps from it that were meant for another. */
export function RowBox({ id, places, children }: RowBoxProps) {
  // The same views show one row after the other: a press that began on one must not end on the next.
  const { current: views } = useRef({ row: id, isTouched: false, key: 0 });
  if (views.row !== id) {
    if (views.isTouched) views.key++;
    views.isTouched = false;
    views.row = id;
  }
  return (
    <View
      ref={useMemo(() => places.boxOf(id), [id, places])}
      // A box within the list that keeps a touch still lets the finger scroll; one around the list would not.
      onStartShouldSetResponderCapture={() => {
        views.isTouched = true;
        return places.hasJustCome(id);
      }}
    >
      <Fragment key={views.key}>{children}</Fragment>
    </View>
  );
}
