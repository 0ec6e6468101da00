/*
 * Opens a searchable picker and hands the chosen style on as the id and name of a report's
 * `Choice`.
 */
import { ProductCenterApi } from '@/api/ProductCenterApi';
import { container } from '@/app/storeContainer';
import { PickedName } from '@/components/picker/PickedName';
import { showPickerModal } from '@/components/picker/showPickerModal';
import type { Choice } from './report/ReportStore';

/**
 * Code "A1" and name "Coat" give "A1 · Coat"; without a name only "A1" is left.
 */
const styleText = ({ code, name }: { code?: string; name?: string }) =>
  [code || '—', name].filter(Boolean).join(' · ');

/** Lets the user choose a style that is in use. */
export const showStylePicker = (choose: (style: Choice) => void) =>
  showPickerModal({
    title: '选择款号',
    searchPlaceholder: '搜索款号编码',
    emptyText: '暂无匹配款号',
    // What the user types is sent as `codeLike`; the paging values go along unchanged.
    fetchPage: ({ keyword, ...page }) =>
      container.resolve(ProductCenterApi).queryDresStylePage({ ...page, codeLike: keyword, flag: 0 }),
    renderItem: ({ item }) => <PickedName name={styleText(item)} />,
    onSelect: style => choose({ id: style.id, name: styleText(style) }),
  });
