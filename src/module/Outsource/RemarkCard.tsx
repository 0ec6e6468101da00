/*
 * Puts a multiline remark field on a card of its own, bound to the `remark` of any form that has
 * one. Without a placeholder from the caller it says that the field is optional.
 */
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { Card } from '@/components/Card';
import type { Form } from '@/components/form/draft';
import { TextRow } from '@/components/form/TextRow';

type Props = { form: Form<{ remark: string }>; placeholder?: string };

export function RemarkCard({ form, placeholder }: Props) {
  const { t } = useI18n();
  return (
    <Card>
      <TextRow
        form={form}
        field="remark"
        label={t('terms.remark')}
        placeholder={placeholder ?? t('common.optional')}
        multiline
        isLast
      />
    </Card>
  );
}
