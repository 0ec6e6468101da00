import { observer } from 'mobx-react-lite';
import type { Style } from '@/api/Style';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { StatusListPage } from '@/components/statusList/StatusListPage';
import { StyleCard } from './StyleCard';
import { StyleListScreenStore } from './StyleListScreenStore';

const StyleList = observer(() => {
  const { styles, filter } = useLocalStore<StyleListScreenStore>();
  const { pickerMode, returnScreen } = useParams<'StyleList'>();
  const { navigate, returnTo } = useNavigation();
  const { t } = useI18n();

  const pick = ({ id, code, name }: Style) =>
    returnTo(returnScreen ?? 'ProductionOrderCreate', { pickedStyle: { id, code, name } });
  return (
    <StatusListPage
      title={t('styleList.title')}
      records={styles}
      placeholder={t('styleList.searchPlaceholder')}
      filter={filter}
      onAdd={() => navigate('StyleDetail', { mode: 'create' })}
      renderCard={(style, card) => (
        <StyleCard
          {...card}
          style={style}
          onPress={() => (pickerMode ? pick(style) : navigate('StyleDetail', { styleId: style.id }))}
          onSwitchOver={pickerMode ? undefined : card.onSwitchOver}
        />
      )}
    />
  );
});

/** The styles; the form of a new production order opens them to have one picked. */
export const StyleListScreen = withLocalStore(StyleList, StyleListScreenStore);
