import type { ProductionOrderSku } from '@/api/ProductionOrder';
import { QtyTable } from '@/components/grid/QtyTable';
import { skuGrid } from './skuGrid';

type Props = {
  skus: readonly ProductionOrderSku[];
  /** Names the row and the column of the sums. */
  totalLabel: string;
  /** Stands over the colours. */
  colorLabel?: string;
};

/** The ordered quantities, colours down and sizes across. */
export const SkuMatrix = ({ skus, totalLabel, colorLabel }: Props) => (
  <QtyTable {...skuGrid(skus)} corner={colorLabel} totalLabel={totalLabel} />
);
