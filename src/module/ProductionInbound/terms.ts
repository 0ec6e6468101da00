import type { NewProductionInbound } from '@/api/ProductionInboundApi';
import type { UserStore } from '@/app/UserStore';
import { today } from '@/components/date/day';
import { textsOf } from '@/components/editor/texts';

/** Where and by whom garments are taken in. */
export type InboundTerms = {
  warehouseId?: number;
  warehouseName: string;
  /** Empty until another day than today is chosen. */
  inboundDate: string;
  staffId?: number;
  staffName: string;
  remark: string;
};

export const newTerms = ({ staff }: UserStore): InboundTerms => ({
  warehouseName: '',
  inboundDate: '',
  staffId: staff?.id,
  staffName: staff?.name ?? '',
  remark: '',
});

type Goods = Pick<NewProductionInbound, 'productionOrderId' | 'items'>;

export const inboundOf = (
  terms: InboundTerms,
  { productionOrderId, items }: Goods,
): NewProductionInbound => ({
  productionOrderId,
  warehouseId: terms.warehouseId as number,
  inboundDate: terms.inboundDate || today(),
  inboundUserId: terms.staffId as number,
  ...textsOf(terms, undefined, 'remark'),
  items,
});
