import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import type { WorkOrder } from '@/api/WorkOrderApi';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Button } from '@/components/basic/Button';
import { TextField } from '@/components/form/TextField';
import { GroupHead, GroupRow } from '@/components/list/GroupRow';
import { PagedListView } from '@/components/list/PagedListView';
import { Page } from '@/components/page/Page';
import { sumQty } from '@/components/values/quantity';
import { InHandRow } from './InHandRow';
import { WorkerInHandScreenStore } from './WorkerInHandScreenStore';

const HINT = '输入菲票码（留空看所有在制）';

const WorkerInHand = observer(() => {
  const store = useLocalStore<WorkerInHandScreenStore>();
  const { navigate } = useNavigation();
  const styles = useStyles(createStyles);
  const { text, ticketCode } = store;
  const open = ({ id, ticketId }: WorkOrder) =>
    ticketId
      ? navigate('FeiTicketDetail', { id: ticketId, initialTab: 'workorder' })
      : navigate('WorkOrderDetail', { id });
  return (
    <Page title="在制查询">
      <View style={styles.search}>
        <TextField
          aria-label={HINT}
          placeholder={HINT}
          value={text}
          onChangeText={typed => store.setText(typed)}
          onSubmitEditing={() => store.search()}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="search"
          style={styles.field}
        />
        {!!(text || ticketCode) && (
          <Button kind="text" label="清除" onPress={() => store.clear()} style={styles.clear} />
        )}
        <Button label="查询" onPress={() => store.search()} style={styles.button} />
      </View>
      <View style={styles.summary}>
        <Text style={styles.small}>{store.summary}</Text>
        {!!ticketCode && <Text style={styles.small}>{`菲票 ${ticketCode}`}</Text>}
      </View>
      <PagedListView
        list={store.list}
        items={store.rows}
        keyOf={({ key }) => key}
        emptyText={ticketCode ? `未找到菲票码 "${ticketCode}" 的在制工单` : '当前无在制工单'}
        renderItem={({ group: { assigneeName, items }, work, isLast }) =>
          work ? (
            <GroupRow isLast={isLast}>
              <InHandRow work={work} onPress={() => open(work)} />
            </GroupRow>
          ) : (
            <GroupHead
              name={assigneeName}
              detail={` · ${items.length} 包 / ${sumQty(items, ({ planQty }) => planQty)} 件`}
            />
          )
        }
      />
    </Page>
  );
});

/** Who has how much work in hand. */
export const WorkerInHandScreen = withLocalStore(WorkerInHand, WorkerInHandScreenStore);

const createStyles = ({ colors, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    search: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.base,
      paddingTop: spacing.sm,
    },
    field: {
      paddingHorizontal: spacing.md,
      borderRadius: radius.full,
      backgroundColor: colors.bgInput,
    },
    clear: { paddingHorizontal: spacing.xs },
    button: { minWidth: 60, borderRadius: radius.full },
    summary: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      columnGap: spacing.sm,
      paddingHorizontal: spacing.base,
      paddingVertical: spacing.sm,
    },
    small: { ...text.sm, color: colors.textSecondary, fontVariant: ['tabular-nums'] },
  });
