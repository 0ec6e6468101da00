/*
 * Opens a sheet with the material progress of one order, narrowed to fabric or accessories. The
 * sheet loads the rows of the whole order once and filters them while drawing; each remaining row
 * becomes a framed block with its names on top and five quantities below.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { MaterialProgressRow } from '@/api/ProductionOrder';
import { ProductionOrderApi } from '@/api/ProductionOrderApi';
import type { MaterialType } from '@/api/records';
import { useGlobalData } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Loaded } from '@/components/load/Loaded';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { Sheet, showSheet } from '@/components/overlay/Sheet';
import { formatQty } from '@/components/values/quantity';
import { ProgressItems } from './ProgressItems';

type Materials = { orderId: number; category: MaterialType };

/** Shows what of an order's fabric or accessories was bought, came in and was issued. */
export const showMaterialProgress = (materials: Materials) => showSheet(<MaterialProgress {...materials} />);

/**
 * The request knows no category, so both sheets of an order ask for the same rows.
 */
function MaterialProgress({ orderId, category }: Materials) {
  const api = useGlobalData(ProductionOrderApi);
  // The initializer of useState runs once, so the record outlives re-renders; built in the body,
  // it would be a new, unloaded one each time. An answer without rows counts as an empty list.
  const [progress] = useState(
    () =>
      new LoadedRecord(async () => (await api.getMaterialProgress(orderId))?.rows ?? [], {
        failed: '加载物料进度失败',
      }),
  );
  // Also used in the notice for an empty list. Whatever is not FABRIC is titled as accessories.
  const title = category === 'FABRIC' ? '面料进度' : '辅料进度';
  return (
    <Sheet title={title} isTall>
      <Loaded of={progress}>
        {rows => (
          <ProgressItems
            items={rows.filter(({ materialType }) => materialType === category)}
            emptyText={`暂无${title}数据`}
            renderItem={material => <MaterialBlock material={material} />}
          />
        )}
      </Loaded>
    </Sheet>
  );
}

/**
 * The figures in the order in which they are shown. With "as const" the fields and colours stay
 * literal types, so a misspelt one fails to compile where it is looked up.
 */
const figures = [
  { name: '需求', field: 'planQty', color: 'textPrimary' },
  { name: '采购', field: 'purchaseQty', color: 'primary' },
  { name: '入库', field: 'inboundQty', color: 'textSuccess' },
  { name: '领料', field: 'requisitionQty', color: 'textWarning' },
  { name: '库存', field: 'currentStockQty', color: 'textPrimary' },
] as const;

function MaterialBlock({ material }: { material: MaterialProgressRow }) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { materialName, materialCode, unitName, colorName, specification } = material;
  // Leaves out what is missing or empty, so no separator is left dangling; with neither part the
  // line is not drawn at all.
  const variant = [colorName, specification].filter(Boolean).join(' · ');
  // The double negation matters: an empty string placed straight into a View is an error in React
  // Native, while false draws nothing.
  return (
    <>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.name}>
          {materialName}
        </Text>
        {!!materialCode && <Text style={styles.note}>{materialCode}</Text>}
        {!!unitName && <Text style={styles.unit}>{unitName}</Text>}
      </View>
      {!!variant && (
        <Text numberOfLines={1} style={styles.note}>
          {variant}
        </Text>
      )}
      <View style={styles.figures}>
        {figures.map(({ name, field, color }) => (
          <View key={field} style={styles.figure}>
            <Text style={styles.note}>{name}</Text>
            <Text style={[styles.qty, { color: colors[color] }]}>{formatQty(material[field])}</Text>
          </View>
        ))}
      </View>
    </>
  );
}

/**
 * In a tight line only the name gives way, and the automatic margin pushes the unit to the right
 * edge. The figures share the width evenly and wrap once they would fall below 56 each.
 */
const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    name: { ...text.md, flexShrink: 1, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    note: { ...text.sm, color: colors.textSecondary },
    unit: {
      ...text.sm,
      marginLeft: 'auto',
      paddingHorizontal: spacing.sm,
      paddingVertical: spacing.xxs,
      borderRadius: radius.sm,
      backgroundColor: colors.bgPage,
      color: colors.textSecondary,
    },
    figures: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.xs, rowGap: spacing.sm },
    figure: { flex: 1, minWidth: 56 },
    qty: { ...text.md, fontWeight: fontWeight.medium },
  });
