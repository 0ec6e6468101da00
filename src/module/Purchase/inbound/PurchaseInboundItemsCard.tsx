import type { PurchaseInboundItemVO } from '@/api/PurchaseInboundApi';
import { useTheme } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { clean } from '@/components/values/number';
import { signed, withUnit } from '@/components/values/quantity';
import { Arrival, PurchaseLine } from '../PurchaseLine';

/** What has arrived, beside what was to come. */
export function PurchaseInboundItemsCard({ items }: { items: readonly PurchaseInboundItemVO[] }) {
  const { colors } = useTheme();
  const compare = (difference: number) => {
    if (difference === 0) return { rest: '✓ 数量一致', color: colors.textSuccess };
    return difference > 0
      ? { rest: `多收 ${signed(difference)}`, color: colors.textDanger }
      : { rest: `差异 ${signed(difference)}`, color: colors.textWarning };
  };
  return (
    <Card title={`入库明细 · ${items.length} 项`}>
      {items.map((item, at) => {
        const { id, quantity = 0, planQty = 0, purchaseUnitName, batchNo } = item;
        return (
          <PurchaseLine
            key={id}
            line={item}
            qty={withUnit(quantity, purchaseUnitName)}
            note={batchNo && `批次：${batchNo}`}
            isLast={at === items.length - 1}
          >
            {planQty > 0 && (
              <Arrival
                text={`计划 ${withUnit(planQty, purchaseUnitName)}`}
                {...compare(clean(quantity - planQty))}
              />
            )}
          </PurchaseLine>
        );
      })}
    </Card>
  );
}
