import { observer } from 'mobx-react-lite';
import type { ReactElement } from 'react';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { AddButton } from '@/components/basic/AddButton';
import { ListToolbar } from '@/components/list/ListToolbar';
import { PagedListView } from '@/components/list/PagedListView';
import { Page } from '@/components/page/Page';
import type { StatusList } from './StatusList';
import { StatusPills } from './StatusPills';

type Props<T extends { id: number }, Field extends keyof T> = {
  title: string;
  records: StatusList<T, Field>;
  placeholder: string;
  emptyText?: string;
  filter?: { isChanged: boolean; show(): unknown };
  /** Opens the form of a new record; without it none can be added here. */
  onAdd?: () => void;
  addLabel?: string;
  /** Draws a record, usually as a `StatusCard`: spread `card` over it. */
  renderCard: (record: T, card: CardProps) => ReactElement;
};

/** What every card of the list needs. */
type CardProps = { id: number; isEnabled: boolean; onSwitchOver?: () => void };

function ObservedStatusListPage<T extends { id: number }, Field extends keyof T>(props: Props<T, Field>) {
  const { title, records, placeholder, emptyText, filter, onAdd, addLabel, renderCard } = props;
  const { t } = useI18n();
  return (
    <Page
      title={title}
      rightItem={onAdd && <AddButton label={addLabel ?? t('common.add')} onPress={onAdd} />}
    >
      <ListToolbar list={records.list} placeholder={placeholder} filter={filter} />
      <StatusPills list={records} />
      <PagedListView
        list={records.list}
        emptyText={emptyText}
        renderItem={record =>
          renderCard(record, {
            id: record.id,
            isEnabled: records.isEnabled(record),
            onSwitchOver: () => records.switchOver(record),
          })
        }
      />
    </Page>
  );
}

/** A list of master data: search, which status, and cards that a swipe disables or enables. */
export const StatusListPage = observer(ObservedStatusListPage) as typeof ObservedStatusListPage;
