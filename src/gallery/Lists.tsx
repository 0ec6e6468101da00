import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Page } from '@/api/readPage';
import { Card } from '@/components/basic/Card';
import { EmptyView } from '@/components/basic/EmptyView';
import { LabelValue } from '@/components/basic/LabelValue';
import { MenuRow } from '@/components/basic/MenuRow';
import { SegmentedTabs } from '@/components/basic/SegmentedTabs';
import { ListToolbar } from '@/components/list/ListToolbar';
import { PagedList } from '@/components/list/PagedList';
import { PagedListView } from '@/components/list/PagedListView';
import { PagedRows } from '@/components/list/PagedRows';
import type { PageQuery } from '@/components/list/pages';
import { useShown } from '@/components/load/useShown';
import { RefreshScrollView } from '@/components/page/RefreshScrollView';
import { groupBy } from '@/components/values/groupBy';

type Fabric = { id: number; name: string };
type Stock = 'full' | 'grouped' | 'onPage' | 'empty' | 'closed';

const names = ['纯棉府绸', '涤纶雪纺 Chiffon', '弹力牛仔布 Stretch denim'];
const fabrics = Array.from({ length: 5000 }, (_, at): Fabric => ({ id: at + 1, name: names[at % 3] }));

const fetchFrom: Record<Stock, (query: PageQuery) => Promise<Page<Fabric>>> = {
  full: async ({ pageNo, pageSize, keyword = '' }) => {
    const found = fabrics.filter(({ id, name }) => `${id} ${name}`.includes(keyword));
    return { rows: found.slice((pageNo - 1) * pageSize, pageNo * pageSize), total: found.length };
  },
  grouped: query => fetchFrom.full(query),
  onPage: query => fetchFrom.full(query),
  empty: async () => ({ rows: [], total: 0 }),
  closed: async () => {
    throw new Error('网络连接失败 No connection');
  },
};

const listOf = (stock: Stock) => new PagedList<Fabric>(fetchFrom[stock]);

export function ListPieces() {
  const [lists] = useState({
    full: listOf('full'),
    grouped: listOf('grouped'),
    onPage: listOf('onPage'),
    empty: listOf('empty'),
    closed: listOf('closed'),
  });
  const [stock, setStock] = useState<Stock>('full');
  const { navigate } = useNavigation<{ navigate: (name: string) => void }>();
  return (
    <View style={styles.fill}>
      <SegmentedTabs
        tabs={[
          { key: 'full', label: '5000' },
          { key: 'grouped', label: 'In threes' },
          { key: 'onPage', label: 'On a page' },
          { key: 'empty', label: 'Empty' },
          { key: 'closed', label: 'Failed' },
        ]}
        selected={stock}
        onSelect={setStock}
      />
      <ListToolbar
        list={lists[stock]}
        placeholder="搜索面料 Search fabrics"
        filter={{ isChanged: stock !== 'full', show: () => setStock('empty') }}
      />
      {stock === 'grouped' ? (
        <InThrees list={lists.grouped} />
      ) : stock === 'onPage' ? (
        <OnPage list={lists.onPage} />
      ) : (
        <PagedListView
          list={lists[stock]}
          renderItem={({ id, name }) => (
            <MenuRow label={`${id} ${name}`} onPress={() => navigate('Button')} />
          )}
        />
      )}
    </View>
  );
}

const InThrees = observer(({ list }: { list: PagedList<Fabric> }) => (
  <PagedListView
    list={list}
    items={groupBy(list.rows, ({ id }) => Math.ceil(id / 3))}
    keyOf={([row]) => `${row}`}
    renderItem={([, three]) => (
      <View style={styles.row}>
        {three.map(({ id, name }) => (
          <Text key={id} style={styles.cell}>{`${id} ${name}`}</Text>
        ))}
      </View>
    )}
  />
));

const OnPage = observer(({ list }: { list: PagedList<Fabric> }) => {
  useShown(list);
  return (
    <RefreshScrollView isRefreshing={list.loading.kind === 'refresh'} onRefresh={() => list.refresh()}>
      <Card title="仓库 Warehouse">
        <LabelValue label="编号 Code" value="CK01" />
      </Card>
      <PagedRows
        list={list}
        renderItem={({ id, name }) => <MenuRow key={id} label={`${id} ${name}`} />}
        empty={<EmptyView title="暂无面料 No fabrics" />}
      />
    </RefreshScrollView>
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: 'row', gap: 12, padding: 12 },
  cell: { flex: 1 },
});
