/*
 * Builds the list page for a kind of stocktaking document: a toolbar for search and filter, the
 * paged cards and a floating button to add one. The toolbar and the cards share the same `list`,
 * so a search shows in the cards.
 */
import { observer } from 'mobx-react-lite';
import type { ReactElement } from 'react';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { FLOATING_SPACE, FloatingButton } from '@/components/basic/FloatingButton';
import { ListToolbar } from '@/components/list/ListToolbar';
import { PagedListView } from '@/components/list/PagedListView';
import { Page } from '@/components/page/Page';
import type { StocktakingList } from './StocktakingList';

type Props<Document> = {
  documents: StocktakingList<Document>;
  renderCard: (document: Document) => ReactElement;
  /** Makes another document. */
  addLabel: string;
  onAdd: () => void;
};

/**
 * Generic in the document, which `observer` would lose; the cast at the export brings it back.
 */
function ObservedPage<Document>({ documents, renderCard, addLabel, onAdd }: Props<Document>) {
  const { t } = useI18n();
  // `kind` is part of the text keys, so a new kind needs its own title, search placeholder and
  // empty text.
  const { kind, list, filter } = documents;
  return (
    <Page title={t(`stocktaking.${kind}.list.title`)}>
      <ListToolbar
        list={list}
        placeholder={t(`stocktaking.${kind}.list.searchPlaceholder`)}
        filter={filter}
      />
      <PagedListView
        list={list}
        renderItem={renderCard}
        emptyText={t(`stocktaking.${kind}.list.empty`)}
        endText={t('stocktaking.common.noMore')}
        bottomSpace={FLOATING_SPACE}
      />
      <FloatingButton label={addLabel} onPress={onAdd} />
    </Page>
  );
}

/** The plans, counts or processes, all in the same way. */
export const StocktakingListPage = observer(ObservedPage) as typeof ObservedPage;
