import { OrderStatus, PlanStatus, ProcessStatus } from '@/api/StocktakingApi';
import { t } from '@/app/i18n/i18n';
import type { Tone } from '@/components/basic/StatusTag';

/** The documents of stocktaking: what is to be counted, what was counted, and what became of it. */
export type DocumentKind = 'plan' | 'order' | 'process';

type Status = { value: number; label: string; tone: Tone };

/** The statuses of each kind, in the order in which a document goes through them. */
export const statusesOf: { [Kind in DocumentKind]: () => Status[] } = {
  plan: () => [
    { value: PlanStatus.PENDING, label: t('stocktaking.plan.status.pending'), tone: 'warning' },
    { value: PlanStatus.PROCESSING, label: t('stocktaking.plan.status.processing'), tone: 'primary' },
    { value: PlanStatus.PROCESSED, label: t('stocktaking.plan.status.processed'), tone: 'success' },
    { value: PlanStatus.VOIDED, label: t('stocktaking.plan.status.voided'), tone: 'neutral' },
  ],
  order: () => [
    { value: OrderStatus.PENDING, label: t('stocktaking.order.status.pending'), tone: 'warning' },
    { value: OrderStatus.PROCESSED, label: t('stocktaking.order.status.processed'), tone: 'success' },
    { value: OrderStatus.VOIDED, label: t('stocktaking.order.status.voided'), tone: 'neutral' },
  ],
  process: () => [
    { value: ProcessStatus.EFFECTIVE, label: t('stocktaking.process.status.effective'), tone: 'success' },
    { value: ProcessStatus.REVOKED, label: t('stocktaking.process.status.revoked'), tone: 'neutral' },
  ],
};

type Look = Pick<Status, 'label' | 'tone'>;

/** How a status is shown, also one that the app does not know. */
export function statusLook(kind: DocumentKind, status: unknown, unknownTone: Tone = 'neutral'): Look {
  const known = statusesOf[kind]().find(({ value }) => value === status);
  return known ?? { label: t(`stocktaking.${kind}.status.unknown`), tone: unknownTone };
}

/** The same in a list, where one that the app does not know has the colour of a new document. */
export const listedStatusLook = (kind: DocumentKind, status: unknown) =>
  statusLook(kind, status, statusesOf[kind]()[0].tone);
