import { observer } from 'mobx-react-lite';
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { groupBy } from '@/components/values/groupBy';
import { formatNumber } from '@/components/values/number';
import * as Light from '@/platform/lightViews';
import { Rows } from '@/platform/Rows';
import { FieldColumns } from './FieldColumns';
import { LiveText } from './LiveText';
import { MaterialHead } from './MaterialHead';
import { linesIn, type MaterialRow, totalAmountOf, totalQtyOf } from './materialRow';
import { TableRow, type TableShape } from './TableRow';
import { TickRows } from './TickRows';

type Props<Row extends MaterialRow> = {
  /** Records of a MobX store: what is typed and ticked is written into them. */
  rows: readonly Row[];
  /** Stands over the names: "色号", "颜色". */
  nameTitle?: string;
  /** Stands over the quantities; the unit follows it. */
  qtyTitle: string;
  /** Shown in empty quantities. */
  qtyPlaceholder?: string;
  /** Adds price and subtotal. */
  hasPrices?: boolean;
  /** Lets the user leave out rows, each or all of a group. */
  hasTicks?: boolean;
  /** Rows without a quantity are left out, as from a new bill. They are with ticks. */
  omitsEmpty?: boolean;
  /** What belongs together. Without it the rows of one material do, under its picture and name. */
  groupOf?: (row: Row) => unknown;
  /** Stands above each group. */
  renderHead?: (rows: readonly Row[]) => ReactNode;
  /** A button in every row. */
  action?: { label: string; onPress: (row: Row) => void };
  /** Ends the table with the number of rows, their quantity and amount. */
  hasTotals?: boolean;
};

const materialOf = ({ materialId, materialCode, rowKey }: MaterialRow) =>
  materialId ?? materialCode ?? rowKey;

const sharedUnit = (rows: readonly MaterialRow[]) => {
  const unit = rows[0].unitName;
  return unit && rows.every(({ unitName }) => unitName === unit) ? unit : undefined;
};

function ObservedMaterialTable<Row extends MaterialRow>(props: Props<Row>) {
  const { rows, nameTitle = '', qtyTitle, hasPrices = false, hasTicks = false, groupOf, action } = props;
  const styles = useStyles(createStyles);
  const { omitsEmpty = hasTicks } = props;
  const { width, fontScale } = useWindowDimensions();
  const isWide = width >= 480;
  const [columns] = useState(() => new FieldColumns());
  // Rows stay undrawn when only the screen around the table redraws, so they get what never changes.
  const latest = useRef(action);
  latest.current = action;
  const [onAction] = useState(() => (row: Row) => latest.current?.onPress(row));

  const groups = groupBy(rows, groupOf ?? materialOf).map(([, members]) => members);
  columns.rows = groups.flat().map(({ rowKey }) => rowKey);

  const parts = groups.map(members => {
    const unit = sharedUnit(members);
    const shape: TableShape = {
      qtyTitle,
      qtyPlaceholder: props.qtyPlaceholder ?? '0',
      hasPrices,
      hasTicks,
      omitsEmpty,
      isWide,
      fontScale,
      namesMaterial: !!groupOf,
      showsUnit: !unit,
      actionLabel: action?.label,
      columns,
    };
    const titles = [hasPrices && '单价', unit ? `${qtyTitle}/${unit}` : qtyTitle, hasPrices && '小计'];
    return (
      <Rows key={members[0].rowKey} style={styles.group}>
        {props.renderHead
          ? props.renderHead(members)
          : !groupOf && (
              <View style={styles.head}>
                <MaterialHead line={members[0]} pictureSize={48} isGroup />
              </View>
            )}
        <View style={styles.titles}>
          {hasTicks ? (
            <TickRows rows={members} label={nameTitle || '全选'} />
          ) : (
            <Light.Text style={styles.title}>{nameTitle}</Light.Text>
          )}
          <View style={styles.columns}>
            {titles.map(
              title =>
                title && (
                  <Light.Text key={title} style={[styles.column, isWide && styles.wideColumn]}>
                    {title}
                  </Light.Text>
                ),
            )}
          </View>
        </View>
        {members.map(row => (
          <TableRow key={row.rowKey} row={row} onAction={onAction as (row: MaterialRow) => void} {...shape} />
        ))}
      </Rows>
    );
  });
  return (
    <Rows>
      {parts}
      {props.hasTotals && rows.length > 0 && (
        <View style={styles.totals}>
          <LiveText style={styles.totalTitle} of={() => `合计: ${linesIn(rows, omitsEmpty)} 条`} />
          <LiveText style={styles.total} of={() => formatNumber(totalQtyOf(rows))} />
          {hasPrices && <LiveText style={styles.total} of={() => `¥ ${formatNumber(totalAmountOf(rows))}`} />}
        </View>
      )}
    </Rows>
  );
}

/** Takes quantities, and if need be prices and ticks, for the colours and sizes of materials. */
export const MaterialTable = observer(ObservedMaterialTable) as typeof ObservedMaterialTable;

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    group: { paddingBottom: spacing.xs },
    head: { paddingHorizontal: spacing.base, paddingTop: spacing.md },
    titles: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.xs,
      minHeight: 32,
      paddingHorizontal: spacing.base,
    },
    title: { ...text.sm, flex: 1, color: colors.textSecondary },
    columns: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
    column: { ...text.sm, width: 68, textAlign: 'center', color: colors.textSecondary },
    wideColumn: { width: 104 },
    totals: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'flex-end',
      columnGap: spacing.base,
      paddingHorizontal: spacing.base,
      paddingVertical: spacing.md,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.divider,
    },
    totalTitle: { ...text.md, marginRight: 'auto', color: colors.textSecondary },
    total: {
      ...text.md,
      fontWeight: fontWeight.semibold,
      color: colors.primary,
      fontVariant: ['tabular-nums'],
    },
  });
