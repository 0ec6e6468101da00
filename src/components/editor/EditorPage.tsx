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
  form: Editor<any, any, any>;
  /** The record to edit; a new one is made without it. */
  id?: number;
  /** Where each way back leads instead of out, as to the step before. */
  onBack?: () => void;
  children: ReactNode;
};

/** The page of an `Editor`: reads the record, and lets nobody leave unsaved entries by accident. */
export const EditorPage = observer(({ form, id, onBack, footer, children, ...page }: Props) => {
  const { submit, draft } = form;
  const isReady = !id || form.saved !== undefined;
  // A picture of a `PicturesField` on its way would be missing from what is saved.
  const isBusy = submit.isBusy || draft.isUploading;
  useUpToDate(form);
  useLeaveGuard({ isTouched: form.isTouched, submit, onBack });
  return (
    <FormPage
      {...page}
      rightItemDisabled={page.rightItemDisabled || !isReady || isBusy}
      errors={form.errors}
      footer={isReady && footer}
    >
      {!!id && <Reading form={form} id={id} />}
      {isReady && children}
    </FormPage>
  );
});

const Reading = observer(({ form, id }: Required<Pick<Props, 'form' | 'id'>>) => {
  useOpen(form, id);
  return form.saved === undefined ? <Missing record={form.record} /> : <NotUpdated shown={form} />;
});
