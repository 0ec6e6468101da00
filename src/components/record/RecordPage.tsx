import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Missing } from '@/components/load/Loaded';
import type { LoadedRecord } from '@/components/load/LoadedRecord';
import { NotUpdated } from '@/components/load/NotUpdated';
import { useShown } from '@/components/load/useShown';
import { Page, type PageProps } from '@/components/page/Page';
import { RefreshScrollView } from '@/components/page/RefreshScrollView';

type Props<T> = Omit<PageProps, 'children' | 'footer'> & {
  record: LoadedRecord<T>;
  /** Which record, when the screen was opened for a certain one. */
  id?: number;
  /** Draws the record once it is there. */
  children: (value: T) => ReactNode;
  /** The actions of the page, which need the record too. */
  footer?: (value: T) => ReactNode;
};

function ObservedRecordPage<T>({ record, id, children, footer, ...page }: Props<T>) {
  const { value, loading } = record;
  useShown(record, id);
  return (
    <Page {...page} footer={value && footer?.(value)}>
      {value && <NotUpdated shown={record} />}
      <RefreshScrollView isRefreshing={loading.kind === 'refresh'} onRefresh={() => record.refresh()}>
        {value ? children(value) : <Missing record={record} />}
      </RefreshScrollView>
    </Page>
  );
}

/** The page of one record: loads it, keeps it up to date, and says so when it cannot be had. */
export const RecordPage = observer(ObservedRecordPage) as typeof ObservedRecordPage;
