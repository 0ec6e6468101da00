/*
 * Draws the profile band and the menu inside a scroll view that can be pulled to refresh. The
 * counts come from a `MineScreenStore` that `withLocalStore` supplies, so the inner component has
 * to be used through that wrapper.
 */
import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { useTheme } from '@/app/theme/useTheme';
import { useShown } from '@/components/load/useShown';
import { Page } from '@/components/page/Page';
import { RefreshScrollView } from '@/components/page/RefreshScrollView';
import { MineMenu } from './MineMenu';
import { MineScreenStore } from './MineScreenStore';
import { ProfileBand } from './ProfileBand';

/**
 * Being an observer, it follows `counts` as that loads. The refresh spinner is bound to the kind
 * 'refresh' alone; a load of another kind does not turn it.
 */
const Mine = observer(() => {
  const { counts } = useLocalStore<MineScreenStore>();
  const { colors } = useTheme();
  const { t } = useI18n();
  useShown(counts);
  return (
    <Page
      title={t('mine.title')}
      leftItemHidden
      backgroundColor={colors.primary}
      statusBarStyle="light-content"
      titleTextStyle={{ color: 'white' }}
    >
      <RefreshScrollView isRefreshing={counts.loading.kind === 'refresh'} onRefresh={() => counts.refresh()}>
        <ProfileBand />
        <MineMenu counts={counts.value} />
      </RefreshScrollView>
    </Page>
  );
});

/** The user's own tab: who is signed in, the master data and the settings. */
export const MineScreen = withLocalStore(Mine, MineScreenStore);
