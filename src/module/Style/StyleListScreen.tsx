import { observer } from 'mobx-react-lite';
import type { Style } from '@/api/Style';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation, useParams, useResult } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { AddButton } from '@/components/AddButton';
import { ListToolbar } from '@/components/list/ListToolbar';
import { PagedListView } from '@/components/list/PagedListView';
import { Page } from '@/components/Page';
import { StatusPills } from '@/components/statusList/StatusPills';
import { StyleCard } from './StyleCard';
import { StyleListScreenStore } from './StyleListScreenStore';
import { hasAnyFilter, showStyleListFilter } from './styleListFilter';

const StyleList = observer(() => {
  const store = useLocalStore<StyleListScreenStore>();
  const { pickerMode, returnScreen } = useParams<'StyleList'>();
  const { navigate, returnTo } = useNavigation();
  const { t } = useI18n();
  const { styles, filter } = store;

  useResult('StyleList', ['createdId', 'refreshId'], ({ createdId, refreshId }) => {
    if (createdId) styles.list.reload();
    else if (refreshId) styles.list.refreshOne(refreshId, { addsNew: true });
  });
  const pick = ({ id, code, name }: Style) =>
    returnTo(returnScreen ?? 'ProductionOrderCreate', { pickedStyle: { id, code, name } });

  return (
    <Page
      title={t('styleList.title')}
      rightItem={
        <AddButton label={t('common.add')} onPress={() => navigate('StyleDetail', { mode: 'create' })} />
      }
    >
      <ListToolbar
        list={styles.list}
        placeholder={t('styleList.searchPlaceholder')}
        isFiltered={hasAnyFilter(filter)}
        onFilter={() =>
          showStyleListFilter({ initialValue: filter, onConfirm: value => store.applyFilter(value) })
        }
      />
      <StatusPills list={styles} />
      <PagedListView
        list={styles.list}
        renderItem={style => (
          <StyleCard
            style={style}
            isEnabled={styles.isEnabled(style)}
            onPress={() => (pickerMode ? pick(style) : navigate('StyleDetail', { styleId: style.id }))}
            onSwitchOver={pickerMode ? undefined : () => styles.switchOver(style)}
          />
        )}
      />
    </Page>
  );
});

/** The styles; the form of a new production order opens them to have one picked. */
export const StyleListScreen = withLocalStore(StyleList, StyleListScreenStore);
