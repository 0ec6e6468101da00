import type { MaterialPurchaseSummaryRow } from '@/api/StatisticsReport';
import { materialTypeText } from '@/components/material/materialKind';

type Typed = Partial<Pick<MaterialPurchaseSummaryRow, 'materialType' | 'materialTypeName'>>;

/** The server's word for a kind of material, or ours; whatever is no fabric is an accessory. */
export const typeNameOf = ({ materialType, materialTypeName }: Typed) =>
  materialTypeName || materialTypeText(materialType === 'FABRIC' ? materialType : 'ACCESSORY');
