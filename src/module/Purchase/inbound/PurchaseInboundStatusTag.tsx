import type { PurchaseInboundStatus, PurchaseInboundVO } from '@/api/PurchaseInboundApi';
import { StatusTag } from '@/components/basic/StatusTag';
import { statusLooks } from '@/components/basic/statusLook';
import { useEnumWord } from '@/components/values/useEnumOptions';

const look = statusLooks<PurchaseInboundStatus>(
  { DRAFT: 'primary', RECEIVING: 'warning', COMPLETED: 'success', VOIDED: 'danger' },
  'primary',
);

type Props = {
  inbound: PurchaseInboundVO;
  /** In a list only what is void stands out. */
  isRow?: boolean;
};

export function PurchaseInboundStatusTag({ inbound: { status, statusLabel }, isRow }: Props) {
  const word = useEnumWord('PurchaseInboundStatus');
  const { tone } = look(isRow && status !== 'VOIDED' ? 'COMPLETED' : status);
  return <StatusTag tone={tone} label={statusLabel || word(status)} dot />;
}
