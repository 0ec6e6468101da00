import type { PartnerFields } from '@/api/records';
import { t } from '@/app/i18n/i18n';
import { textsOf } from '@/components/editor/texts';
import { together } from '@/components/editor/together';

const names = ['contactName', 'contactPhone', 'address', 'bankName', 'bankAccount', 'remark'] as const;

/** The part of a form that suppliers and factories have in common. */
export type PartnerDraft = { name: string; code: string } & Record<(typeof names)[number], string>;

export const partnerDraft = (
  partner: PartnerFields | undefined,
  name: string | undefined,
  code: string | undefined,
): PartnerDraft => {
  const texts = Object.fromEntries(names.map(field => [field, partner?.[field] ?? '']));
  return { name: name ?? '', code: code ?? '', ...(texts as Omit<PartnerDraft, 'name' | 'code'>) };
};

/** A partner without a status is an enabled one. */
export const statusOf = (saved?: PartnerFields) => saved?.status || 'ACTIVE';

export const partnerBody = (draft: PartnerDraft, saved?: PartnerFields) => ({
  status: statusOf(saved),
  ...textsOf(draft, saved, ...names),
});

/** An account is one of its bank, and a number one of its owner. */
export const partnerFacts = (kind: 'supplier' | 'factory') => (draft: PartnerDraft, saved: PartnerFields) => {
  const own = partnerDraft(saved, draft.name, draft.code);
  const entry = (field: (typeof names)[number]): [string, string] => [
    t(`${kind}.editor.field.${field}`),
    draft[field],
  ];
  return {
    ...together(draft, own, {
      contactName: entry('contactName'),
      contactPhone: entry('contactPhone'),
    }),
    ...together(draft, own, { bankName: entry('bankName'), bankAccount: entry('bankAccount') }),
  };
};
