import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { ChoiceRow } from '@/components/form/ChoiceRow';
import { FactoryEditorScreenStore, needsPhone } from './FactoryEditorScreenStore';
import { PartnerEditorPage } from './PartnerEditorPage';

const FactoryEditor = observer(() => {
  const { form } = useLocalStore<FactoryEditorScreenStore>();
  const { t } = useI18n();
  const { editor } = form;
  return (
    <PartnerEditorPage kind="factory" store={form} needsPhone={needsPhone(editor.saved)}>
      <ChoiceRow
        form={editor}
        field="factoryType"
        label={t('factory.editor.field.type')}
        required
        options={(['OWN', 'OUTSOURCE'] as const).map(value => ({
          value,
          label: t(`factory.types.${value}`),
        }))}
      />
      <ChoiceRow
        form={editor}
        field="processingType"
        label={t('factory.editor.field.processingType')}
        required
        options={(['PROCESS', 'MATERIAL'] as const).map(value => ({
          value,
          label: t(`factory.processingTypes.${value}`),
        }))}
        isLast
      />
    </PartnerEditorPage>
  );
});

export const FactoryEditorScreen = withLocalStore(FactoryEditor, FactoryEditorScreenStore);
