import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { LabelValue } from '@/components/basic/LabelValue';
import { QtyGrid } from '@/components/grid/QtyGrid';
import {
  fillRowToPending,
  matrixKey,
  type QtyMatrix,
  setCellQty,
  sumMatrix,
} from '@/components/values/QtyMatrix';
import { Shelf, State } from './Shelf';

const hexes = ['#1F2937', '#EF4444', '#3B82F6', '#F9FAFB', '#22C55E'];
const colors = Array.from({ length: 20 }, (_, n) => ({
  id: n + 1,
  name: `颜色 ${n + 1}`,
  hex: hexes[n % 5],
}));
const sizes = Array.from({ length: 15 }, (_, n) => ({ id: n + 1, name: `${30 + n}` }));

const pending: QtyMatrix = {};
for (const color of colors)
  for (const size of sizes) pending[matrixKey(color.id, size.id)] = color.id + size.id;

const order = observable({ qty: { '1_1': 3 } as QtyMatrix });

const EntryGrid = observer(() => (
  <QtyGrid
    rows={colors}
    columns={sizes}
    qty={order.qty}
    hints={pending}
    minimums={{ '1_2': 5 }}
    notes={{ '1_2': '已收 5' }}
    keepNamesInView
    onChange={(colorId, sizeId, qty) => runInAction(() => setCellQty(order.qty, colorId, sizeId, qty))}
    onFillRow={colorId =>
      runInAction(() => {
        order.qty = fillRowToPending(order.qty, pending, colorId, sizes);
      })
    }
  />
));

const EntryTotal = observer(() => <LabelValue label="合计 Total" value={sumMatrix(order.qty)} />);

/** Alone on its page, where its speed is measured. */
export function LargeGridPieces() {
  return (
    <Shelf>
      <State name="To fill in">
        <EntryTotal />
        <EntryGrid />
      </State>
    </Shelf>
  );
}
