import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { EditorPage } from '@/components/editor/EditorPage';
import { ReadOnly } from '@/components/form/ReadOnly';
import { RemarkRow } from '@/components/form/RemarkRow';
import { TextRow } from '@/components/form/TextRow';
import type { AnyPartnerEditor } from './PartnerEditor';
import type { PartnerDraft } from './partnerDraft';

type Props = {
  /** Whose words the form is in. */
  kind: 'supplier' | 'factory';
  store: AnyPartnerEditor;
  needsPhone?: boolean;
  /** The rows that only this kind has. */
  children: ReactNode;
};

/** The form of a supplier or a factory, with the button that disables it or enables it again. */
export const PartnerEditorPage = observer(({ kind, store, needsPhone, children }: Props) => {
  const { t } = useI18n();
  const navigation = useNavigation();
  const { editor, isReadOnly, isDisabled } = store;
  const id: number | undefined = editor.saved?.id;
  const row = (field: Exclude<keyof PartnerDraft, 'code' | 'remark'>, maxLength: number) => ({
    form: editor,
    field,
    maxLength,
    label: t(`${kind}.editor.field.${field}`),
    placeholder: t(`${kind}.editor.field.${field}Placeholder`),
  });
  return (
    <EditorPage
      title={t(`${kind}.editor.${isReadOnly ? 'titleView' : id ? 'titleEdit' : 'titleCreate'}`)}
      form={editor}
      id={id}
      rightItem={t(isReadOnly ? 'common.edit' : 'common.save')}
      onRightItemClick={() => (isReadOnly ? store.edit() : store.save(navigation))}
      footer={
        !!id &&
        !isReadOnly && (
          <ActionBar>
            <Button
              kind={isDisabled ? 'primary' : 'dangerOutline'}
              label={t(isDisabled ? 'common.enable' : 'common.disable')}
              onPress={() => store.switchOver(navigation)}
            />
          </ActionBar>
        )
      }
    >
      <ReadOnly isOn={isReadOnly}>
        <Card title={t(`${kind}.editor.sectionBasic`)}>
          <TextRow {...row('name', 100)} required />
          <TextRow
            form={editor}
            field="code"
            label={t(`${kind}.editor.field.code`)}
            placeholder={t(`${kind}.editor.field.codePlaceholder${id ? 'Edit' : 'Create'}`)}
            maxLength={50}
          />
          {children}
        </Card>
        <Card title={t(`${kind}.editor.sectionContact`)}>
          <TextRow {...row('contactName', 50)} />
          <TextRow {...row('contactPhone', 30)} keyboardType="phone-pad" required={needsPhone} />
          <TextRow {...row('address', 200)} isLast />
        </Card>
        <Card title={t(`${kind}.editor.sectionBank`)}>
          <TextRow {...row('bankName', 100)} />
          <TextRow {...row('bankAccount', 50)} isLast />
        </Card>
        <Card title={t(`${kind}.editor.sectionRemark`)}>
          <RemarkRow
            form={editor}
            label={t(`${kind}.editor.field.remark`)}
            placeholder={t(`${kind}.editor.field.remarkPlaceholder`)}
            maxLength={500}
            isAlone
          />
        </Card>
      </ReadOnly>
    </EditorPage>
  );
});
