import { autorun, observable, observableRef, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Button } from '@/components/basic/Button';
import { colSum, rowSum, sumMatrix } from '@/components/values/QtyMatrix';
import { FillingName } from './FillingName';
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
  return props.isFramed ? <FramedGrid grid={grid} /> : <Grid grid={grid} />;
}

const Grid = observer(({ grid }: { grid: QtyGridProps }) => {
  const { t } = useI18n();
  const { rows, columns, corner = t('terms.color'), onFillRow, showSummary = true } = grid;
  return (
    <GridTable
      rows={rows}
      columns={columns}
      corner={corner}
      keepNamesInView={grid.keepNamesInView}
      renderCell={(row, column) => <QtyCell grid={grid} row={row} column={column} />}
      renderName={
        onFillRow &&
        ((row, name) => (
          <FillingName grid={grid} rowId={row.id}>
            {name}
          </FillingName>
        ))
      }
      lastColumn={{
        title: grid.rowTotalLabel ?? t('skuQtyGrid.subtotal'),
        renderCell: row => <Sum grid={grid} of={() => rowSum(grid.qty, row.id, grid.columns)} />,
      }}
      footer={
        showSummary
          ? {
              title: grid.totalLabel ?? t('skuQtyGrid.totalLabel'),
              cells: [
                ...columns.map(({ id }) => (
                  <Sum key={id} grid={grid} of={() => colSum(grid.qty, id, grid.rows)} />
                )),
                <Sum key="all" grid={grid} of={() => sumMatrix(grid.qty)} />,
              ],
            }
          : undefined
      }
    />
  );
});

/** The same in a frame: each row's sum and button stand under its name, the total under the grid. */
const FramedGrid = observer(({ grid }: { grid: QtyGridProps }) => {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { rows, columns, corner = t('terms.color'), onFillRow, onFillAll, showSummary = true } = grid;
  return (
    <View style={styles.frame}>
      <GridTable
        rows={rows}
        columns={columns}
        corner={corner}
        keepNamesInView
        renderCell={(row, column) => <QtyCell grid={grid} row={row} column={column} />}
        renderUnderName={row => (
          <>
            <Sum
              grid={grid}
              of={() => rowSum(grid.qty, row.id, grid.columns)}
              say={n => t('skuQtyGrid.rowTotal', { n })}
            />
            {onFillRow && <FillRowButton grid={grid} rowId={row.id} />}
          </>
        )}
      />
      {showSummary && (
        <View style={styles.total}>
          <Sum grid={grid} of={() => sumMatrix(grid.qty)} say={n => t('skuQtyGrid.total', { n })} />
          {onFillAll && <Button kind="text" label={t('skuQtyGrid.fillAll')} onPress={onFillAll} />}
        </View>
      )}
    </View>
  );
});

type SumProps = {
  grid: QtyGridProps;
  of: () => number;
  /** Puts it into words. */
  say?: (sum: number) => string;
};

/** A sum is no part of the answer to a keystroke: it follows when the digit shows. */
const Sum = observer(({ grid, of, say }: SumProps) => {
  const [sum, setSum] = useState(of);
  useEffect(() => autorun(() => setSum(of()), { delay: 80 }), [of]);
  return <GridTotal>{say ? say(sum) : sum || (grid.zeroTotal ?? '')}</GridTotal>;
});

const createStyles = ({ colors, radius, spacing }: AppTheme) =>
  StyleSheet.create({
    frame: {
      borderWidth: 1,
      borderColor: colors.border,
      borderRadius: radius.md,
      backgroundColor: colors.bgCard,
      overflow: 'hidden',
    },
    total: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      minHeight: 44,
      paddingLeft: spacing.base,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.border,
    },
  });
