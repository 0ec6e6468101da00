import { StyleSheet, View } from 'react-native';
import { LabelValue } from '@/components/basic/LabelValue';
import { StatusTag } from '@/components/basic/StatusTag';
import { LiveText } from '@/components/material/LiveText';
import { Toast } from '@/components/message/Toast';
import { BillCard } from '@/components/record/BillCard';
import { BillHead } from '@/components/record/BillHead';
import { SourceOrderCard } from '@/components/record/SourceOrderCard';
import { Shelf } from './Shelf';

const done = <StatusTag tone="success" label="已入库 Completed" dot />;
const facts = ['关联 CG0090', '东莞市长安镇锦绣前程纺织有限公司 · 面料一仓 Fabric warehouse'];

/** Bills of goods: in their list, on their page, and above the form that makes one. */
export function BillPieces() {
  const open = () => Toast.show('Pressed');
  return (
    <Shelf>
      <SourceOrderCard code="SC0231" name="K109 宽松修身童上装">
        <LiveText of={() => '共 8 项 · 已选 8 项 · 合计 1,015.2'} />
      </SourceOrderCard>
      <BillHead
        code="RK0086"
        name="27-03-05"
        tag={done}
        badge={<StatusTag tone="warning" label="代发入库 · 东岭制衣" />}
      >
        <LabelValue label="仓库 Warehouse" value="面料一仓" />
      </BillHead>
      <View style={styles.list}>
        <BillCard code="RK0086" day="27-03-05" tag={done} facts={facts} totalQty={1200.5} onPress={open} />
        <BillCard
          code="LL0036"
          day="27-03-05"
          tag={<StatusTag tone="neutral" label="已作废" dot />}
          facts={['连帽翻领长裤']}
          isVoid
          onPress={open}
        />
      </View>
    </Shelf>
  );
}

const styles = StyleSheet.create({ list: { marginTop: 12 } });
