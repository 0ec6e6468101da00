/*
 * Lays out the material components on sample data: lines to read, lines to fill in, a picker head,
 * supplier rows and three tables. The rows come from `rowsOf` and sit in one module-level MobX
 * store, so a count or remark typed in here outlives the component that shows it. Components that
 * read the store while rendering are wrapped in `observer`, which renders them again after a
 * write. The ticked line and the supplier choice need no sharing and keep their values in local
 * `useState`. `MaterialPieces` puts them together, each under a named state.
 */
import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Card } from '@/components/basic/Card';
import { LabelValue } from '@/components/basic/LabelValue';
import { ChoiceRow } from '@/components/form/ChoiceRow';
import { LocalSearch } from '@/components/list/LocalSearch';
import { SearchBox } from '@/components/list/SearchBox';
import { BillLines } from '@/components/material/BillLines';
import { Figure, Figures } from '@/components/material/Figures';
import { LiveText } from '@/components/material/LiveText';
import { MaterialHead } from '@/components/material/MaterialHead';
import { MaterialLine } from '@/components/material/MaterialLine';
import { MaterialTable } from '@/components/material/MaterialTable';
import { skuText } from '@/components/material/materialKind';
import { isCounted, type MaterialRow, totalAmountOf } from '@/components/material/materialRow';
import { NumberCell } from '@/components/material/NumberCell';
import { RemarkCell } from '@/components/material/RemarkCell';
import { Toast } from '@/components/message/Toast';
import { SupplierRow } from '@/components/picker/SupplierRow';
import { formatNumber } from '@/components/values/number';
import { signed } from '@/components/values/quantity';
import { Shelf, State } from './Shelf';

/** As wide as on a screen. */
const wide = { marginHorizontal: 0 };

/**
 * The entries differ on purpose in shape: the last has a `colorCode` but neither name nor hex, so
 * components must cope with a colour known by code alone. The length of this list also sets how
 * many rows `rowsOf` makes for one material.
 */
const colors = [
  { colorName: '黑色', colorHex: '#111827' },
  { colorName: '雾霾蓝 Haze blue', colorHex: '#7C93A8' },
  { colorName: '本白', colorHex: '#F9FAFB' },
  { colorCode: 'K-021' },
];

const zip = { materialCode: 'FL-1001', materialName: '5 号尼龙拉链', unitName: '条' };
const button = {
  materialCode: 'FL-2040',
  materialName: '树脂四眼纽扣（哑光）Resin button with four eyes',
  colorName: '黑色',
  specification: '15mm',
  unitName: '个',
};

/**
 * Makes one row for each pair of material and colour, with the colours of a material next to each
 * other. Index 5 gives colour 5 % 4 = 1 and material floor(5 / 4) = 1, hence code ML-1001. Indexes
 * divisible by 3 get the quantity 120.5 and the others an empty text, so filled and unfilled rows
 * mix within a material. `rowKey` is the index, unique within one call but repeated between calls.
 */
const rowsOf = (materials: number): MaterialRow[] =>
  Array.from({ length: materials * colors.length }, (_, at) => ({
    ...colors[at % colors.length],
    rowKey: String(at),
    materialId: Math.floor(at / colors.length),
    materialCode: `ML-${1000 + Math.floor(at / colors.length)}`,
    materialName: at < colors.length ? '精梳棉汗布 Combed cotton jersey' : '罗纹',
    unitName: '公斤',
    quantity: at % 3 ? '' : '120.5',
    unitPrice: '38',
  }));

/**
 * `bought` gets 25 × 4 = 100 rows, `missing` 8 and `handedOut` 4. In `missing`, rows 3 and 7 start
 * unticked and the two supplier texts alternate. In `handedOut`, `at % 2 && button` is 0 for even
 * rows, which spreads nothing; rows 1 and 3 take the button's code, name, colour name, unit and
 * specification but keep their own `colorHex` and `materialId`.
 */
const store = observable({
  bought: rowsOf(25),
  missing: rowsOf(2).map((row, at) => ({
    ...row,
    isTicked: at % 4 !== 3,
    note: 'BOM 需 33.33 公斤 · 已采购 13.33',
    lack: '剩 20',
    supplier: at % 2 ? '锦绣前程纺织' : '未配置',
  })),
  handedOut: rowsOf(1).map((row, at) => ({
    ...row,
    ...(at % 2 && button),
    isTicked: at > 0,
    note: '建议领 10',
  })),
  counted: 7.25 as number | undefined,
  remark: '',
});

/**
 * The difference is worked out from the store on each render: 7.25 counted against 5 on the books
 * gives 2.25. An undefined count is taken as 0, which gives -5.
 */
