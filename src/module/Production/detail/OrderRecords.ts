import { makeAutoObservable } from 'mobx';
import { type MaterialRequisition, MaterialRequisitionApi } from '@/api/MaterialRequisitionApi';
import { ProductionInboundApi } from '@/api/ProductionInboundApi';
import { type PageData, readPage } from '@/api/readPage';
import type { MaterialType } from '@/api/records';
import { WorkOrderApi } from '@/api/WorkOrderApi';
import { injectable } from '@/app/storeContainer';
import { LoadedRecord } from '@/components/record/LoadedRecord';

type OrderTab = 'workorder' | 'bom' | 'pick' | 'inbound';

const page = { pageNo: 1, pageSize: 50 };

const listOf = <T>(ask: () => Promise<PageData<T>>) =>
  new LoadedRecord(async () => readPage(await ask()).rows, { busy: 'spinner', failure: 'text' });

/** The documents that belong to an order, the newest fifty of each kind. */
@injectable()
export class OrderRecords {
  tab: OrderTab = 'workorder';
  private orderId = 0;

  readonly workorder = listOf(() => this.workOrders.list({ orderId: this.orderId, ...page }));
  readonly inbound = listOf(() => this.inbounds.queryPage({ productionOrderId: this.orderId, ...page }));
  readonly pick = new LoadedRecord(() => this.fetchRequisitions(), { busy: 'spinner', failure: 'text' });

  constructor(
    private readonly workOrders: WorkOrderApi,
    private readonly requisitions: MaterialRequisitionApi,
    private readonly inbounds: ProductionInboundApi,
  ) {
    makeAutoObservable(this);
  }

  /** Brings them up to date with their order. */
  load(orderId: number) {
    this.orderId = orderId;
    for (const list of [this.workorder, this.pick, this.inbound]) list.reloadQuietly();
  }

  select(tab: OrderTab) {
    this.tab = tab;
  }

  /** Fabric and accessories are issued apart; one kind shows also when the other cannot be had. */
  private async fetchRequisitions(): Promise<MaterialRequisition[]> {
    const shown = this.pick.value ?? [];
    const failures: unknown[] = [];
    const ask = async (type: MaterialType) => {
      const found = await this.requisitions.queryByOrder(this.orderId, type, page.pageNo, page.pageSize);
      return readPage(found).rows;
    };
    const rows = await Promise.all(
      (['FABRIC', 'ACCESSORY'] as const).map(type =>
        ask(type).catch(error => {
          failures.push(error);
          return shown.filter(({ materialType }) => materialType === type);
        }),
      ),
    );
    if (failures.length === rows.length) throw failures[0];
    return rows.flat().toSorted((a, b) => (b.requisitionDate ?? '').localeCompare(a.requisitionDate ?? ''));
  }
}
