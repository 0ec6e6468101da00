import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { EmptyView } from '@/components/basic/EmptyView';

type Props = {
  /** Why it failed, if that is known. */
  reason?: string;
  onRetry: () => void;
};

/** Stands where something could not be loaded. */
export function LoadFailure({ reason, onRetry }: Props) {
  const { t } = useI18n();
  return (
    <EmptyView
      icon="alert-triangle"
      title={t('common.loadFailed')}
      description={reason}
      actionText={t('common.retry')}
      onAction={onRetry}
    />
  );
}
