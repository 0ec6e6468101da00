import { observer } from 'mobx-react-lite';
import type { ReactElement } from 'react';
import { RowBox } from './RowBox';
import type { RowPlaces } from './RowPlaces';

export type RowListProps<T> = {
  rows: readonly T[];
  places: RowPlaces;
  keyOf: (row: T, index: number) => string;
  renderRow: (row: T, index: number) => ReactElement;
  header?: ReactElement;
  footer: ReactElement;
  empty: ReactElement;
  /** Another object whenever the rows answer something else: they are then read from the top. */
  question: object;
  /** They are read from the first row then: a header in sight stays where it is. */
  keepsHeader?: boolean;
  isRefreshing: boolean;
  onRefresh: () => void;
  /** Called when the last rows come near. */
  onEnd: () => void;
};

type Props<T> = Pick<RowListProps<T>, 'places' | 'renderRow'> & { id: string; row: T; index: number };

function ObservedRow<T>({ id, places, row, index, renderRow }: Props<T>) {
  return (
    <RowBox id={id} places={places}>
      {renderRow(row, index)}
    </RowBox>
  );
}

/** Redraws alone when something changes that its row has read, as its tick in a selection. */
export const Row = observer(ObservedRow) as typeof ObservedRow;
