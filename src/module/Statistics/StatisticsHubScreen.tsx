import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { HubPage } from '@/components/page/HubPage';

/** The reports, by field. */
export function StatisticsHubScreen() {
  const { t } = useI18n();
  return (
    <HubPage
      title={t('statistics.title')}
      sections={[
        {
          title: '生产',
          entries: [
            { label: '生产汇总', icon: 'bar-chart', tint: 'accentPurple', opens: ['ProductionSummary'] },
            { label: '在制查询', icon: 'users', tint: 'primary', opens: ['WorkerInHand'] },
          ],
        },
        {
          title: t('statistics.sections.outsource'),
          entries: [
            {
              label: t('statistics.menu.outsourceStatistics'),
              icon: 'factory',
              tint: 'accentCyan',
              opens: ['OutsourceStatistics'],
            },
          ],
        },
        {
          title: t('statistics.sections.purchase'),
          entries: [
            {
              label: t('statistics.menu.materialPurchaseSummary'),
              icon: 'scissors',
              tint: 'accentIndigo',
              opens: ['MaterialPurchaseSummary'],
            },
            {
              label: t('statistics.menu.supplyTimelinessRate'),
              icon: 'clock',
              tint: 'warning',
              opens: ['SupplyTimelinessRate'],
            },
          ],
        },
      ]}
    />
  );
}
