import {
  InventoryTransferApi,
  InvTransferOutStatus,
  type InvTransferOutVO,
} from '@/api/InventoryTransferApi';
import { t } from '@/app/i18n/i18n';
import type { Navigation } from '@/app/navigation/useNavigation';
import { injectable } from '@/app/storeContainer';
import { tellDifferences } from '@/components/editor/openLines';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { readFirst } from '@/components/load/readFirst';
import { Submit } from '@/components/load/submit';
import { Toast } from '@/components/message/Toast';
import { statusLabel } from './transferStatus';
import { voidingOf } from './voidingOf';

@injectable()
export class InventoryTransferOutDetailScreenStore {
  readonly bill = new LoadedRecord(id => this.api.getTransferOutDetail(id), {
    missingId: '',
  });
  readonly submit = new Submit();

  constructor(private readonly api: InventoryTransferApi) {}

  voidBill(bill: InvTransferOutVO, navigation: Navigation) {
    const { id } = bill;
    return this.submit.run(() => this.api.cancelTransferOut(id), {
      ...voidingOf('Out'),
      prepare: () => this.isAsSeen(bill),
      isDone: async () => (await this.api.getTransferOutDetail(id)).status === InvTransferOutStatus.VOIDED,
      onSuccess: () => this.bill.change({ status: InvTransferOutStatus.VOIDED }),
      leave: {
        navigation,
        to: () => navigation.returnTo('InventoryTransferListScreen', { refreshTab: 'out' }),
      },
    });
  }

  /** What has been received since the user was asked would go back as well, and no version keeps it from that. */
  private async isAsSeen(bill: InvTransferOutVO) {
    const now = await this.api.getTransferOutDetail(bill.id);
    this.bill.set(now);
    const factsOf = ({ status }: InvTransferOutVO) => ({
      [t('terms.status')]: t(statusLabel('out', status)),
    });
    const isVoided = now.status === InvTransferOutStatus.VOIDED;
    return isVoided || !tellDifferences(bill, now, factsOf);
  }

  /** Opens what the other warehouse has received of the bill. */
  openReceipt({ id }: InvTransferOutVO, { isInFront, navigate }: Navigation) {
    return readFirst(
      () => this.api.getTransferInPage({ transferOutId: id, pageNo: 1, pageSize: 1 }),
      page => {
        const [receipt] = page.rows;
        if (!receipt) Toast.fail(t('inventoryTransfer.detail.noLinkedIn'));
        else if (isInFront()) navigate('InventoryTransferInDetailScreen', { id: receipt.id });
      },
      t('common.failed'),
    );
  }
}
