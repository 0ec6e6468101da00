import { makeAutoObservable } from 'mobx';
import { type MaterialRequisition, MaterialRequisitionApi } from '@/api/MaterialRequisitionApi';
import { type ProductionInbound, ProductionInboundApi } from '@/api/ProductionInboundApi';
import { readAllPages } from '@/api/readPage';
import type { MaterialType } from '@/api/records';
import { type WorkOrder, WorkOrderApi } from '@/api/WorkOrderApi';
import { injectable } from '@/app/storeContainer';
import { PagedList } from '@/components/list/PagedList';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { Incomplete } from '@/components/load/whatCame';

type OrderTab = 'workorder' | 'bom' | 'pick' | 'inbound';

const shown = { pageSize: 50 };

/** The documents that belong to an order. */
@injectable()
export class OrderRecords {
  tab: OrderTab = 'workorder';
  private orderId = 0;

  readonly workorder = new PagedList<WorkOrder>(
    page => this.workOrders.list({ orderId: this.orderId, ...page }),
    shown,
  );
  readonly inbound = new PagedList<ProductionInbound>(
    page => this.inbounds.queryPage({ productionOrderId: this.orderId, ...page }),
    shown,
  );
  readonly pick: LoadedRecord<MaterialRequisition[]> = new LoadedRecord<MaterialRequisition[]>(() =>
    this.fetchRequisitions(),
  );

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
  private async fetchRequisitions() {
    const held = this.pick.value ?? [];
    const failures: unknown[] = [];
    const ask = async (type: MaterialType) => {
      const rows = await readAllPages(
        ({ pageNo, pageSize }) => this.requisitions.queryByOrder(this.orderId, type, pageNo, pageSize),
        50,
      );
      return rows.map(row => ({ ...row, materialType: row.materialType || type }));
    };
    const found = await Promise.all(
      (['FABRIC', 'ACCESSORY'] as const).map(type =>
        ask(type).catch(error => {
          failures.push(error);
          return held.filter(({ materialType }) => materialType === type);
        }),
      ),
    );
    if (failures.length === found.length) throw failures[0];
    const latestFirst = (a: MaterialRequisition, b: MaterialRequisition) =>
      (b.requisitionDate ?? '').localeCompare(a.requisitionDate ?? '');
    const requisitions = found.flat().toSorted(latestFirst);
    if (failures.length) throw new Incomplete(requisitions, failures[0]);
    return requisitions;
  }
}
