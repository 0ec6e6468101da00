import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { QtyGrid } from '@/components/grid/QtyGrid';
import { QtyTable } from '@/components/grid/QtyTable';
import {
  fillAllToPending,
  fillRowToPending,
  type QtyMatrix,
  setCellQty,
} from '@/components/values/QtyMatrix';
import { Shelf, State } from './Shelf';

const axes = {
  rows: [
    { id: 1, name: '颜色 1', hex: '#1F2937' },
    { id: 2, name: '颜色 2', hex: '#EF4444' },
    { id: 3, name: '颜色 3', hex: '#3B82F6' },
  ],
  columns: [
    { id: 1, name: '30' },
    { id: 2, name: '31' },
  ],
};

const pending: QtyMatrix = { '1_1': 2, '1_2': 3, '2_1': 3, '2_2': 4, '3_1': 4, '3_2': 5 };

const order = observable({ qty: { '1_1': 3 } as QtyMatrix });
const setQty = (colorId: number, sizeId: number, qty?: number) =>
  runInAction(() => setCellQty(order.qty, colorId, sizeId, qty));

const LimitedGrid = observer(() => (
  <QtyGrid {...axes} qty={order.qty} maximums={pending} takesFractions onChange={setQty} />
));

const fillAll = () =>
  runInAction(() => {
    order.qty = fillAllToPending(order.qty, pending, axes.rows, axes.columns);
  });

const FramedGrid = observer(() => (
  <QtyGrid
    {...axes}
    qty={order.qty}
    hints={pending}
    isFramed
    onChange={setQty}
    onFillRow={colorId =>
      runInAction(() => {
        order.qty = fillRowToPending(order.qty, pending, colorId, axes.columns);
      })
    }
    onFillAll={fillAll}
  />
));

export function GridPieces() {
  return (
    <Shelf>
      <State name="To read">
        <QtyTable {...axes} corner="颜色" totalLabel="合计" qty={{ '1_1': 12, '2_2': 340 }} />
      </State>
      <State name="No more than is left, parts of a piece too">
        <LimitedGrid />
      </State>
      <State name="Framed">
        <FramedGrid />
      </State>
      <State name="Disabled, some cells without entry">
        <QtyGrid
          {...axes}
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
