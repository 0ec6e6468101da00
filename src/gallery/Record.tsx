/*
 * Shows the components that present a record: tabs, label rows, record cards, status tags,
 * progress bars, work steps, tiles and menu rows. The data is fixed and picked for edge cases such
 * as long names, empty values, an unbroken long address and a ratio above 1. Theme colours come
 * from `useTheme`, and pressable parts share one handler that shows a toast. The selected tab is
 * the one piece of state, and it changes nothing but the tab bar.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WorkOrder } from '@/api/WorkOrderApi';
import { useTheme } from '@/app/theme/useTheme';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { EmptyView } from '@/components/basic/EmptyView';
import { LabelValue } from '@/components/basic/LabelValue';
import { MenuRow } from '@/components/basic/MenuRow';
import { ProgressBar } from '@/components/basic/ProgressBar';
import { RoundMark } from '@/components/basic/RoundMark';
import { Section } from '@/components/basic/Section';
import { SegmentedTabs } from '@/components/basic/SegmentedTabs';
import { StatusTag } from '@/components/basic/StatusTag';
import { Tile } from '@/components/basic/Tile';
import { Thumbnail } from '@/components/image/Thumbnail';
import { GroupHead, GroupRow } from '@/components/list/GroupRow';
import { Toast } from '@/components/message/Toast';
import { RecordCard } from '@/components/record/RecordCard';
import { PieceworkCard } from '@/components/work/PieceworkCard';
import { StepRow } from '@/components/work/StepRow';
import { Shelf } from './Shelf';

/**
 * `as const` keeps the literal types, so each entry can be passed as a `tone`; a plain array would
 * widen them to string. The names also serve as React keys and must stay distinct.
 */
const tones = ['primary', 'success', 'warning', 'danger', 'purple', 'neutral'] as const;
/**
 * The long first label beside two short ones shows how the bar shares out its width. `work` has to
 * match the starting value of `tab`, or no tab would be selected at first.
 */
const tabs = [
  { key: 'work', label: '生产工单 Work orders' },
  { key: 'stock', label: '入库 Inbound' },
  { key: 'bom', label: '物料 BOM' },
];

/**
 * Typed as a real `WorkOrder`, so a change to that type shows up here when compiling. 3 of 10
 * pieces are done, which puts the card between not started and finished.
 */
const work: WorkOrder = {
  id: 1,
  ver: 1,
  workOrderCode: 'GD0641',
  status: 'IN_PROGRESS',
  processId: 1,
  unitPrice: 3.83,
  planQty: 10,
  completedQty: 3,
};

/**
 * The record cards go from full to bare: the first has picture, action, tag and press handler, the
 * second just a title and a tag, the third a tick. The empty remark and the empty picture list
 * show what stands in for a missing value. In the group, `isLast` is set by hand on the final row,
 * so it must move along when a row is added after it.
 */
