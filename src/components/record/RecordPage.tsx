import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useFocus } from '@/app/navigation/useNavigation';
import { useTheme } from '@/app/theme/useTheme';
import { EmptyView } from '@/components/EmptyView';
import { useOpen } from '@/components/load/useOpen';
import { Page, type PageProps } from '@/components/Page';
import { RefreshScrollView } from '@/components/RefreshScrollView';
import type { LoadedRecord } from './LoadedRecord';

type Props<T> = Omit<PageProps, 'children' | 'footer'> & {
  record: LoadedRecord<T>;
  /** Which record, when the screen was opened for a certain one. */
  id?: number;
  /** Draws the record once it is there. */
  children: (value: T) => ReactNode;
  /** The actions of the page, which need the record too. */
  footer?: (value: T) => ReactNode;
  /** What the page says when no record came. */
  missingText?: string;
  /** Reads the record again whenever the user comes back to the page. */
  reloadsOnReturn?: boolean;
};

function ObservedRecordPage<T>({
  record,
  id,
  children,
  footer,
  missingText,
  reloadsOnReturn,
  ...page
}: Props<T>) {
  const { value, loading } = record;
  useOpen(record, id);
  useFocus(() => reloadsOnReturn && record.reloadQuietly());
  return (
    <Page {...page} footer={value && footer?.(value)}>
      <RefreshScrollView isRefreshing={loading.kind === 'refresh'} onRefresh={() => record.refresh()}>
        {value ? children(value) : <Missing record={record} text={missingText} />}
      </RefreshScrollView>
    </Page>
  );
}

const Missing = observer(
  ({ record, text }: { record: Pick<LoadedRecord<unknown>, 'loading' | 'reload'>; text?: string }) => {
    const { t } = useI18n();
    const { colors } = useTheme();
    const { loading } = record;
    if (loading.showsSpinner)
      return <ActivityIndicator size="large" color={colors.primary} style={styles.spinner} />;
    if (loading.kind || !loading.error) return null;
    if (!loading.text) return text ? <EmptyView title={text} /> : null;
    return (
      <EmptyView
        title={t('common.loadFailed')}
        description={loading.text}
        actionText={t('common.retry')}
        onAction={() => record.reload()}
      />
    );
  },
);

/** The page of one record: loads it, brings it up to date, and says so when it cannot be had. */
export const RecordPage = observer(ObservedRecordPage) as typeof ObservedRecordPage;

const styles = StyleSheet.create({ spinner: { padding: 40 } });
