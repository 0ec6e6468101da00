import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { FormPage, type FormPageProps } from '@/components/form/FormPage';
import { Missing } from '@/components/load/Loaded';
import { NotUpdated } from '@/components/load/NotUpdated';
import { useOpen } from '@/components/load/useOpen';
import { useUpToDate } from '@/components/load/useUpToDate';
import type { Editor } from './Editor';
import { useLeaveGuard } from './useLeaveGuard';

type Props = Omit<FormPageProps, 'errors'> & {
  // biome-ignore lint/suspicious/noExplicitAny: the page asks nothing of what is edited
  editor: Editor<any, any, any>;
  /** The record to edit; a new one is made without it. */
  id?: number;
  /** Where each way back leads instead of out, as to the step before. */
  onBack?: () => void;
  children: ReactNode;
};

/** The page of an `Editor`: reads the record, and lets nobody leave unsaved entries by accident. */
export const EditorPage = observer(({ editor, id, onBack, footer, children, ...page }: Props) => {
  const { submit, draft } = editor;
  const isReady = !id || editor.saved !== undefined;
  // A picture of a `PicturesField` on its way would be missing from what is saved.
  const isBusy = submit.isBusy || draft.isUploading;
  useUpToDate(editor);
  useLeaveGuard({ isTouched: editor.isTouched, submit, onBack });
  return (
    <FormPage
      {...page}
      rightItemDisabled={page.rightItemDisabled || !isReady || isBusy}
      errors={editor.errors}
      footer={isReady && footer}
    >
      {!!id && <Reading editor={editor} id={id} />}
      {isReady && children}
    </FormPage>
  );
});

const Reading = observer(({ editor, id }: Required<Pick<Props, 'editor' | 'id'>>) => {
  useOpen(editor, id);
  return editor.saved === undefined ? <Missing record={editor.record} /> : <NotUpdated shown={editor} />;
});
