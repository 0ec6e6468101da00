import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StatisticsApi } from '@/api/StatisticsApi';
import type { OutsourceStatisticsDetailRow } from '@/api/StatisticsReport';
import { useParams } from '@/app/navigation/useNavigation';
import { useGlobalData } from '@/app/storeContainer';
import { PagedList } from '@/components/list/PagedList';
import { PagedListView } from '@/components/list/PagedListView';
import { Page } from '@/components/page/Page';
import { OutsourceOrderRow } from './OutsourceOrderRow';
import { rangeText } from './report/dateRange';
import { SummaryLine } from './report/SummaryLine';

/** What one factory has returned, order by order. */
export const OutsourceStatisticsDetailScreen = observer(() => {
  const { factoryName, ...filter } = useParams<'OutsourceStatisticsDetail'>();
  const api = useGlobalData(StatisticsApi);
  const [list] = useState(
    () =>
      new PagedList<OutsourceStatisticsDetailRow>(
        async ({ pageNo, pageSize }) => {
          if (!filter.factoryId) throw new Error('缺少加工厂 ID');
          return api.queryOutsourceStatisticsDetail(
            { ...filter, orderBy: 'orderDate', orderDir: 'desc' },
            { pageNo, pageSize },
          );
        },
        { idOf: ({ outsourceOrderId }) => outsourceOrderId },
      ),
  );
  return (
    <Page title={factoryName || '加工厂明细'}>
      <SummaryLine text={`日期 ${rangeText(filter)} · 共 ${list.firstPage ? list.total : '—'} 单`} />
      <PagedListView
        list={list}
        header={<View style={styles.gap} />}
        renderItem={order => <OutsourceOrderRow order={order} />}
        emptyText="暂无数据"
        endText="— 已加载全部 —"
      />
    </Page>
  );
});

const styles = StyleSheet.create({ gap: { height: 12 } });
