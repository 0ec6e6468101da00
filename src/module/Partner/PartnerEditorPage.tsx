import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { ActionBar } from '@/components/ActionBar';
import { Button } from '@/components/Button';
import { EditorPage } from '@/components/editor/EditorPage';
import { ReadOnly } from '@/components/form/ReadOnly';
import type { PartnerEditor } from './PartnerEditor';

type Props = {
  kind: 'supplier' | 'factory';
  // biome-ignore lint/suspicious/noExplicitAny: the page asks nothing of what is edited
  store: PartnerEditor<any, any>;
  /** The partner to edit; a new one is made without it. */
  id?: number;
  onSave: () => void;
  onSwitchOver: () => void;
  children: ReactNode;
};

export const PartnerEditorPage = observer(({ kind, store, id, onSave, onSwitchOver, children }: Props) => {
  const { t } = useI18n();
  const { isReadOnly, isDisabled } = store;
  const title = isReadOnly ? 'titleView' : id ? 'titleEdit' : 'titleCreate';
  return (
    <EditorPage
      title={t(`${kind}.editor.${title}`)}
      editor={store.editor}
      id={id}
      rightItem={t(isReadOnly ? 'common.edit' : 'common.save')}
      onRightItemClick={isReadOnly ? () => store.edit() : onSave}
      footer={
        !!id &&
        !isReadOnly && (
          <ActionBar>
            <Button
              kind={isDisabled ? 'primary' : 'dangerOutline'}
              label={t(isDisabled ? 'common.enable' : 'common.disable')}
              onPress={onSwitchOver}
            />
          </ActionBar>
        )
      }
    >
      <ReadOnly isOn={isReadOnly}>{children}</ReadOnly>
    </EditorPage>
  );
});
