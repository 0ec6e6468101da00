import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { EmptyView } from '@/components/EmptyView';
import { Page } from '@/components/Page';

export function ToComeScreen() {
  const { t } = useI18n();
  return (
    <Page title={t('statistics.comingSoon')}>
      <EmptyView title={t('statistics.comingSoon')} />
    </Page>
  );
}
