import { makeAutoObservable, observableRef } from 'mobx';
import { type ProductionInbound, ProductionInboundApi } from '@/api/ProductionInboundApi';
import type { ProductionOrder } from '@/api/ProductionOrder';
import { ProductionOrderApi } from '@/api/ProductionOrderApi';
import type { ParamsOf } from '@/app/navigation/useNavigation';
import { injectable, Opened } from '@/app/storeContainer';
import { PagedList } from '@/components/list/PagedList';
import { Selection } from '@/components/picker/Selection';

export type InboundTab = 'pending' | 'history';

/** How far the goods of an order have been taken in. */
export const inboundStages = [
  { label: '待入库', statuses: ['NOT_INBOUND', 'PARTIAL_INBOUND'] },
  { label: '未入库', statuses: ['NOT_INBOUND'] },
  { label: '部分入库', statuses: ['PARTIAL_INBOUND'] },
  { label: '全部入库', statuses: ['FULL_INBOUND'] },
] as const satisfies { label: string; statuses: ProductionOrder['inboundStatus'][] }[];

type Stage = (typeof inboundStages)[number];

/** Plan delivery days, both included. */
type Days = { start: string; end: string };

const newSelection = () => new Selection<ProductionOrder>(({ id }) => String(id));

@injectable()
export class ProductionInboundListScreenStore {
  tab: InboundTab = 'pending';
  stage: Stage = inboundStages[0];
  days?: Days = undefined;
  isBatch = false;
  selection = newSelection();
  /** The order whose inbounds are listed. */
  private readonly productionOrderId?: number;

  /** The server cannot filter by stage. */
  readonly pending = new PagedList<ProductionOrder>(
    page =>
      this.orders.listProductionOrders({
        ...page,
        planDeliveryDateStart: this.days?.start,
        planDeliveryDateEnd: this.days?.end,
        orderBy: 'planDeliveryDate asc',
      }),
    {
      pageSize: 50,
      keeps: ({ inboundStatus }) => this.stage.statuses.some(status => status === inboundStatus),
    },
  );
  readonly history = new PagedList<ProductionInbound>(page =>
    this.inbounds.queryPage({ ...page, productionOrderId: this.productionOrderId }),
  );

  constructor(
    private readonly orders: ProductionOrderApi,
    private readonly inbounds: ProductionInboundApi,
    { params }: Opened<ParamsOf<'ProductionInboundList'>>,
  ) {
    this.productionOrderId = params.productionOrderId;
    makeAutoObservable<ProductionInboundListScreenStore, 'orders' | 'inbounds'>(this, {
      stage: observableRef,
      selection: observableRef,
      pending: false,
      history: false,
      orders: false,
      inbounds: false,
    });
  }

  get isSelecting() {
    return this.isBatch || this.selection.chosen.length > 0;
  }

  showTab(tab: InboundTab) {
    this.tab = tab;
    if (tab === 'pending') this.pending.reloadQuietly();
  }

  showStage(stage: Stage) {
    this.stage = stage;
    this.pending.reload();
  }

  showDays(days?: Days) {
    this.days = days;
    this.pending.reload();
  }

  toggleBatch() {
    if (this.isBatch) this.endBatch();
    else this.isBatch = true;
  }

  endBatch() {
    this.isBatch = false;
    this.selection = newSelection();
  }

  /** What has been taken in must not be taken in again. */
  untick(orderId: number) {
    const order = this.selection.chosen.find(({ id }) => id === orderId);
    if (order) this.selection.toggle(order);
  }
}
