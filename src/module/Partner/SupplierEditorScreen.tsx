import { observer } from 'mobx-react-lite';
import type { MaterialType } from '@/api/records';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { FieldRow } from '@/components/form/FieldRow';
import { Toast } from '@/components/message/Toast';
import { PickedName } from '@/components/picker/PickedName';
import { showPickerModal } from '@/components/picker/showPickerModal';
import { PartnerEditorPage } from './PartnerEditorPage';
import { SupplierEditorScreenStore } from './SupplierEditorScreenStore';

const offeredTypes: MaterialType[] = ['FABRIC', 'ACCESSORY'];

const SupplierEditor = observer(() => {
  const { form } = useLocalStore<SupplierEditorScreenStore>();
  const { t } = useI18n();
  const { editor } = form;
  const { types, grade } = editor.draft;

  const pickTypes = () =>
    showPickerModal<MaterialType>({
      title: t('supplier.typePicker.title'),
      fetchPage: async () => ({ rows: offeredTypes }),
      keyExtractor: String,
      renderItem: ({ item }) => <PickedName name={t(`supplier.types.${item}`)} />,
      multiple: true,
      initialSelected: offeredTypes.filter(type => types.includes(type)),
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
    <PartnerEditorPage kind="supplier" store={form}>
      <FieldRow
        label={t('supplier.editor.field.type')}
        required
        value={types.map(type => t(`supplier.types.${type}`) || type).join(' / ')}
        placeholder={t('common.pleaseSelect')}
        errorText={editor.errors.types}
        onPress={pickTypes}
      />
      <FieldRow
        label={t('supplier.editor.field.grade')}
        value={grade && (t(`supplier.grades.${grade}`) || grade)}
        placeholder={t('common.pleaseSelect')}
        onPress={pickGrade}
        onClear={grade ? () => editor.set({ grade: '' }) : undefined}
        isLast
      />
    </PartnerEditorPage>
  );
});

export const SupplierEditorScreen = withLocalStore(SupplierEditor, SupplierEditorScreenStore);
