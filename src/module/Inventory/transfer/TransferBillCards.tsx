import type { InvTransferInVO } from '@/api/InventoryTransferApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { Card } from '@/components/basic/Card';
import { LabelValue } from '@/components/basic/LabelValue';
import { formatDateOnly } from '@/components/date/format';
import { BillLines } from '@/components/material/BillLines';
import { MaterialLine } from '@/components/material/MaterialLine';
import { materialTypeText } from '@/components/material/materialKind';
import { BillHead } from '@/components/record/BillHead';
import { StatusBadge } from './StatusBadge';
import type { TransferKind } from './transferStatus';

/** A bill to read: what it is about, and its lines. */
export function TransferBillCards({ bill, type }: { bill: InvTransferInVO; type: TransferKind }) {
  const { t } = useI18n();
  const { transferOutCode, receivedByName, receivedDate, details } = bill;
  const remark = bill.remark?.trim();
  const label = (field: FactName) => t(`inventoryTransfer.detail.field.${field}`);
  const isReceived = type === 'in' || !!receivedByName || !!receivedDate;
  return (
    <>
      <BillHead code={bill.code || '-'} tag={<StatusBadge status={bill.status} type={type} />}>
        {!!transferOutCode && <LabelValue label={label('transferOutCode')} value={transferOutCode} />}
        <LabelValue label={label('billTime')} value={formatDateOnly(bill.billTime)} />
        <LabelValue label={label('fromWarehouse')} value={bill.fromWarehouseName} />
        <LabelValue label={label('toWarehouse')} value={bill.toWarehouseName} />
        <LabelValue label={label('materialType')} value={materialTypeText(bill.materialType, t)} />
        <LabelValue label={label('transferPerson')} value={bill.transferPersonName} />
        {isReceived && <LabelValue label={label('receivedBy')} value={receivedByName} />}
        {isReceived && <LabelValue label={label('receivedDate')} value={formatDateOnly(receivedDate)} />}
        {!!remark && <LabelValue label={label('remark')} value={remark} />}
      </BillHead>
      {!!details?.length && (
        <Card>
          <BillLines
            lines={details}
            keyOf={({ id }) => id}
            renderLine={(line, isLast) => (
              <MaterialLine
                line={line}
                pictureSize={72}
                qty={line.quantity ?? null}
                note={line.remark?.trim() && `${label('itemRemark')} ${line.remark.trim()}`}
                isLast={isLast}
              />
            )}
          />
        </Card>
      )}
    </>
  );
}

type FactName =
  | 'transferOutCode'
  | 'billTime'
  | 'fromWarehouse'
  | 'toWarehouse'
  | 'materialType'
  | 'transferPerson'
  | 'receivedBy'
  | 'receivedDate'
  | 'remark'
  | 'itemRemark';
