import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useTheme } from '@/app/theme/useTheme';
import type { LoadedRecord } from './LoadedRecord';
import { LoadFailure } from './LoadFailure';
import { NotUpdated } from './NotUpdated';
import { useShown } from './useShown';

type Props<T> = {
  of: LoadedRecord<T>;
  id?: number;
  /** Draws it once it is there. */
  children: (value: T) => ReactNode;
};

function ObservedLoaded<T>({ of: record, id, children }: Props<T>) {
  useShown(record, id);
  if (record.value === undefined) return <Missing record={record} />;
  return (
    <>
      <NotUpdated shown={record} />
      {children(record.value)}
    </>
  );
}

/** Part of a page, a tab or a sheet: loaded when it first shows, and kept up to date while it does. */
export const Loaded = observer(ObservedLoaded) as typeof ObservedLoaded;

type MissingProps = { record: Pick<LoadedRecord<unknown>, 'loading' | 'reload'> };

/** Stands in the place of a record that is not there yet. */
export const Missing = observer(({ record }: MissingProps) => {
  const { colors } = useTheme();
  const { loading } = record;
  if (loading.kind) return <ActivityIndicator size="large" color={colors.primary} style={styles.spinner} />;
  if (!loading.error) return null;
  return <LoadFailure reason={loading.error} onRetry={() => record.reload()} />;
});

const styles = StyleSheet.create({ spinner: { padding: 40 } });
