import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Chips } from '@/components/basic/Chips';
import { PagedListView } from '@/components/list/PagedListView';
import { SearchBox } from '@/components/list/SearchBox';
import { Page } from '@/components/page/Page';
import { askForDays } from './askForDays';
import { ClaimRecordScreenStore, DATE_TABS } from './ClaimRecordScreenStore';
import { CuttingOrderCard } from './CuttingOrderCard';
import { DateTabs } from './DateTabs';

const ClaimRecord = observer(() => {
  const store = useLocalStore<ClaimRecordScreenStore>();
  const { navigate } = useNavigation();
  const styles = useStyles(createStyles);
  const { days, excludeCancelled, onlyUnreceived } = store;
  const dateTabs = (Object.keys(DATE_TABS) as (keyof typeof DATE_TABS)[]).map(tab => ({
    label: tab,
    isActive: tab === days,
    onPress: () => store.show({ days: tab }),
  }));
  const pickDays = () => askForDays(store.readRange(), range => store.show({ days: range }));
  return (
    <Page title="裁床单">
      <DateTabs tabs={[...dateTabs, { label: '自定义', onPress: pickDays }]} />
      <View style={styles.bar}>
        <SearchBox list={store.list} placeholder="款号 / 床次关键字" style={styles.search} />
        <Chips
          isOnPage
          chips={[
            {
              key: 'valid',
              label: '未作废',
              isActive: excludeCancelled,
              onPress: () => store.show({ excludeCancelled: !excludeCancelled }),
            },
          ]}
        />
      </View>
      <View style={styles.claims}>
        <Chips
          isOnPage
          chips={[
            { label: '全部', isOpen: false },
            { label: '未领', isOpen: true },
          ].map(({ label, isOpen }) => ({
            key: label,
            label,
            isActive: isOpen === onlyUnreceived,
            onPress: () => store.show({ onlyUnreceived: isOpen }),
          }))}
        />
      </View>
      <PagedListView
        list={store.list}
        emptyText="暂无裁床单"
        renderItem={cutting => (
          <CuttingOrderCard
            cutting={cutting}
            onPress={() =>
              navigate('FeiTicketList', { cuttingOrderId: cutting.id, orderCode: cutting.cuttingCode })
            }
          />
        )}
      />
    </Page>
  );
});

export const ClaimRecordScreen = withLocalStore(ClaimRecord, ClaimRecordScreenStore);

const createStyles = ({ spacing }: AppTheme) =>
  StyleSheet.create({
    bar: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingHorizontal: spacing.base },
    search: { flex: 1 },
    claims: { paddingHorizontal: spacing.base },
  });
