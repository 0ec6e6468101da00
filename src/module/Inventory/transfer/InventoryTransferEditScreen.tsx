import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { Touch } from '@/components/basic/Touch';
import { EditorPage } from '@/components/editor/EditorPage';
import { ChoiceRow } from '@/components/form/ChoiceRow';
import { DayRow } from '@/components/form/DayRow';
import { FieldRow } from '@/components/form/FieldRow';
import { ReadOnly } from '@/components/form/ReadOnly';
import { RemarkRow } from '@/components/form/RemarkRow';
import { BillLines } from '@/components/material/BillLines';
import { materialTypeText } from '@/components/material/materialKind';
import { Toast } from '@/components/message/Toast';
import { showMaterialWarehousePicker } from '@/components/picker/showMaterialWarehousePicker';
import { InventoryTransferEditStore } from './InventoryTransferEditStore';
import { showInventoryStockPicker } from './showInventoryStockPicker';
import { TransferEditItemRow } from './TransferEditItemRow';
import { checkTransfer } from './transferDraft';

const InventoryTransferEdit = observer(() => {
  const store = useLocalStore<InventoryTransferEditStore>();
  const { mode, id } = useParams<'InventoryTransferEditScreen'>();
  const navigation = useNavigation();
  const { t } = useI18n();
  const { editor } = store;
  const { materialType, fromWarehouse, items } = editor.draft;
  const isEditing = mode === 'edit';
  return (
    <EditorPage
      title={t(`inventoryTransfer.edit.title.${isEditing ? 'edit' : 'create'}`)}
      form={editor}
      id={isEditing ? id : undefined}
      rightItem={t('common.confirm')}
      rightItemDisabled={!items.length}
      onRightItemClick={() => store.save(navigation)}
      footer={
        <ActionBar>
          <Button
            label={t('inventoryTransfer.edit.field.addItem')}
            disabled={!materialType || !fromWarehouse}
            onPress={() => {
              if (materialType && fromWarehouse)
                showInventoryStockPicker({
                  materialType,
                  fromWarehouseId: fromWarehouse.id,
                  onSelect: stock => store.addItem(stock),
                });
            }}
          />
        </ActionBar>
      }
    >
      <BasicInfoCard isEditing={isEditing} />
      <ItemsCard />
      <Card>
        <RemarkRow
          form={editor}
          label={t('terms.remark')}
          placeholder={t('common.optional')}
          maxLength={500}
        />
      </Card>
    </EditorPage>
  );
});

export const InventoryTransferEditScreen = withLocalStore(InventoryTransferEdit, InventoryTransferEditStore);

const BasicInfoCard = observer(({ isEditing }: { isEditing: boolean }) => {
  const store = useLocalStore<InventoryTransferEditStore>();
  const { t } = useI18n();
  const { editor } = store;
  const { materialType, fromWarehouse, toWarehouse } = editor.draft;

  const pickFrom = async () => {
    if (!materialType) return Toast.fail(t('inventoryTransfer.edit.validation.materialTypeRequired'));
    // The lines go only once another warehouse has been chosen.
    if (await store.mayClear())
      showMaterialWarehousePicker({
        materialType,
        onSelect: ({ id, name }) => store.setFromWarehouse({ id, name }),
      });
  };
  const pickTo = () => {
    const errors = checkTransfer(editor.draft, editor.saved);
    const missing = errors.materialType ?? errors.fromWarehouse;
    if (missing) return Toast.fail(missing);
    showMaterialWarehousePicker({
      materialType,
      excludeWarehouseId: fromWarehouse?.id,
      onSelect: ({ id, name }) => editor.set({ toWarehouse: { id, name } }),
    });
  };

  return (
    <Card title={t('inventoryTransfer.edit.section.basicInfo')}>
      <ReadOnly isOn={isEditing}>
        <ChoiceRow
          label={t('inventoryTransfer.edit.field.materialType')}
          required
          errorText={editor.errors.materialType}
          value={materialType}
          onChange={type => store.setMaterialType(type)}
          options={([1, 2] as const).map(value => ({ value, label: materialTypeText(value, t) }))}
        />
        <FieldRow
          label={t('inventoryTransfer.edit.field.fromWarehouse')}
          required
          errorText={editor.errors.fromWarehouse}
          value={fromWarehouse?.name ?? editor.saved?.fromWarehouseName ?? ''}
          placeholder={t('common.pleaseSelect')}
          onPress={pickFrom}
        />
      </ReadOnly>
      <FieldRow
        label={t('inventoryTransfer.edit.field.toWarehouse')}
        required
        errorText={editor.errors.toWarehouse}
        value={toWarehouse?.name}
        placeholder={t('common.pleaseSelect')}
        onPress={pickTo}
      />
      <DayRow
        form={editor}
        field="billTime"
        label={t('inventoryTransfer.edit.field.billTime')}
        placeholder={t('common.pleaseSelect')}
        isOptional
        isLast
      />
    </Card>
  );
});

const ItemsCard = observer(() => {
  const store = useLocalStore<InventoryTransferEditStore>();
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { called } = store;
  const { items } = store.editor.draft;
  return (
    <Card
      title={t('inventoryTransfer.edit.field.items')}
      titleExtra={
        items.length > 0 && (
          <View style={styles.extra}>
            <Text style={styles.count}>
              {t('inventoryTransfer.edit.field.itemsCount', { count: items.length })}
            </Text>
            <Touch onPress={() => store.clearItems()} style={styles.clear}>
              <Text style={styles.clearText}>{t('inventoryTransfer.edit.field.clearItems')}</Text>
            </Touch>
          </View>
        )
      }
    >
      <BillLines
        lines={items}
        keyOf={({ key }) => key}
        renderLine={(item, isLast) => (
          <TransferEditItemRow
            store={store}
            item={item}
            call={called?.key === item.key ? called : undefined}
            isLast={isLast}
          />
        )}
      />
      {!items.length && <Text style={styles.empty}>{t('inventoryTransfer.edit.field.itemsEmpty')}</Text>}
    </Card>
  );
});

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    // As high as a finger without making the title's row higher.
    extra: { flexDirection: 'row', alignItems: 'center', marginVertical: -12 },
    count: { ...text.sm, color: colors.textSecondary },
    clear: { minWidth: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
    clearText: { ...text.sm, color: colors.textLink },
    empty: { ...text.md, padding: spacing.xl, textAlign: 'center', color: colors.textTertiary },
  });
