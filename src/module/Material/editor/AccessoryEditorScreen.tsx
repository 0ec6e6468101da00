import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { Card } from '@/components/basic/Card';
import { FieldRow } from '@/components/form/FieldRow';
import { TextRow } from '@/components/form/TextRow';
import { showWordPicker } from '@/components/picker/showWordPicker';
import { useWords } from '@/components/values/useEnumOptions';
import { AccessoryEditorScreenStore } from './AccessoryEditorScreenStore';
import { MaterialEditorPage } from './MaterialEditorPage';
import { SpecSection } from './SpecSection';
import { UnitRows } from './UnitRows';

const AccessoryEditor = observer(() => {
  const store = useLocalStore<AccessoryEditorScreenStore>();
  const { accessoryId } = useParams<'AccessoryEditor'>();
  const { t } = useI18n();
  const { form, categories } = store;
  const { editor } = form;
  const { draft, saved } = editor;
  useWords(categories);
  const pickCategory = () =>
    showWordPicker({
      words: categories,
      value: draft.categoryId,
      onSelect: ({ value }) => editor.set({ categoryId: Number(value) }),
    });
  const ownCategory = draft.categoryId === saved?.categoryId ? saved?.categoryName : undefined;
  return (
    <MaterialEditorPage
      form={form}
      id={accessoryId}
      pictureField="centerDocIds"
      nature={
        <>
          <FieldRow
            label={t('accessoryEditor.field.category')}
            value={draft.categoryId === undefined ? '' : categories.wordFor(draft.categoryId, ownCategory)}
            placeholder={t('accessoryEditor.field.categoryPlaceholder')}
            onPress={pickCategory}
          />
          <TextRow
            form={editor}
            field="material"
            label={t('terms.material')}
            placeholder={t('accessoryEditor.field.materialPlaceholder')}
          />
        </>
      }
      specs={
        <Card title={t('accessoryEditor.step2')}>
          <UnitRows form={form} isLast />
        </Card>
      }
      skus={<SpecSection store={store} />}
    />
  );
});

export const AccessoryEditorScreen = withLocalStore(AccessoryEditor, AccessoryEditorScreenStore);