const CountedLine = observer(() => (
  <MaterialLine line={button} onRemove={() => Toast.show('Removed')}>
    <Figures>
      <Figure label="账面数" value={5} />
      <Figure label="盘点数">
        <NumberCell
          label="盘点数"
          value={store.counted}
          onChange={(_, qty) =>
            runInAction(() => {
              // `qty` may be undefined, which is why `counted` is typed that way. Writing it
              // inside an action lets the observer above update the difference.
              store.counted = qty;
            })
          }
        />
      </Figure>
      <Figure label="差异" value={signed((store.counted ?? 0) - 5)} color="#F97316" />
    </Figures>
    <RemarkCell
      label="备注"
      placeholder="选填"
      value={store.remark}
      onChange={text =>
        runInAction(() => {
          store.remark = text;
        })
      }
    />
  </MaterialLine>
));

/**
 * The parent owns the tick: the line gets `isTicked` and only reports a press, so without
 * `setTicked` it would keep its state.
 */
const TickedLine = () => {
  const [isTicked, setTicked] = useState(true);
  return (
    <MaterialLine line={zip} note="应耗 120" isTicked={isTicked} onTick={() => setTicked(!isTicked)} isLast />
  );
};

/**
 * The total reads `store.bought` itself while the table gets the filtered rows, so a search
 * narrows the table but leaves count and amount as they are.
 */
const PurchaseTable = observer(() => {
  // Built in the initializer so that one search object lasts through later renders; a new one each
  // time would lose the typed text.
  const [search] = useState(() => new LocalSearch());
  return (
    <Card style={wide} title="面料信息">
      <SearchBox list={search} placeholder="请输入色号" />
      <LiveText of={() => `总计: ${store.bought.length} 条 ¥ ${formatNumber(totalAmountOf(store.bought))}`} />
      <MaterialTable
        rows={store.bought.filter(row => search.finds(skuText(row)))}
        nameTitle="色号"
        qtyTitle="采购数"
        hasPrices
        hasTotals
      />
    </Card>
  );
});

/**
 * `renderHead` takes the supplier from the first row it is handed. That row can speak for its
 * group because `groupOf` uses the same field as the key.
 */
const ShortageTable = observer(() => (
  <Card style={wide} title="缺料明细（面料）">
    <MaterialTable
      rows={store.missing}
      qtyTitle="采购数"
      hasPrices
      hasTicks
      groupOf={row => row.supplier}
      renderHead={([{ supplier }]) => <LabelValue label="供应商" value={`${supplier} ›`} />}
      action={{ label: '改', onPress: row => Toast.show(row.rowKey) }}
    />
  </Card>
));

/**
 * `groupOf` returns the same key for each row, so the rows form a single group. The count below is
 * taken from the store through `isCounted`, not from the table.
 */
const RequisitionTable = observer(() => (
  <Card style={wide} title="领料明细（面料）">
    <MaterialTable rows={store.handedOut} qtyTitle="领料数" hasTicks groupOf={() => ''} />
    <LiveText of={() => `已选 ${store.handedOut.filter(isCounted).length} 项`} />
  </Card>
));

/**
 * Both supplier rows share `type` and `take`. The second gets no id or name, so it keeps showing
 * the unchosen state, and a choice made there appears in the first row.
 */
const Supplier = () => {
  const [supplier, setSupplier] = useState({ id: 7, name: '东莞市锦绣前程纺织品有限公司第二分公司' });
  const [type, setType] = useState<'FABRIC' | 'ACCESSORY'>('FABRIC');
  const take = (id: number, name: string) => setSupplier({ id, name });
  return (
    <Card style={wide}>
      <ChoiceRow
        label="Type"
        value={type}
        onChange={setType}
        options={[
          { label: 'Fabric', value: 'FABRIC' },
          { label: 'Accessory', value: 'ACCESSORY' },
        ]}
      />
      <SupplierRow
        type={type}
        supplierId={supplier.id}
        supplierName={supplier.name}
        onChange={take}
        required
      />
      <SupplierRow type={type} onChange={take} required isLast />
    </Card>
  );
};

/**
 * `keyOf` relies on the two bill lines having different material codes. The second line has a null
 * quantity and an empty note, to show a line with neither, and takes its colour from `colors[1]`.
 */
export function MaterialPieces() {
  return (
    <Shelf>
      <State name="To read: quantity, remark, picture">
        <Card style={wide}>
          <BillLines
            lines={[
              { ...button, qty: 1200.5, note: '明细备注：分两包' },
              { ...zip, ...colors[1], qty: null, note: '' },
            ]}
            keyOf={({ materialCode }) => materialCode}
            renderLine={(line, isLast) => (
              <MaterialLine line={line} qty={line.qty} note={line.note} pictureSize={56} isLast={isLast} />
            )}
          />
        </Card>
      </State>
      <State name="To fill in">
        <Card style={wide}>
          <CountedLine />
          <TickedLine />
        </Card>
      </State>
      <State name="In a picker">
        <MaterialHead line={{ ...zip, ...colors[0] }} pictureSize={56} end="可用 12" />
      </State>
      <State name="Supplier">
        <Supplier />
      </State>
      <State name="Ticks, one group">
        <RequisitionTable />
      </State>
      <State name="Ticks and prices by supplier">
        <ShortageTable />
      </State>
      <State name="A hundred rows by material">
        <PurchaseTable />
      </State>
    </Shelf>
  );
}
