import { observer } from 'mobx-react-lite';
import { InvTransferOutStatus, type InvTransferOutVO } from '@/api/InventoryTransferApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { RecordPage } from '@/components/record/RecordPage';
import { InventoryTransferOutDetailScreenStore } from './InventoryTransferOutDetailScreenStore';
import { TransferBillCards } from './TransferBillCards';

const InventoryTransferOutDetail = observer(() => {
  const store = useLocalStore<InventoryTransferOutDetailScreenStore>();
  const { id } = useParams<'InventoryTransferOutDetailScreen'>();
  const { t } = useI18n();
  return (
    <RecordPage
      title={t('inventoryTransfer.detail.outTitle')}
      record={store.bill}
      id={id}
      footer={bill => !!bill.status && bill.status !== InvTransferOutStatus.VOIDED && <Actions bill={bill} />}
    >
      {bill => <TransferBillCards bill={bill} type="out" />}
    </RecordPage>
  );
});

export const InventoryTransferOutDetailScreen = withLocalStore(
  InventoryTransferOutDetail,
  InventoryTransferOutDetailScreenStore,
);

const Actions = observer(({ bill }: { bill: InvTransferOutVO }) => {
  const store = useLocalStore<InventoryTransferOutDetailScreenStore>();
  const navigation = useNavigation();
  const { t } = useI18n();
  const { id, status } = bill;
  const isReceived = status === InvTransferOutStatus.RECEIVED;
  return (
    <ActionBar>
      {isReceived ? (
        <Button
          kind="secondary"
          label={t('inventoryTransfer.detail.action.viewIn')}
          onPress={() => store.openReceipt(bill, navigation)}
        />
      ) : (
        <Button
          kind="secondary"
          label={t('inventoryTransfer.detail.action.edit')}
          onPress={() => navigation.navigate('InventoryTransferEditScreen', { mode: 'edit', id })}
        />
      )}
      <Button
        kind="dangerOutline"
        label={t('inventoryTransfer.detail.action.cancel')}
        onPress={() => store.voidBill(bill, navigation)}
      />
      {!isReceived && (
        <Button
          label={t('inventoryTransfer.detail.action.receive')}
          onPress={() => navigation.navigate('InventoryTransferReceiveScreen', { transferOutId: id })}
        />
      )}
    </ActionBar>
  );
});
