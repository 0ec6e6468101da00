import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { ChoiceRow } from '@/components/form/ChoiceRow';
import { TextRow } from '@/components/form/TextRow';
import { useWords } from '@/components/values/useEnumOptions';
import { ColorSection } from './ColorSection';
import { FabricEditorScreenStore } from './FabricEditorScreenStore';
import { FabricSpecs } from './FabricSpecs';
import { CLOTH, YARN } from './fabricDraft';
import { MaterialEditorPage } from './MaterialEditorPage';

/** Stand in for the server's categories when these cannot be had. */
const ownCategories = [
  { value: CLOTH, label: '布料' },
  { value: YARN, label: '毛纱' },
];

const FabricEditor = observer(() => {
  const store = useLocalStore<FabricEditorScreenStore>();
  const { fabricId } = useParams<'FabricEditor'>();
  const { t } = useI18n();
  const { editor } = store.form;
  const categories = useWords(store.categories);
  const options = categories.length ? categories : ownCategories;
  return (
    <MaterialEditorPage
      form={store.form}
      id={fabricId}
      pictureField="imgIds"
      nature={
        <>
          <ChoiceRow
            label={t('fabricEditor.field.category')}
            options={options.map(({ value, label }) => ({ value: Number(value), label }))}
            value={editor.draft.categoryId}
            onChange={categoryId => store.setCategory(categoryId)}
          />
          <TextRow
            form={editor}
            field="composition"
            label={t('terms.composition')}
            placeholder={t('fabricEditor.field.compositionPlaceholder')}
          />
        </>
      }
      specs={<FabricSpecs store={store} />}
      skus={<ColorSection store={store} />}
    />
  );
});

export const FabricEditorScreen = withLocalStore(FabricEditor, FabricEditorScreenStore);
