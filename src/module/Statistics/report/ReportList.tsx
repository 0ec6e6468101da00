import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Touch } from '@/components/basic/Touch';
import { Outdated } from '@/components/list/Outdated';
import { PagedListView } from '@/components/list/PagedListView';
import { KeyFigures, RateCard } from './KeyFigures';
import type { ReportContent } from './ReportDescription';
import type { ReportStore } from './ReportStore';
import { showSortSheet } from './showSortSheet';

type Props<Kpi, Row> = {
  store: ReportStore<Kpi, Row>;
  report: ReportContent<Kpi, Row>;
  /** Opens a row, where rows can be opened. */
  onPress?: (row: Row) => void;
  /** What the report is narrowed by. */
  children?: ReactNode;
};

function ObservedReportList<Kpi, Row>({ store, report, onPress, children }: Props<Kpi, Row>) {
  const styles = useStyles(createStyles);
  const { list, kpi } = store;
  const { rate } = report;
  const sort = () =>
    showSortSheet({
      title: report.sortTitle,
      current: store.order,
      options: report.orders,
      onPick: order => store.setOrder(order),
    });
  return (
    <PagedListView
      list={list}
      header={
        <View style={[styles.head, !children && styles.first]}>
          {children}
          <Outdated list={list} style={styles.figures}>
            <KeyFigures figures={report.keyFigures(kpi)} />
            {rate && <RateCard {...rate} rate={rate.of(kpi)} color="accentPurple" />}
          </Outdated>
          <View style={styles.caption}>
            <Text role="heading" style={styles.title}>
              {report.rowsTitle}
            </Text>
            <Text style={styles.count}>{`共 ${kpi ? list.total : '—'} ${report.unit}`}</Text>
            <Touch onPress={sort} style={styles.sort}>
              <Text style={styles.sortText}>排序 ⇅</Text>
            </Touch>
          </View>
        </View>
      }
      keepsHeader
      renderItem={row => report.renderRow(row, onPress && (() => onPress(row)))}
      emptyText="暂无数据"
      endText="— 已加载全部 —"
    />
  );
}

/** The figures of a report and, below them, its rows. */
export const ReportList = observer(ObservedReportList) as typeof ObservedReportList;

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    head: { gap: spacing.sm, paddingHorizontal: spacing.base },
    figures: { gap: spacing.sm },
    first: { paddingTop: spacing.md },
    caption: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    title: { ...text.base, flex: 1, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    count: { ...text.sm, color: colors.textSecondary },
    sort: { minWidth: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
    sortText: { ...text.md, color: colors.textLink },
  });
