/*
 * Shows a tree of style classes as a flat, searchable list in a sheet and hands the class that is
 * chosen to the caller. At each render the nodes of the loaded record are flattened into rows, by
 * the open branches or by the search, and a row gives its press back to the picker. The search and
 * the set of open ids belong to one mounted picker, while the record comes from a getter outside
 * and can outlast it.
 */
import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { EmptyView } from '@/components/basic/EmptyView';
import { Icon } from '@/components/basic/Icon';
import { Touch } from '@/components/basic/Touch';
import { LocalSearch } from '@/components/list/LocalSearch';
import { SearchBox } from '@/components/list/SearchBox';
import { Missing } from '@/components/load/Loaded';
import { useOpen } from '@/components/load/useOpen';
import { ConfirmSheet } from '@/components/overlay/ConfirmSheet';
import { useLayer } from '@/components/overlay/Modal';
import { flattenForSearch, flattenForTree, insertSoftBreaks, type StyleClassRowItem } from './classRows';
import { styleClassTree } from './styleClassTree';

export type StyleClassTreePickerProps = { onSelect: (styleClass: { id: number; name: string }) => void };

/** The content of the sheet: the branches of the tree open, its ends and whatever was searched for are chosen. */
export const StyleClassTreePicker = observer(({ onSelect }: StyleClassTreePickerProps) => {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const layer = useLayer();
  // React calls the getter at the first render and keeps what it returns, so one opened picker
  // stays with one record.
  const [tree] = useState(styleClassTree);
  const [search] = useState(() => new LocalSearch());
  // It is observable because `flattenForTree` reads it during render: opening or closing a branch
  // then redraws the rows.
  const [expanded] = useState(() => observable.set<number>());
  useOpen(tree);

  const press = ({ id, name, hasChildren }: StyleClassRowItem) => {
    // `delete` returns true when the id was there, so an open branch closes and a closed one falls
    // through to `add`. Ids of branches further down stay in the set, and those show open again
    // when their parent does.
    if (hasChildren) return runInAction(() => expanded.delete(id) || expanded.add(id));
    // A second quick tap, while the sheet is on its way out, would otherwise call `onSelect`
    // again.
    if (layer.isLeaving) return;
    layer.hide();
    onSelect({ id, name });
  };
  const nodes = tree.value ?? [];
  // Rows of a search carry `hasChildren: false`, so pressing a found branch selects it instead of
  // opening it.
  const rows = search.isActive ? flattenForSearch(nodes, search.finds) : flattenForTree(nodes, expanded);
  return (
    <ConfirmSheet title={t('styleClassPicker.title')} heightRatio={0.6}>
      <SearchBox list={search} placeholder={t('styleClassPicker.searchPlaceholder')} style={styles.search} />
      <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
        {rows.map(row => (
          <StyleClassRow key={row.id} row={row} onPress={() => press(row)} />
        ))}
        {!tree.value && <Missing record={tree} />}
        {tree.value && !rows.length && <EmptyView title={t('styleClassPicker.empty')} />}
      </ScrollView>
    </ConfirmSheet>
  );
});

/**
 * Each level moves a row in by 16, so depth 2 starts at 32. The box for the arrow keeps its width
 * on ends too, which lines their names up with those of branches.
 */
function StyleClassRow({ row, onPress }: { row: StyleClassRowItem; onPress: () => void }) {
  const styles = useStyles(createStyles);
  const { textTertiary } = useTheme().colors;
  const { name, depth, hasChildren, expanded, pathLabel } = row;
  return (
    <Touch aria-expanded={hasChildren ? expanded : undefined} onPress={onPress} style={styles.row}>
      <View style={[styles.branch, { marginLeft: depth * 16 }]}>
        {hasChildren && (
          <Icon name={expanded ? 'chevron-down' : 'chevron-right'} size={16} color={textTertiary} />
        )}
      </View>
      <Text style={[styles.name, hasChildren && styles.branchName]}>
        {insertSoftBreaks(pathLabel ?? name)}
      </Text>
      <Icon name="chevron-right" size={14} color={textTertiary} />
    </Touch>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    search: { marginHorizontal: spacing.base, marginBottom: spacing.sm, backgroundColor: colors.bgPage },
    row: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.xs,
      marginHorizontal: spacing.base,
      paddingVertical: spacing.sm,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.divider,
    },
    branch: { width: 20 },
    name: { ...text.base, flex: 1, color: colors.textPrimary },
    branchName: { fontWeight: fontWeight.semibold },
  });
