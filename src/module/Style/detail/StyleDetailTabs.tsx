import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { SegmentedTabs } from '@/components/SegmentedTabs';
import type { StyleTab } from './StyleDetailScreenStore';

type Props = { selected: StyleTab; onSelect: (tab: StyleTab) => void };

export function StyleDetailTabs(props: Props) {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  return (
    <View style={styles.tabs}>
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
    </View>
  );
}

const createStyles = ({ radius, spacing }: AppTheme) =>
  StyleSheet.create({
    tabs: {
      marginHorizontal: spacing.base,
      marginTop: spacing.md,
      borderRadius: radius.lg,
      overflow: 'hidden',
    },
  });
