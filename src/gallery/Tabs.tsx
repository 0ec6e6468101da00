/*
 * Shows tabs whose content is loaded on demand. The selected key goes to both the tab bar and the
 * panes, and the stock pane renders a `LoadedRecord` that fails once and then succeeds.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/basic/Card';
import { LabelValue } from '@/components/basic/LabelValue';
import { SegmentedTabs } from '@/components/basic/SegmentedTabs';
import { Loaded } from '@/components/load/Loaded';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { TabPanes } from '@/components/page/TabPanes';

const tabs = [
  { key: 'order', label: '订单 Order' },
  { key: 'stock', label: '库存 Stock' },
] as const;

/**
 * Derived from `tabs`, so a new tab widens the type by itself.
 */
type Key = (typeof tabs)[number]['key'];

/** Answers from the second time on, with how often it was asked. */
function openStock() {
  // Lives in the closure, so the count lasts as long as the record made from it.
  let asked = 0;
  const ask = async () => {
    asked += 1;
    // Counted before the throw, so a retry sees 2 and returns it.
    if (asked === 1) throw new Error('仓库没有应答 No answer from the warehouse');
    return asked;
  };
  return new LoadedRecord(ask);
}

export function TabPieces() {
  const [tab, setTab] = useState<Key>('order');
  // Kept here rather than in the pane, so the loaded value does not depend on the pane staying
  // mounted.
  const [stock] = useState(openStock);
  return (
    <View style={styles.fill}>
      <SegmentedTabs tabs={tabs} selected={tab} onSelect={setTab} />
      <TabPanes
        selected={tab}
        render={key => (
          <Card>
            {key === 'order' ? (
              <LabelValue label="单号 Code" value="SC20270305001" />
            ) : (
              <Loaded of={stock}>{asked => <LabelValue label="读取次数 Times read" value={asked} />}</Loaded>
            )}
          </Card>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
