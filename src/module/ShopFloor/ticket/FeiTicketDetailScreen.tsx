import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { FeiTicketApi, type FeiTicketDetail as Ticket } from '@/api/FeiTicketApi';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { injectable, useLocalStore, withLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { SegmentedTabs } from '@/components/basic/SegmentedTabs';
import { fromZvDocCaptions } from '@/components/image/captions';
import { Thumbnail } from '@/components/image/Thumbnail';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { RecordPage } from '@/components/record/RecordPage';
import { qtyOf } from '@/components/values/quantity';
import { formatDateTime } from '../formatDateTime';
import { TicketFacts } from './TicketFacts';
import { TicketStatusTag } from './TicketStatusTag';
import { OutsourceTab, PiecesTab, ProcessTab, SplitTab, WorkOrderTab } from './TicketTabs';

@injectable()
class FeiTicketDetailScreenStore {
  readonly ticket = new LoadedRecord<Ticket>(id => this.api.getById(id), {
    missingId: '暂无菲票详情',
  });

  constructor(private readonly api: FeiTicketApi) {}
}

const TABS = [
  { key: 'process', label: '工序进度', Content: ProcessTab },
  { key: 'items', label: '件码明细', Content: PiecesTab },
  { key: 'workorder', label: '关联工单', Content: WorkOrderTab },
  { key: 'outsource', label: '外协关联', Content: OutsourceTab },
  { key: 'split', label: '拆包关系', Content: SplitTab },
] as const;

const mayBeSplit = ({ isDissolved, quantity, status }: Ticket) =>
  Number(isDissolved) !== 1 && qtyOf(quantity) > 1 && status !== 'COMPLETED' && status !== 'SCRAPPED';

const FeiTicketDetail = observer(() => {
  const { ticket } = useLocalStore<FeiTicketDetailScreenStore>();
  const { id, initialTab = 'process' } = useParams<'FeiTicketDetail'>();
  const { navigate } = useNavigation();
  const [tab, setTab] = useState(initialTab);
  const Content = TABS.find(({ key }) => key === tab)?.Content;
  return (
    <RecordPage
      title="菲票详情"
      record={ticket}
      id={id}
      footer={bundle =>
        mayBeSplit(bundle) && (
          <ActionBar>
            <Button label="拆包" onPress={() => navigate('FeiTicketSplit', { id: bundle.id })} />
          </ActionBar>
        )
      }
    >
      {bundle => (
        <>
          <Summary ticket={bundle} />
          <Card>
            <SegmentedTabs tabs={TABS} selected={tab} onSelect={setTab} />
          </Card>
          {Content && <Content ticket={bundle} />}
        </>
      )}
    </RecordPage>
  );
});

export const FeiTicketDetailScreen = withLocalStore(FeiTicketDetail, FeiTicketDetailScreenStore);

function Summary({ ticket }: { ticket: Ticket }) {
  const styles = useStyles(createStyles);
  return (
    <Card style={styles.summary}>
      <View style={styles.line}>
        <View style={styles.names}>
          <Text role="heading" numberOfLines={1} style={styles.code}>
            {ticket.ticketCode}
          </Text>
          <Text numberOfLines={1} style={styles.fact}>
            {`${ticket.styleCode || '-'} · ${ticket.styleName || '-'}`}
          </Text>
        </View>
        <TicketStatusTag status={ticket.status} />
      </View>
      <View style={styles.line}>
        <Thumbnail
          size={72}
          pictures={fromZvDocCaptions(ticket.zvDocCaptions, 'styleCenterDocIds')}
          disableBrowser
        />
        <TicketFacts ticket={ticket} orderFirst />
      </View>
      <View style={[styles.line, styles.foot]}>
        <Text style={styles.fact}>{`创建：${ticket.createdByName || '-'}`}</Text>
        <Text style={styles.fact}>{formatDateTime(ticket.createdDate)}</Text>
      </View>
    </Card>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    summary: { gap: spacing.md, padding: spacing.md },
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    names: { flex: 1, gap: spacing.xxs },
    code: { ...text.lg, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    fact: { ...text.sm, color: colors.textSecondary },
    foot: { justifyContent: 'space-between' },
  });
