import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { ChoiceRow } from '@/components/form/ChoiceRow';
import { TextRow } from '@/components/form/TextRow';
import { FactoryEditorScreenStore, needsPhone } from './FactoryEditorScreenStore';
import { PartnerCards } from './PartnerCards';
import { PartnerEditorPage } from './PartnerEditorPage';

const FactoryEditor = observer(() => {
  const { form } = useLocalStore<FactoryEditorScreenStore>();
  const { factory, mode } = useParams<'FactoryEditor'>();
  const navigation = useNavigation();
  const { t } = useI18n();
  const { editor } = form;
  useState(() => form.start(factory, mode === 'view'));
  return (
    <PartnerEditorPage
      kind="factory"
      store={form}
      id={factory?.id}
      onSave={() => form.save(navigation)}
      onSwitchOver={() => form.switchOver(navigation)}
    >
      <PartnerCards editor={editor} kind="factory" needsPhone={needsPhone(editor.saved)}>
        <TextRow
          form={editor}
          field="name"
          label={t('factory.editor.field.name')}
          placeholder={t('factory.editor.field.namePlaceholder')}
          maxLength={100}
          required
        />
        <TextRow
          form={editor}
          field="code"
          label={t('factory.editor.field.code')}
          placeholder={t(`factory.editor.field.codePlaceholder${factory ? 'Edit' : 'Create'}`)}
          maxLength={50}
        />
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
      </PartnerCards>
    </PartnerEditorPage>
  );
});

export const FactoryEditorScreen = withLocalStore(FactoryEditor, FactoryEditorScreenStore);
