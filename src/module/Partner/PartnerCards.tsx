import type { ReactNode } from 'react';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { Card } from '@/components/Card';
import type { Editor } from '@/components/editor/Editor';
import { TextRow } from '@/components/form/TextRow';
import type { PartnerDraft } from './partnerDraft';

type Props = {
  editor: Pick<Editor<PartnerDraft>, 'draft' | 'errors'>;
  /** Whose words the rows are in. */
  kind: 'supplier' | 'factory';
  needsPhone?: boolean;
  /** The rows that only this kind has. */
  children: ReactNode;
};

/** The form of a supplier or a factory, card by card. */
export function PartnerCards({ editor: form, kind, needsPhone, children }: Props) {
  const { t } = useI18n();
  const row = (field: keyof PartnerDraft, maxLength: number) => ({
    form,
    field,
    maxLength,
    label: field === 'remark' ? t('terms.remark') : t(`${kind}.editor.field.${field}`),
    placeholder: t(`${kind}.editor.field.${field}Placeholder`),
  });
  return (
    <>
      <Card title={t(`${kind}.editor.sectionBasic`)}>{children}</Card>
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
        <TextRow {...row('remark', 500)} multiline isLast />
      </Card>
    </>
  );
}
