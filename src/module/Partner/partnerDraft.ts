import type { PartnerFields } from '@/api/records';
import { textsOf } from '@/components/editor/texts';

const names = ['contactName', 'contactPhone', 'address', 'bankName', 'bankAccount', 'remark'] as const;

/** The part of a form that suppliers and factories have in common. */
export type PartnerDraft = Record<(typeof names)[number], string>;

export const partnerDraft = (partner?: PartnerFields) =>
  Object.fromEntries(names.map(name => [name, partner?.[name] ?? ''])) as PartnerDraft;

export const partnerBody = (draft: PartnerDraft, saved?: PartnerFields) => textsOf(draft, saved, ...names);
