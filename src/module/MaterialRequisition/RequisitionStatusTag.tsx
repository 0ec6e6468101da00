import type { MaterialRequisition } from '@/api/MaterialRequisitionApi';
import { StatusTag } from '@/components/basic/StatusTag';

type Props = {
  requisition: MaterialRequisition;
  /** The word for one that counts no more. */
  cancelled: string;
};

export function RequisitionStatusTag({ requisition: { status, statusName }, cancelled }: Props) {
  const isVoid = status === 'CANCELLED';
  return (
    <StatusTag
      tone={isVoid ? 'neutral' : 'success'}
      label={statusName || (isVoid ? cancelled : '生效')}
      dot
    />
  );
}
