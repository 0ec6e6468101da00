import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Touch } from '@/components/basic/Touch';
import type { LoadedRecord } from './LoadedRecord';

type Props = { shown: Pick<LoadedRecord<unknown>, 'loading' | 'refresh'> };

/** A quiet line above content that could not be read again when it was due. */
export const NotUpdated = observer(({ shown }: Props) => {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { error, kind } = shown.loading;
  if (!error || kind) return null;
  return (
    <View style={styles.line}>
      <Text style={styles.text}>{t('common.notUpdated')}</Text>
      <Touch onPress={() => shown.refresh()} style={styles.retry}>
        <Text style={[styles.text, styles.retryText]}>{t('common.retry')}</Text>
      </Touch>
    </View>
  );
});

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
    text: { ...text.sm, color: colors.textSecondary },
    retry: { minWidth: 44, minHeight: 44, justifyContent: 'center', paddingHorizontal: spacing.sm },
    retryText: { fontWeight: fontWeight.medium, color: colors.textLink },
  });
