import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { Form } from './draft';
import { TextRow } from './TextRow';

type Props = {
  form: Form<{ remark: string }>;
  /** As many characters as the server keeps. */
  maxLength?: number;
  /** "Optional", unless there is more to say. */
  placeholder?: string;
  /** It has a card to itself, whose title names it. */
  isAlone?: boolean;
};

/** The remark on a whole record: the last row of its form. */
export function RemarkRow({ placeholder, isAlone, ...row }: Props) {
  const { t } = useI18n();
  return (
    <TextRow
      {...row}
      field="remark"
      label={isAlone ? '' : t('terms.remark')}
      aria-label={t('terms.remark')}
      placeholder={placeholder ?? t('common.optional')}
      multiline
      isLast
    />
  );
}
