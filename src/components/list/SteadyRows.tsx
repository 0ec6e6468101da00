import type { ReactElement } from 'react';
import { RowBox } from './RowBox';
import { useRowPlaces } from './RowPlaces';

type Props = {
  /** What the rows are loaded with. */
  of: Parameters<typeof useRowPlaces>[0];
  /** Each with a `key`. */
  children?: ReactElement[];
};

/** Rows on a page that scrolls as a whole. Like those of any list they take no tap that was meant for another. */
export function SteadyRows({ of: shown, children }: Props) {
  const places = useRowPlaces(shown);
  return children?.map(row => (
    <RowBox key={row.key} id={String(row.key)} places={places}>
      {row}
    </RowBox>
  ));
}
