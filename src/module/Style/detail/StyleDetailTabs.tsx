import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { Card } from '@/components/basic/Card';
import { SegmentedTabs } from '@/components/basic/SegmentedTabs';
import type { StyleTab } from './StyleDetailScreenStore';

type Props = { selected: StyleTab; onSelect: (tab: StyleTab) => void };

export function StyleDetailTabs(props: Props) {
  const { t } = useI18n();
  return (
    <Card>
      <SegmentedTabs
        {...props}
        tabs={[
          { key: 'info', label: t('terms.basicInfo') },
          { key: 'bom', label: t('styleDetail.tabs.bom') },
          { key: 'process', label: t('styleDetail.tabs.process') },
          { key: 'spec', label: t('styleDetail.tabs.spec') },
          { key: 'related', label: t('styleDetail.tabs.related') },
        ]}
      />
    </Card>
  );
}
