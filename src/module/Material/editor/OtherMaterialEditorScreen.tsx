import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { Card } from '@/components/basic/Card';
import { EditorPage } from '@/components/editor/EditorPage';
import { NumberRow } from '@/components/form/NumberRow';
import { SwitchRow } from '@/components/form/SwitchRow';
import { TextRow } from '@/components/form/TextRow';
import { OtherMaterialEditorScreenStore } from './OtherMaterialEditorScreenStore';

const OtherMaterialEditor = observer(() => {
  const store = useLocalStore<OtherMaterialEditorScreenStore>();
  const navigation = useNavigation();
  const { t } = useI18n();
  const { editor } = store;
  const { saved } = editor;
  return (
    <EditorPage
      title={t(`otherMaterialEditor.title${saved ? 'Edit' : 'Create'}`)}
      form={editor}
      id={saved?.id}
      rightItem={t('common.save')}
      onRightItemClick={() => store.save(navigation)}
    >
      <Card title={t('terms.basicInfo')}>
        <TextRow
          form={editor}
          field="name"
          label={t('terms.materialName')}
          placeholder={t('otherMaterialEditor.field.namePlaceholder')}
          maxLength={100}
          required
        />
        <TextRow
          form={editor}
          field="code"
          label={t('terms.materialCode')}
          placeholder={t(`otherMaterialEditor.field.codePlaceholder${saved ? 'Edit' : 'Create'}`)}
          maxLength={50}
        />
        <NumberRow
          form={editor}
          field="price"
          label={t('otherMaterialEditor.field.price')}
          placeholder={t('otherMaterialEditor.field.pricePlaceholder')}
        />
        <NumberRow
          form={editor}
          field="sortOrder"
          label={t('otherMaterialEditor.field.sortOrder')}
          placeholder={t('otherMaterialEditor.field.sortOrderPlaceholder')}
          keyboardType="number-pad"
        />
        <SwitchRow
          value={editor.draft.isEnabled ?? true}
          onChange={isEnabled => editor.set({ isEnabled })}
          label={t('terms.status')}
          texts={{ on: t('terms.enabled'), off: t('terms.disabled') }}
          isLast
        />
      </Card>
    </EditorPage>
  );
});

export const OtherMaterialEditorScreen = withLocalStore(OtherMaterialEditor, OtherMaterialEditorScreenStore);
