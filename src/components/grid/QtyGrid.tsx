import { autorun, observable, observableRef, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useLayoutEffect, useState } from 'react';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { colSum, rowSum, sumMatrix } from '@/components/QtyMatrix';
import type { AxisItem } from './axis';
import { FillRowButton } from './FillRowButton';
import { GridTable, GridTotal } from './GridTable';
import { QtyCell } from './QtyCell';
import type { QtyGridProps } from './QtyGridProps';

/** Takes a whole quantity for each colour and size. */
export function QtyGrid(props: QtyGridProps) {
  // Cells and sums listen to this copy, each to what it shows. A keystroke, and whatever the screen
  // redraws because of it, therefore redraws one cell and three sums, not the whole grid.
  const [grid] = useState(() => observable(props, undefined, { defaultDecorator: observableRef }));
  useLayoutEffect(() => runInAction(() => void Object.assign(grid, props)));
  return <Grid grid={grid} />;
}

const Grid = observer(({ grid }: { grid: QtyGridProps }) => {
  const { t } = useI18n();
  const { rows, columns, corner = t('terms.color'), onFillRow, showSummary = true } = grid;
  const fillColumn = {
    title: t('skuQtyGrid.fillColTitle'),
    renderCell: (row: AxisItem<number>) => <FillRowButton grid={grid} rowId={row.id} />,
  };
  const sumColumn = {
    title: grid.rowTotalLabel ?? t('skuQtyGrid.subtotal'),
    renderCell: (row: AxisItem<number>) => (
      <Sum grid={grid} of={() => rowSum(grid.qty, row.id, grid.columns)} />
    ),
  };
  return (
    <GridTable
      rows={rows}
      columns={columns}
      corner={corner}
      keepNamesInView={grid.keepNamesInView}
      renderCell={(row, column) => <QtyCell grid={grid} row={row} column={column} />}
      extraColumns={onFillRow ? [fillColumn, sumColumn] : [sumColumn]}
      footer={
        showSummary
          ? {
              title: grid.totalLabel ?? t('skuQtyGrid.totalLabel'),
              cells: [
                ...columns.map(({ id }) => (
                  <Sum key={id} grid={grid} of={() => colSum(grid.qty, id, grid.rows)} />
                )),
                ...(onFillRow ? [''] : []),
                <Sum key="all" grid={grid} of={() => sumMatrix(grid.qty)} />,
              ],
            }
          : undefined
      }
    />
  );
});

/** A sum is no part of the answer to a keystroke: it follows when the digit shows. */
const Sum = observer(({ grid, of }: { grid: QtyGridProps; of: () => number }) => {
  const [sum, setSum] = useState(of);
  useEffect(() => autorun(() => setSum(of()), { delay: 80 }), [of]);
  return <GridTotal>{sum || (grid.zeroTotal ?? '')}</GridTotal>;
});
