import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { QtyGrid } from '@/components/grid/QtyGrid';
import { QtyTable } from '@/components/grid/QtyTable';
import { LabelValue } from '@/components/LabelValue';
import {
  fillAllToPending,
  fillRowToPending,
  matrixKey,
  type QtyMatrix,
  setCellQty,
  sumMatrix,
} from '@/components/QtyMatrix';
import { Shelf, State } from './Shelf';

const hexes = ['#1F2937', '#EF4444', '#3B82F6', '#F9FAFB', '#22C55E'];
const colors = Array.from({ length: 20 }, (_, n) => ({
  id: n + 1,
  name: `颜色 ${n + 1}`,
  hex: hexes[n % 5],
}));
const sizes = Array.from({ length: 15 }, (_, n) => ({ id: n + 1, name: `${30 + n}` }));
const few = { rows: colors.slice(0, 3), columns: sizes.slice(0, 2) };

const pending: QtyMatrix = {};
for (const color of colors)
  for (const size of sizes) pending[matrixKey(color.id, size.id)] = color.id + size.id;

const order = observable({ qty: { '1_1': 3 } as QtyMatrix });
const setQty = (colorId: number, sizeId: number, qty?: number) =>
  runInAction(() => setCellQty(order.qty, colorId, sizeId, qty));

const EntryGrid = observer(() => (
  <QtyGrid
    rows={colors}
    columns={sizes}
    qty={order.qty}
    hints={pending}
    minimums={{ '1_2': 5 }}
    notes={{ '1_2': '已收 5' }}
    keepNamesInView
    onChange={setQty}
    onFillRow={colorId =>
      runInAction(() => {
        order.qty = fillRowToPending(order.qty, pending, colorId, sizes);
      })
    }
  />
));

const EntryTotal = observer(() => <LabelValue label="合计 Total" value={sumMatrix(order.qty)} />);

/** Shares its quantities with the grid above. */
const LimitedGrid = observer(() => (
  <QtyGrid {...few} qty={order.qty} maximums={pending} takesFractions onChange={setQty} />
));

const fillFew = () =>
  runInAction(() => {
    order.qty = fillAllToPending(order.qty, pending, few.rows, few.columns);
  });

const FramedGrid = observer(() => (
  <QtyGrid
    {...few}
    qty={order.qty}
    hints={pending}
    isFramed
    onChange={setQty}
    onFillRow={colorId =>
      runInAction(() => {
        order.qty = fillRowToPending(order.qty, pending, colorId, few.columns);
      })
    }
    onFillAll={fillFew}
  />
));

export function GridPieces() {
  return (
    <Shelf>
      <State name="To read">
        <QtyTable {...few} corner="颜色" totalLabel="合计" qty={{ '1_1': 12, '2_2': 340 }} />
      </State>
      <State name="To fill in">
        <EntryTotal />
        <EntryGrid />
      </State>
      <State name="No more than is left, parts of a piece too">
        <LimitedGrid />
      </State>
      <State name="Framed">
        <FramedGrid />
      </State>
      <State name="Disabled, some cells without entry">
        <QtyGrid
          {...few}
          qty={{ '1_1': 7 }}
          editableKeys={new Set(['1_1', '2_1', '2_2'])}
          disabled
          onChange={() => {}}
          onFillRow={() => {}}
        />
      </State>
    </Shelf>
  );
}
