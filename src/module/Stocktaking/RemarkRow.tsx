/*
 * Draws the multi-line remark field, with a maximum length of 500, for whichever form has a
 * `remark` text in its draft.
 */
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { Form } from '@/components/form/draft';
import { TextRow } from '@/components/form/TextRow';

/** The last row of each form here. */
export function RemarkRow({ form }: { form: Form<{ remark: string }> }) {
  const { t } = useI18n();
  return (
    <TextRow
      form={form}
      field="remark"
      label={t('stocktaking.common.remark')}
      placeholder={t('stocktaking.common.remarkPlaceholder')}
      maxLength={500}
      multiline
      isLast
    />
  );
}
