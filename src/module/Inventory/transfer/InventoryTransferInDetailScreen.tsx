import { observer } from 'mobx-react-lite';
import { InventoryTransferApi, InvTransferInStatus, type InvTransferInVO } from '@/api/InventoryTransferApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { type Navigation, useNavigation, useParams } from '@/app/navigation/useNavigation';
import { injectable, useLocalStore, withLocalStore } from '@/app/storeContainer';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { Submit } from '@/components/load/submit';
import { RecordPage } from '@/components/record/RecordPage';
import { TransferBillCards } from './TransferBillCards';
import { voidingOf } from './voidingOf';

@injectable()
class InventoryTransferInDetailScreenStore {
  readonly bill = new LoadedRecord(id => this.api.getTransferInDetail(id), {
    missingId: '',
  });
  readonly submit = new Submit();

  constructor(private readonly api: InventoryTransferApi) {}

  voidBill({ id }: InvTransferInVO, navigation: Navigation) {
    return this.submit.run(() => this.api.voidTransferIn(id), {
      ...voidingOf('In'),
      isDone: async () => (await this.api.getTransferInDetail(id)).status === InvTransferInStatus.VOIDED,
      onSuccess: () => this.bill.change({ status: InvTransferInStatus.VOIDED }),
      leave: {
        navigation,
        to: () => navigation.returnTo('InventoryTransferListScreen', { refreshTab: 'in' }),
      },
    });
  }
}

const InventoryTransferInDetail = observer(() => {
  const store = useLocalStore<InventoryTransferInDetailScreenStore>();
  const { id } = useParams<'InventoryTransferInDetailScreen'>();
  const navigation = useNavigation();
  const { t } = useI18n();
  return (
    <RecordPage
      title={t('inventoryTransfer.detail.inTitle')}
      record={store.bill}
      id={id}
      footer={bill =>
        bill.status === InvTransferInStatus.RECEIVED && (
          <ActionBar>
            <Button
              kind="dangerOutline"
              label={t('inventoryTransfer.detail.action.cancel')}
              onPress={() => store.voidBill(bill, navigation)}
            />
          </ActionBar>
        )
      }
    >
      {bill => <TransferBillCards bill={bill} type="in" />}
    </RecordPage>
  );
});

export const InventoryTransferInDetailScreen = withLocalStore(
  InventoryTransferInDetail,
  InventoryTransferInDetailScreenStore,
);