export function RecordPieces() {
  const { colors } = useTheme();
  // Holds a tab key, not an index, since `onSelect` is wired straight to the setter.
  const [tab, setTab] = useState('work');
  // One handler for each pressable part: the toast proves that the press arrived, with no
  // navigation needed.
  const tell = () => Toast.show('Pressed');
  // The progress ratios are 0, 0.4 and 1.2, the last beyond full to show how the bar treats an
  // overrun; only that one gets a check mark, as the test is `ratio > 1`. The steps test `ratio
  // === 1` instead: ratio 1 gives a check mark and 10/10, while 0.4 at index 1 gives mark 2 and
  // 4/10. In both lists the ratio is the React key, so a ratio may not occur twice in one list.
  return (
    <Shelf>
      <SegmentedTabs tabs={tabs} selected={tab} onSelect={setTab} />
      <Card title="SC20270305001" titleExtra={<StatusTag tone="primary" label="生产中" dot />}>
        <LabelValue label="工厂 Factory" value="东莞市长安镇锦绣前程服装加工有限公司第二分厂" />
        <LabelValue label="数量 Quantity" value={1200} />
        <LabelValue label="差异 Difference" value="-12.5" color={colors.textDanger} />
        <LabelValue label="计划 Plan" value="PJ0062" onPress={tell} />
        <LabelValue label="备注 Remark" value="" />
        <LabelValue label="图纸 Drawing" value={`https://files.example.com/${'0123456789'.repeat(6)}.pdf`} />
      </Card>
      <View style={styles.list}>
        <RecordCard
          title="PC0042"
          name="K105 · 撞色连帽短裤（加长款） Long trousers"
          tag={<StatusTag tone="primary" label="待生产" />}
          picture={<Thumbnail size={64} pictures={[]} />}
          action={<Button label="转生产" onPress={tell} />}
          onPress={tell}
        />
        <RecordCard title="CK0007" tag={<StatusTag tone="neutral" label="已作废" />} />
        <RecordCard title="SC0161" name="翻领简约童上装" isTicked onPress={tell} />
        <GroupHead name="林丽华" detail=" · 2 包 / 17 件" />
        <GroupRow>
          <MenuRow label="FP0392" onPress={tell} />
        </GroupRow>
        <GroupRow isLast>
          <MenuRow label="FP0393" onPress={tell} />
        </GroupRow>
      </View>
      <Card title="状态 Status">
        <View style={styles.tags}>
          {tones.map(tone => (
            <StatusTag key={tone} tone={tone} label={tone} />
          ))}
        </View>
      </Card>
      <Card title="进度 Progress">
        {[0, 0.4, 1.2].map(ratio => (
          <View key={ratio} style={styles.progress}>
            <RoundMark label={ratio > 1 ? '✓' : 1} color="white" backgroundColor={colors.primary} />
            <ProgressBar ratio={ratio} style={styles.bar} />
          </View>
        ))}
        <View style={styles.progress}>
          <ProgressBar ratio={0.4} isSquare style={styles.bar} />
        </View>
      </Card>
      <Card title="工序 Steps">
        {[1, 0.4].map((ratio, at) => (
          <StepRow
            key={ratio}
            mark={ratio === 1 ? '✓' : at + 1}
            name="缝制 Sewing"
            status={ratio === 1 ? '已完成' : '进行中'}
            tone={ratio === 1 ? 'success' : 'primary'}
            color={ratio === 1 ? colors.success : colors.primary}
            ratio={ratio}
            progress={`${ratio * 10}/10 件`}
            foot="工人 李涛 · 2027-03-05"
            isFirst={at === 0}
          />
        ))}
      </Card>
      <PieceworkCard
        workOrder={work}
        worker="工人 Nguyễn Thị Phương Thảo"
        process="缝制（含返工及后道整理包装） Sewing with rework and finishing"
        unplanned="—"
      />
      <Card>
        <View style={styles.tiles}>
          <Tile icon="clipboard" tint="primary" label="生产单" onPress={tell} />
          <Tile icon="shirt" tint="success" label="款号资料" onPress={tell} />
          <Tile icon="factory" tint="warning" label="Material Requisition" onPress={tell} />
          <Tile icon="package" tint="danger" label="库存查询" onPress={tell} />
        </View>
      </Card>
      <Section title="菜单 Menu">
        <MenuRow icon="shirt" label="款号资料 Styles" value={128} onPress={tell} />
        <MenuRow
          icon="settings"
          label="主题 Theme"
          description="随系统外观自动切换"
          value="跟随系统"
          onPress={tell}
        />
        <MenuRow label="版本 Version" value="1.0.0(v12)" isLast />
      </Section>
      <Card>
        <EmptyView
          title="加载失败"
          description="网络连接失败，请检查网络后重试"
          actionText="重试"
          onAction={tell}
        />
      </Card>
    </Shelf>
  );
}

/**
 * `bar` takes the width left in its row, next to the round mark or alone. `tags` and `tiles` wrap,
 * so a narrow screen adds lines rather than cutting items off.
 */
const styles = StyleSheet.create({
  list: { marginTop: 12 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 16 },
  progress: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 4 },
  bar: { flex: 1 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
});
