import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { ListToolbar } from '@/components/list/ListToolbar';
import { PagedListView } from '@/components/list/PagedListView';
import { Page } from '@/components/Page';
import { SegmentedTabs } from '@/components/SegmentedTabs';
import { WorkOrderCard } from './WorkOrderCard';
import { WorkOrderListScreenStore } from './WorkOrderListScreenStore';

const WorkOrderList = observer(() => {
  const store = useLocalStore<WorkOrderListScreenStore>();
  const { navigate } = useNavigation();
  const styles = useStyles(createStyles);
  return (
    <Page title="工单管理">
      <SegmentedTabs tabs={store.tabs} selected={store.tab} onSelect={tab => store.setTab(tab)} />
      <ListToolbar list={store.list} placeholder="搜索款号" filter={store.filter} />
      <PagedListView
        list={store.list}
        items={store.rows}
        keyOf={({ key }) => key}
        emptyText="暂无工单"
        renderItem={({ group, card, isLast }) =>
          card ? (
            <View style={[styles.card, isLast && styles.last]}>
              <WorkOrderCard
                card={card}
                actions={store.actions}
                onPress={() => navigate('WorkOrderDetail', { id: card.primary.id })}
              />
            </View>
          ) : (
            <View style={styles.head}>
              <Text numberOfLines={1} style={styles.worker}>
                {group.assigneeName}
              </Text>
              <Text style={styles.count}>{` (${group.rawCount})`}</Text>
            </View>
          )
        }
      />
    </Page>
  );
});

export const WorkOrderListScreen = withLocalStore(WorkOrderList, WorkOrderListScreenStore);

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      marginHorizontal: spacing.base,
      padding: spacing.md,
      borderTopLeftRadius: radius.lg,
      borderTopRightRadius: radius.lg,
      backgroundColor: colors.bgCard,
    },
    worker: { ...text.base, flexShrink: 1, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    count: { ...text.sm, color: colors.textSecondary },
    card: {
      marginHorizontal: spacing.base,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.divider,
      backgroundColor: colors.bgCard,
    },
    last: {
      marginBottom: spacing.md,
      borderBottomLeftRadius: radius.lg,
      borderBottomRightRadius: radius.lg,
    },
  });
