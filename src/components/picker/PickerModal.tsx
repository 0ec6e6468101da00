import { observer } from 'mobx-react-lite';
import { type ReactElement, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { PagedList } from '@/components/list/PagedList';
import { PagedListView } from '@/components/list/PagedListView';
import type { PageAnswer } from '@/components/list/pages';
import { SearchBox } from '@/components/list/SearchBox';
import { ConfirmSheet } from '@/components/overlay/ConfirmSheet';
import { useLayer } from '@/components/overlay/Modal';
import { type Refresh, RefreshButton, RefreshPlace } from '@/components/page/RefreshButton';
import { PickerRow } from './PickerRow';
import type { Selection } from './Selection';

export type PickerQuery = {
  pageNo: number;
  pageSize: number;
  /** Without blanks around it; '' when nothing is searched for. */
  keyword: string;
};

export type PickerOptions<T> = {
  /** Gives a page as the API class hands it over, or as `{ rows, total }`. */
  fetchPage: (query: PickerQuery) => Promise<PageAnswer<T>>;
  renderItem: (row: { item: T; selected: boolean; index: number }) => ReactElement;
  /** Stands before the record and opens in full size. */
  renderPicture?: (item: T) => ReactElement;
  /** What tells records apart; their `id`, unless given. */
  keyExtractor?: (item: T) => string;
  /** Receives the record that was tapped. */
  onSelect?: (item: T) => void;
  /** Rows are ticked, and `onConfirm` receives them in the order of ticking. */
  multiple?: boolean;
  onConfirm?: (items: T[]) => void;
  initialSelected?: readonly T[];
  title?: string;
  /** Without it there is no search box. */
  searchPlaceholder?: string;
  emptyText?: string;
  /** Takes the place of the empty text. */
  renderEmpty?: (empty: { keyword: string; onClose: () => void }) => ReactNode;
  pageSize?: number;
  /** Share of the window's height. */
  heightRatio?: number;
};

type Props<T> = Omit<PickerOptions<T>, 'keyExtractor' | 'initialSelected'> & { selection: Selection<T> };

function ObservedPickerModal<T>({
  fetchPage,
  renderItem,
  renderPicture,
  onSelect,
  multiple = false,
  onConfirm,
  title,
  searchPlaceholder,
  emptyText,
  renderEmpty,
  pageSize,
  heightRatio = 0.6,
  selection,
}: Props<T>) {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const layer = useLayer();
  const [list] = useState(
    () =>
      new PagedList<T>(
        async ({ pageNo, pageSize, keyword = '' }) => {
          const page = await fetchPage({ pageNo, pageSize, keyword });
          return pageNo > 1 || keyword ? page : selection.onTopOf(page);
        },
        {
          pageSize,
          // Of rows without a key none counts as a repeated one.
          idOf: item => selection.keyOf(item) || undefined,
        },
      ),
  );
  const [refresh, setRefresh] = useState<Refresh>();
  const count = selection.chosen.length;

  // Closes first, since closing takes along whatever the choice may open.
  const closeWith = (tell: () => void) => {
    if (layer.isLeaving) return;
    layer.hide();
    tell();
  };
  const press = (item: T) => {
    if (multiple) selection.toggle(item);
    else closeWith(() => onSelect?.(item));
  };

  return (
    <ConfirmSheet
      title={title || t('common.pleaseSelect')}
      heightRatio={heightRatio}
      confirmLabel={count > 0 ? `${t('common.confirm')}(${count})` : undefined}
      onConfirm={multiple ? () => closeWith(() => onConfirm?.(selection.chosen)) : undefined}
    >
      {!!searchPlaceholder && (
        <View style={styles.search}>
          <SearchBox list={list} placeholder={searchPlaceholder} style={styles.searchBox} />
          {refresh && <RefreshButton {...refresh} />}
        </View>
      )}
      <RefreshPlace value={setRefresh}>
        <PagedListView
          list={list}
          renderItem={(item, index) => {
            const selected = multiple && selection.has(item);
            return (
              <PickerRow
                isTicked={multiple ? selected : undefined}
                picture={renderPicture?.(item)}
                onPress={() => press(item)}
              >
                {renderItem({ item, selected, index })}
              </PickerRow>
            );
          }}
          emptyText={emptyText || undefined}
          renderEmpty={
            renderEmpty && (() => renderEmpty({ keyword: list.keyword.trim(), onClose: layer.hide }))
          }
          moreText={t('common.loading')}
        />
      </RefreshPlace>
    </ConfirmSheet>
  );
}

/** The content of the picker sheet: a list to search and choose from. */
export const PickerModal = observer(ObservedPickerModal) as typeof ObservedPickerModal;

const createStyles = ({ colors, spacing }: AppTheme) =>
  StyleSheet.create({
    search: { flexDirection: 'row', marginHorizontal: spacing.base, marginBottom: spacing.sm },
    searchBox: { flex: 1, backgroundColor: colors.bgPage },
  });
