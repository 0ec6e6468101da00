/*
 * Opens a sheet with the progress of one process of an order. The rows are loaded once and used
 * twice: summed over the whole process for the line of totals, and grouped by colour for the
 * blocks below. In a block the head shows the sums of the colour, and each line below it the
 * figures of one row.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { ProcessProgressRow } from '@/api/ProductionOrder';
import { ProductionOrderApi } from '@/api/ProductionOrderApi';
import type { Numeric } from '@/api/records';
import { useGlobalData } from '@/app/storeContainer';
import type { AppTheme, ThemeColors } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Loaded } from '@/components/load/Loaded';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { Sheet, showSheet } from '@/components/overlay/Sheet';
import { sumQty } from '@/components/values/quantity';
import { ProgressItems } from './ProgressItems';
import { type ColorProgress, progressByColor } from './processProgress';

type Process = { orderId: number; processId: number; processName: string };

/** Shows how far one process of an order has come, by colour and size. */
export const showProcessProgress = (process: Process) => showSheet(<ProcessProgress {...process} />);

function ProcessProgress({ orderId, processId, processName }: Process) {
  const api = useGlobalData(ProductionOrderApi);
  // Kept in state so that a re-render neither drops the loaded rows nor builds a second record.
  // Later changes of the ids would have no effect, as the initializer runs only once.
  const [progress] = useState(
    () =>
      new LoadedRecord(async () => (await api.getProcessProgressDetail(orderId, processId))?.rows ?? [], {
        failed: '加载工序进度失败',
      }),
  );
  return (
    <Sheet title={`加工进度 - ${processName}`} isTall>
      <Loaded of={progress}>{rows => <Progress rows={rows} />}</Loaded>
    </Sheet>
  );
}

function Progress({ rows }: { rows: ProcessProgressRow[] }) {
  const styles = useStyles(createStyles);
  // The totals stand outside the list, so they are drawn above the notice even when there are no
  // rows.
  return (
    <>
      <View style={styles.totals}>
        <Total name="计划" rows={rows} field="planQty" color="textPrimary" />
        <Total name="完成" rows={rows} field="completedQty" color="textSuccess" />
        <Total name="外发" rows={rows} field="outsourceSentQty" color="textPrimary" />
        <Total name="在途" rows={rows} field="outsourceInTransitQty" color="textWarning" />
      </View>
      <ProgressItems
        items={progressByColor(rows)}
        emptyText="暂无进度数据"
        renderItem={color => <ColorBlock {...color} />}
      />
    </>
  );
}

type TotalProps = {
  name: string;
  rows: ProcessProgressRow[];
  /**
   * Leaves out the two names, so that only the remaining fields can be given to sumQty.
   */
  field: Exclude<keyof ProcessProgressRow, 'colorName' | 'sizeName'>;
  color: keyof ThemeColors;
};

/**
 * Sums one field over all rows, whatever their colour. The inner Text takes size and font from the
 * outer one and changes only weight and colour.
 */
function Total({ name, rows, field, color }: TotalProps) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  return (
    <Text style={styles.text}>
      {`${name} `}
      <Text style={[styles.total, { color: colors[color] }]}>{sumQty(rows, row => row[field])}</Text>
    </Text>
  );
}

function ColorBlock({ colorName, completed, plan, sizes }: ColorProgress) {
  const styles = useStyles(createStyles);
  // The head passes sums to Done, the lines pass the values of the row as they are. A missing
  // outsource figure leaves its place blank instead of showing 0, so that unknown and none can be
  // told apart.
  return (
    <>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.colorName}>
          {colorName}
        </Text>
        <Done completed={completed} plan={plan} />
      </View>
      {sizes.map((size, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: several rows may be of one size
        <View key={position} style={styles.line}>
          <Text style={styles.sizeName}>{size.sizeName}</Text>
          <Done completed={size.completedQty} plan={size.planQty} />
          <Text style={styles.outsourced}>
            {`发 ${size.outsourceSentQty ?? ''} · 收 ${size.outsourceReceivedQty ?? ''} · 在途 ${size.outsourceInTransitQty ?? ''}`}
          </Text>
        </View>
      ))}
    </>
  );
}

/**
 * Reads like "120/500". Without a plan the slash stays, as in "120/", and a missing completed
 * figure leaves the left side blank.
 */
function Done({ completed, plan }: { completed?: Numeric; plan?: Numeric }) {
  const styles = useStyles(createStyles);
  return (
    <Text style={styles.text}>
      <Text style={styles.done}>{completed}</Text>
      {`/${plan ?? ''}`}
    </Text>
  );
}

/**
 * Lines may wrap: the outsource figures move to a line of their own when the width runs out, and
 * growing with right alignment keeps them at the right edge either way. The minimum width of the
 * size name lines up the figures behind short names.
 */
const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    totals: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      columnGap: spacing.base,
      paddingHorizontal: spacing.base,
    },
    total: { fontWeight: fontWeight.semibold },
    text: { ...text.md, color: colors.textSecondary },
    line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.md },
    colorName: { ...text.md, flex: 1, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    sizeName: { ...text.md, minWidth: 48, color: colors.textPrimary },
    outsourced: { ...text.sm, flexGrow: 1, textAlign: 'right', color: colors.textSecondary },
    done: { color: colors.textSuccess },
  });
