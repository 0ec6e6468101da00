import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import type { MaterialType } from '@/api/records';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { AppEvents, emitAppEvent } from '@/components/AppEvents';
import { FieldRow } from '@/components/form/FieldRow';
import { TextRow } from '@/components/form/TextRow';
import { PickedName } from '@/components/picker/PickedName';
import { showPickerModal } from '@/components/picker/showPickerModal';
import { Toast } from '@/components/Toast';
import { PartnerCards } from './PartnerCards';
import { PartnerEditorPage } from './PartnerEditorPage';
import { SupplierEditorScreenStore } from './SupplierEditorScreenStore';

const SupplierEditor = observer(() => {
  const { form } = useLocalStore<SupplierEditorScreenStore>();
  const { supplier, mode, prefilledName = '', prefilledType = [] } = useParams<'SupplierEditor'>();
  const navigation = useNavigation();
  const { t } = useI18n();
  const { editor } = form;
  useState(() => {
    form.start(supplier, mode === 'view');
    if (mode === 'create') editor.set({ name: prefilledName, types: prefilledType });
  });
  const { types, grade } = editor.draft;

  const save = () =>
    form.save(
      navigation,
      // The form below waits for it.
      mode === 'create'
        ? ({ id, supplierName: name = '', supplierType: type = '' }) => {
            emitAppEvent(AppEvents.supplierCreated, { id, name, type });
            navigation.goBack();
          }
        : undefined,
    );
  const pickTypes = () =>
    showPickerModal<MaterialType>({
      title: t('supplier.typePicker.title'),
      fetchPage: async () => ({ rows: ['FABRIC', 'ACCESSORY'] }),
      keyExtractor: String,
      renderItem: ({ item }) => <PickedName name={t(`supplier.types.${item}`)} />,
      multiple: true,
      initialSelected: types,
      onConfirm: picked => {
        if (picked.length) editor.set({ types: picked });
        else Toast.fail(t('supplier.typePicker.noneSelected'));
      },
    });
  const pickGrade = () =>
    showPickerModal<'A' | 'B' | 'C'>({
      title: t('supplier.gradePicker.title'),
      fetchPage: async () => ({ rows: ['A', 'B', 'C'] }),
      keyExtractor: String,
      renderItem: ({ item }) => <PickedName name={t(`supplier.grades.${item}`)} isChosen={item === grade} />,
      onSelect: picked => editor.set({ grade: picked }),
    });

  return (
    <PartnerEditorPage
      kind="supplier"
      store={form}
      id={supplier?.id}
      onSave={save}
      onSwitchOver={() => form.switchOver(navigation)}
    >
      <PartnerCards editor={editor} kind="supplier">
        <TextRow
          form={editor}
          field="name"
          label={t('supplier.editor.field.name')}
          placeholder={t('supplier.editor.field.namePlaceholder')}
          maxLength={100}
          required
        />
        <TextRow
          form={editor}
          field="code"
          label={t('supplier.editor.field.code')}
          placeholder={t(`supplier.editor.field.codePlaceholder${supplier ? 'Edit' : 'Create'}`)}
          maxLength={50}
        />
        <FieldRow
          label={t('supplier.editor.field.type')}
          required
          value={types.map(type => t(`supplier.types.${type}`)).join(' / ')}
          placeholder={t('common.pleaseSelect')}
          errorText={editor.errors.types}
          onPress={pickTypes}
        />
        <FieldRow
          label={t('supplier.editor.field.grade')}
          value={grade && t(`supplier.grades.${grade}`)}
          placeholder={t('common.pleaseSelect')}
          onPress={pickGrade}
          onClear={grade ? () => editor.set({ grade: '' }) : undefined}
          isLast
        />
      </PartnerCards>
    </PartnerEditorPage>
  );
});

export const SupplierEditorScreen = withLocalStore(SupplierEditor, SupplierEditorScreenStore);
