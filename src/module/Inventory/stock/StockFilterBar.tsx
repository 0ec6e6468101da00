/*
 * Puts a search toolbar, a chip for `onlyPositiveStock` and a warehouse pill above the list of one
 * tab. The toolbar is given the list itself, whereas chip and pill call setters of the tab, which
 * store the value and then reload the list. The kind of the tab decides the search placeholder and
 * which warehouse picker opens.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Chips } from '@/components/basic/Chips';
import { Touch } from '@/components/basic/Touch';
import { ListToolbar } from '@/components/list/ListToolbar';
import { showFinishedWarehousePicker } from '@/components/picker/showFinishedWarehousePicker';
import { showMaterialWarehousePicker } from '@/components/picker/showMaterialWarehousePicker';
import type { StockTab } from './StockTab';

/** Narrows the stock down: by a text, to what there is, and to one warehouse. */
export const StockFilterBar = observer(({ tab }: { tab: StockTab }) => {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { kind, list, onlyPositiveStock } = tab;
  return (
    <>
      <ListToolbar
        list={list}
        placeholder={t(kind === 'finished' ? 'inventoryQuery.searchStyle' : 'inventoryQuery.searchMaterial')}
      />
      <View style={styles.pills}>
        <Chips
          isOnPage
          chips={[
            {
              key: 'positive',
              label: t('inventoryQuery.onlyPositiveStock'),
              isActive: onlyPositiveStock,
              // The setter takes the new state and does not toggle, so the opposite of the value
              // drawn is passed.
              onPress: () => tab.setOnlyPositiveStock(!onlyPositiveStock),
            },
          ]}
        />
        <WarehousePill tab={tab} />
      </View>
    </>
  );
});

/**
 * Without a warehouse the pill shows the text for all of them and a caret; with one, it is filled
 * and shows the name and a × that clears. Name and × are neighbours, not nested, so a press on ×
 * does not also open the picker.
 */
const WarehousePill = observer(({ tab }: { tab: StockTab }) => {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { kind, warehouse } = tab;
  // The filter changes only in `onSelect`; opening the picker leaves the tab and its list as they
  // are.
  const pick = () => {
    // Finished goods have a picker of their own. The other one is told the material by number,
    // here 1 for fabric and 2 for accessories.
    if (kind === 'finished')
      showFinishedWarehousePicker({
        // This picker calls the name `warehouseName`; renaming it gives the tab the same shape
        // from both pickers.
        onSelect: ({ id, warehouseName }) => tab.setWarehouse({ id, name: warehouseName }),
      });
    else
      showMaterialWarehousePicker({
        materialType: kind === 'fabric' ? 1 : 2,
        // Takes just the two fields, so the tab does not hold on to the rest of the picked row.
        onSelect: ({ id, name }) => tab.setWarehouse({ id, name }),
      });
  };
  // The area is at least 44 high though the pill may be 32. The touches inside are 44 as well, and
  // their margins of -6 above and below take 12 off in the layout, which leaves 32, so they do not
  // stretch the pill.
  return (
    <View style={styles.touchArea}>
      <View style={[styles.pill, !!warehouse && styles.active]}>
        <Touch onPress={pick} style={styles.choice}>
          <Text numberOfLines={1} style={[styles.text, !!warehouse && styles.activeText]}>
            {warehouse?.name ?? t('inventoryQuery.warehouseAll')}
          </Text>
          {!warehouse && (
            <Text aria-hidden style={styles.caret}>
              ▾
            </Text>
          )}
        </Touch>
        {!!warehouse && (
          <Touch aria-label={t('common.clear')} onPress={() => tab.setWarehouse()} style={styles.clear}>
            <Text style={[styles.text, styles.activeText]}>×</Text>
          </Touch>
        )}
      </View>
    </View>
  );
});

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    pills: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      columnGap: spacing.sm,
      paddingHorizontal: spacing.base,
      paddingBottom: spacing.xs,
    },
    touchArea: { flexShrink: 1, minHeight: 44, justifyContent: 'center' },
    pill: { flexDirection: 'row', minHeight: 32, borderRadius: radius.full, backgroundColor: colors.bgCard },
    active: { backgroundColor: colors.primary },
    // Both reach as high as a finger beyond the pill.
    choice: {
      flexShrink: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.xs,
      minWidth: 64,
      minHeight: 44,
      marginVertical: -6,
      paddingHorizontal: spacing.md,
    },
    clear: { width: 44, minHeight: 44, marginVertical: -6, alignItems: 'center', justifyContent: 'center' },
    text: { ...text.sm, flexShrink: 1, color: colors.textPrimary },
    activeText: { fontWeight: fontWeight.bold, color: colors.textInverse },
    caret: { ...text.sm, color: colors.textSecondary },
  });
