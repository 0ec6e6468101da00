import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { StatusTag } from '@/components/basic/StatusTag';
import { statusLabel, type TransferKind, transferStatuses } from './transferStatus';

/** The status of a bill, which only its kind gives a meaning. */
export function StatusBadge({ status, type }: { status?: number | null; type: TransferKind }) {
  const { t } = useI18n();
  const known = transferStatuses[type].find(({ value }) => value === status);
  return <StatusTag tone={known?.tone ?? 'neutral'} label={t(statusLabel(type, status))} />;
}
