import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import type { InvTransferDetailVO, InvTransferOutVO } from '@/api/InventoryTransferApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { Card } from '@/components/basic/Card';
import { LabelValue } from '@/components/basic/LabelValue';
import { showDatePickerModal } from '@/components/date/showDatePickerModal';
import { EditorPage } from '@/components/editor/EditorPage';
import { FieldRow } from '@/components/form/FieldRow';
import { RemarkRow } from '@/components/form/RemarkRow';
import { BillLines } from '@/components/material/BillLines';
import { MaterialLine } from '@/components/material/MaterialLine';
import { lineName } from '@/components/material/materialKind';
import { RemarkCell } from '@/components/material/RemarkCell';
import { Toast } from '@/components/message/Toast';
import { showStaffPicker } from '@/components/picker/showStaffPicker';
import { BillHead } from '@/components/record/BillHead';
import { nameOrId } from '@/components/values/nameOrId';
import { InventoryTransferReceiveScreenStore } from './InventoryTransferReceiveScreenStore';
import { billDay, canReceive, entriesOf, receiptDay } from './receipt';
import { StatusBadge } from './StatusBadge';

const InventoryTransferReceive = observer(() => {
  const store = useLocalStore<InventoryTransferReceiveScreenStore>();
  const { transferOutId } = useParams<'InventoryTransferReceiveScreen'>();
  const navigation = useNavigation();
  const { t } = useI18n();
  const { editor } = store;
  const bill = editor.saved;
  return (
    <EditorPage
      title={t('inventoryTransfer.receive.title')}
      form={editor}
      id={transferOutId}
      rightItem={t('inventoryTransfer.receive.confirm')}
      rightItemDisabled={!bill || !canReceive(bill)}
      onRightItemClick={() => store.save(navigation)}
    >
      {bill && <BillSent bill={bill} />}
      {bill && <ReceiptCard bill={bill} />}
      {!!bill?.details?.length && <LinesCard lines={bill.details} />}
    </EditorPage>
  );
});

export const InventoryTransferReceiveScreen = withLocalStore(
  InventoryTransferReceive,
  InventoryTransferReceiveScreenStore,
);

/** Which bill it is, so that nobody takes in the goods of another. */
function BillSent({ bill }: { bill: InvTransferOutVO }) {
  const { t } = useI18n();
  return (
    <BillHead code={bill.code || '-'} tag={<StatusBadge status={bill.status} type="out" />}>
      <LabelValue label={t('inventoryTransfer.detail.field.fromWarehouse')} value={bill.fromWarehouseName} />
      <LabelValue label={t('inventoryTransfer.detail.field.toWarehouse')} value={bill.toWarehouseName} />
    </BillHead>
  );
}

const ReceiptCard = observer(({ bill }: { bill: InvTransferOutVO }) => {
  const store = useLocalStore<InventoryTransferReceiveScreenStore>();
  const { t } = useI18n();
  const { editor } = store;
  const day = receiptDay(editor.draft, bill);

  const pickDay = () =>
    showDatePickerModal({
      title: t('inventoryTransfer.receive.field.date'),
      initialValue: day,
      onConfirm: picked => {
        if (picked < billDay(bill)) Toast.fail(t('inventoryTransfer.receive.validation.dateBeforeOut'));
        else editor.set({ day: picked });
      },
    });
  const pickReceiver = () =>
    showStaffPicker({
      title: t('inventoryTransfer.receive.field.person'),
      onSelect: ({ id, name }) => editor.set({ receiver: { id, name: nameOrId(name, id) } }),
    });

  return (
    <Card>
      <FieldRow
        label={t('inventoryTransfer.receive.field.date')}
        value={day}
        errorText={editor.errors.day}
        onPress={pickDay}
      />
      <FieldRow
        label={t('inventoryTransfer.receive.field.person')}
        value={store.receiver(bill)?.name}
        placeholder={t('inventoryTransfer.receive.field.personPlaceholder')}
        onPress={pickReceiver}
      />
      <RemarkRow form={editor} label={t('terms.remark')} placeholder={t('common.optional')} />
    </Card>
  );
});

/** What is received: all of it, with a remark on each line. */
const LinesCard = observer(({ lines }: { lines: InvTransferDetailVO[] }) => {
  const { editor } = useLocalStore<InventoryTransferReceiveScreenStore>();
  const entries = entriesOf(editor.draft, lines);
  return (
    <Card>
      <BillLines
        lines={lines}
        keyOf={({ id }) => id}
        renderLine={(line, isLast) => {
          const entry = entries.get(line);
          return (
            <MaterialLine line={line} pictureSize={56} qty={line.quantity ?? null} isLast={isLast}>
              {entry && <LineRemark entry={entry} name={lineName(line)} />}
            </MaterialLine>
          );
        }}
      />
    </Card>
  );
});

const LineRemark = observer(({ entry, name }: { entry: { remark: string }; name: string }) => {
  const { t } = useI18n();
  return (
    <RemarkCell
      label={`${name} ${t('inventoryTransfer.detail.field.itemRemark')}`}
      placeholder={t('inventoryTransfer.receive.field.itemRemarkPlaceholder')}
      value={entry.remark}
      onChange={remark =>
        runInAction(() => {
          entry.remark = remark;
        })
      }
    />
  );
});
