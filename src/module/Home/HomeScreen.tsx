import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { Icon } from '@/components/basic/Icon';
import { Tiles } from '@/components/basic/Tiles';
import { Touch } from '@/components/basic/Touch';
import { NotUpdated } from '@/components/load/NotUpdated';
import { useShown } from '@/components/load/useShown';
import { type Refresh, RefreshPlace } from '@/components/page/RefreshButton';
import { RefreshScrollView } from '@/components/page/RefreshScrollView';
import { useScreenSafeEdges } from '@/components/page/useScreenSafeEdges';
import { Counters } from './Counters';
import { HomeHeader } from './HomeHeader';
import { HomeScreenStore } from './HomeScreenStore';
import { TodoCard } from './TodoCard';
import { useReturn } from './useReturn';

const Home = observer(() => {
  const store = useLocalStore<HomeScreenStore>();
  const styles = useStyles(createStyles);
  const [refresh, setRefresh] = useState<Refresh>();
  useShown(store.counts);
  useShown(store.todos);
  useReturn(() => store.arrive());
  return (
    <View style={styles.page}>
      <HomeHeader now={store.now} refresh={refresh} />
      <RefreshPlace value={setRefresh}>
        <RefreshScrollView isRefreshing={store.isRefreshing} onRefresh={() => store.refresh()}>
          <View style={styles.bandEnd} />
          <SafeAreaView edges={useScreenSafeEdges()}>
            <Counters />
            <NotUpdated shown={store} />
            {/* How many rows the actions need is known in a moment; nothing is drawn below before. */}
            {store.quickActions && (
              <>
                <Card title="快捷操作" titleExtra={<Customise />}>
                  <Tiles entries={store.quickActions} />
                </Card>
                <TodoCard />
              </>
            )}
          </SafeAreaView>
        </RefreshScrollView>
      </RefreshPlace>
    </View>
  );
});

/** What a user sees first, and comes back to all day. */
export const HomeScreen = withLocalStore(Home, HomeScreenStore);

function Customise() {
  const styles = useStyles(createStyles);
  const { navigate } = useNavigation();
  const { colors } = useTheme();
  return (
    <Touch
      aria-label="自定义快捷操作"
      onPress={() => navigate('QuickActionsCustomize')}
      style={styles.customise}
    >
      <Icon name="settings" size={18} color={colors.textSecondary} />
    </Touch>
  );
}

const createStyles = ({ colors }: AppTheme) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.bgPage },
    // Scrolls away with the card that lies on it; what is pulled down shows more of it.
    bandEnd: { height: 536, marginTop: -500, marginBottom: -36, backgroundColor: colors.primary },
    // The card's title row grows by nothing for it.
    customise: {
      width: 44,
      height: 44,
      marginVertical: -12,
      alignItems: 'flex-end',
      justifyContent: 'center',
    },
  });
