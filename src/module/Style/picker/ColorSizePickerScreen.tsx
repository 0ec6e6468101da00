import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { Chips } from '@/components/basic/Chips';
import { TickAll } from '@/components/basic/TickAll';
import { useLeaveGuard } from '@/components/editor/useLeaveGuard';
import { SearchBox } from '@/components/list/SearchBox';
import { Loaded } from '@/components/load/Loaded';
import { Page } from '@/components/page/Page';
import type { AxisBlock } from './axisBlocks';
import { ColorSizePickerScreenStore } from './ColorSizePickerScreenStore';

const ColorSizePicker = observer(() => {
  const store = useLocalStore<ColorSizePickerScreenStore>();
  const params = useParams<'ColorSizePicker'>();
  const { returnTo } = useNavigation();
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { blocks, selected } = store;
  const kind = params.mode === 'color' ? 'Color' : 'Size';
  useLeaveGuard({ isTouched: store.isTouched, submit: store.leaving });
  const finish = () => returnTo(params.returnRoute, { [params.returnParamKey]: store.takeResult() });
  return (
    <Page
      title={t(`colorSizePicker.title${kind}`)}
      footer={
        <ActionBar>
          <Button
            label={t('colorSizePicker.confirm') + (selected.length ? ` (${selected.length})` : '')}
            disabled={!blocks.value}
            onPress={finish}
          />
        </ActionBar>
      }
    >
      <SearchBox list={store.search} placeholder={t(`colorSizePicker.search${kind}`)} style={styles.search} />
      <Selected store={store} />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.blocks}
      >
        <Loaded of={blocks}>
          {found =>
            found.map(block =>
              // Those without a group have no block of their own while none is found.
              block.sid || block.items.some(({ name }) => store.search.finds(name)) ? (
                <Block key={block.sid} store={store} block={block} />
              ) : null,
            )
          }
        </Loaded>
      </ScrollView>
    </Page>
  );
});

/** The colours or the sizes of a style, chosen from the dictionary. */
export const ColorSizePickerScreen = withLocalStore(ColorSizePicker, ColorSizePickerScreenStore);

const Selected = observer(({ store }: { store: ColorSizePickerScreenStore }) => {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { selected } = store;
  if (!selected.length) return null;
  return (
    <View style={styles.selected}>
      <Text style={styles.count}>{`${t('colorSizePicker.selected')} (${selected.length})`}</Text>
      <ScrollView style={styles.few} keyboardShouldPersistTaps="handled">
        <Chips
          isOnPage
          chips={selected.map(item => ({
            key: String(item.sid),
            label: store.isLocked(item) ? item.name : `${item.name} ×`,
            isActive: false,
            onPress: () => store.toggle(item),
          }))}
        />
      </ScrollView>
    </View>
  );
});

const Block = observer(({ store, block }: { store: ColorSizePickerScreenStore; block: AxisBlock }) => {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { name, items, isMissing } = block;
  const found = items.filter(item => store.search.finds(item.name));
  return (
    <Card style={styles.block}>
      <TickAll
        label={name || t('colorSizePicker.ungrouped')}
        ticked={items.filter(item => store.isChosen(item)).length}
        of={items.length}
        onChange={isChosen => store.choose(items, isChosen)}
      />
      <Chips
        chips={found.map(item => ({
          key: String(item.sid),
          label: item.name,
          isActive: store.isChosen(item),
          onPress: () => store.toggle(item),
        }))}
      />
      {isMissing && (
        <View style={styles.missing}>
          <Text style={styles.note}>{t('common.loadFailed')}</Text>
          <Button
            kind="text"
            label={t('common.retry')}
            isBusy={!!store.blocks.loading.kind}
            onPress={() => store.blocks.refresh()}
          />
        </View>
      )}
      {!isMissing && !found.length && <Text style={styles.note}>{t('common.noData')}</Text>}
    </Card>
  );
});

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    search: { marginHorizontal: spacing.base, marginVertical: spacing.sm },
    selected: { paddingHorizontal: spacing.base },
    count: { ...text.sm, color: colors.textSecondary },
    // Two rows and a half: the rest is scrolled to.
    few: { flexGrow: 0, maxHeight: 110 },
    blocks: { paddingBottom: spacing.base },
    block: { paddingHorizontal: spacing.base, paddingVertical: spacing.xs },
    missing: { flexDirection: 'row', alignItems: 'center' },
    note: { ...text.md, paddingVertical: spacing.sm, color: colors.textSecondary },
  });
