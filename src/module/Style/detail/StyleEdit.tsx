import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { EditorPage } from '@/components/editor/EditorPage';
import { BasicInfoSection } from './BasicInfoSection';
import { CoverImageSection } from './CoverImageSection';
import type { StyleDetailScreenStore } from './StyleDetailScreenStore';

type Props = { store: StyleDetailScreenStore; styleId?: number };

/** A style to be changed, or a new one without an id. */
export const StyleEdit = observer(({ store, styleId }: Props) => {
  const { editor } = store;
  const navigation = useNavigation();
  const { t } = useI18n();
  const cancel = styleId ? () => store.cancelEdit() : undefined;
  // The style may have been on the screen for hours.
  useEffect(() => {
    if (styleId) editor.record.reloadQuietly();
  }, [editor, styleId]);
  return (
    <EditorPage
      title={t(styleId ? 'styleDetail.titleEditing' : 'styleDetail.titleNew')}
      form={editor}
      id={styleId}
      onBack={editor.isTouched ? cancel : undefined}
      onLeftItemClick={cancel}
      rightItem={t('common.save')}
      onRightItemClick={() => store.save(navigation)}
    >
      <CoverImageSection store={store} />
      <BasicInfoSection store={store} />
    </EditorPage>
  );
});
