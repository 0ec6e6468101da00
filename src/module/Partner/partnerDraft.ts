import type { PartnerFields } from '@/api/records';
import { textsOf } from '@/components/editor/texts';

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

export const partnerBody = (draft: PartnerDraft, saved?: PartnerFields) => textsOf(draft, saved, ...names);
