/*
 * Opens a sheet with two tabs for one process of an order: what was sent out and what was
 * received. The component creates one OutsourceDetail, starts its load on mounting and then only
 * reads from it; as an observer it redraws when the tab, the blocks or the loading state change.
 * Switching tabs loads nothing, since one load covers both.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { OutsourceApi } from '@/api/OutsourceApi';
import { useGlobalData } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { SegmentedTabs } from '@/components/basic/SegmentedTabs';
import { Missing } from '@/components/load/Loaded';
import { Sheet, showSheet } from '@/components/overlay/Sheet';
import { OutsourceDetail, type OutsourceTab } from './OutsourceDetail';
import type { OutsourceBlock } from './outsourceBlocks';
import { ProgressItems } from './ProgressItems';

type Options = {
  productionOrderId: number;
  processId: number;
  processName: string;
  initialTab: OutsourceTab;
};

/** Shows what one process of an order sent to factories and what came back. */
export const showOutsourceDetail = (options: Options) => showSheet(<Detail {...options} />);

/**
 * The two ids left over in the rest object are just what OutsourceDetail takes as its process.
 */
const Detail = observer(({ processName, initialTab, ...process }: Options) => {
  const styles = useStyles(createStyles);
  const api = useGlobalData(OutsourceApi);
  // Created once; later renders ignore the new process object and initialTab.
  const [detail] = useState(() => new OutsourceDetail(api, process, initialTab));
  // The arrow hands the result of open() to React as the effect's cleanup, so it has to be a
  // function or undefined, not a promise.
  useEffect(() => detail.open(), [detail]);
  const { tab, blocks, loading } = detail;
  // Blocks at hand are shown even if the load did not finish. When the receipts fail after the
  // orders were stored, the first tab still lists the orders while the second shows Missing.
  const isMissing = blocks[tab].length === 0 && !loading.isLoaded;
  // Until the load is done the receive tab shows a dash for its count, as 0 would read like a
  // result.
  return (
    <Sheet title={`工序明细 - ${processName}`} isTall>
      <SegmentedTabs
        tabs={[
          { key: 'send', label: '外发明细' },
          { key: 'receive', label: `接收明细 (${loading.isLoaded ? blocks.receive.length : '—'})` },
        ]}
        selected={tab}
        onSelect={selected => detail.select(selected)}
      />
      {isMissing ? (
        <Missing record={detail} />
      ) : (
        <ProgressItems
          items={blocks[tab]}
          emptyText={tab === 'send' ? '暂无外协单' : '暂无接收记录'}
          itemStyle={tab === 'receive' && styles.received}
          renderItem={block => <Block {...block} />}
        />
      )}
    </Sheet>
  );
});

function Block({ title, colors }: OutsourceBlock) {
  const styles = useStyles(createStyles);
  // No colours means that the items are absent or all count 0. Sizes are joined into one text,
  // such as "S:5   M:4", which can wrap as a whole.
  return (
    <>
      <Text style={styles.title}>{title}</Text>
      {colors.length === 0 && <Text style={styles.colorName}>无 SKU 明细</Text>}
      {colors.map(({ key, colorName, sizes }) => (
        <View key={key} style={styles.color}>
          <Text numberOfLines={1} style={styles.colorName}>
            {colorName}
          </Text>
          <Text style={styles.sizes}>
            {sizes.map(({ sizeName, qty }) => `${sizeName}:${qty}`).join('   ')}
          </Text>
        </View>
      ))}
    </>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    received: { borderColor: colors.success, backgroundColor: colors.successLight },
    title: { ...text.md, fontWeight: fontWeight.medium, color: colors.textPrimary },
    color: { flexDirection: 'row', gap: spacing.md },
    colorName: { ...text.md, minWidth: 72, maxWidth: 120, color: colors.textSecondary },
    sizes: { ...text.md, flex: 1, color: colors.textSuccess },
  });
