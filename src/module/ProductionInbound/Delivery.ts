import type { ProductionOrderDetail } from '@/api/ProductionOrder';
import type { QtyMatrix } from '@/components/QtyMatrix';
import { isUnanswered } from '@/services/http';
import { takenInQty } from './garments';

/** Remembers goods that were sent without an answer, until their order tells whether they have been taken in. */
export class Delivery {
  private lost?: { goods: QtyMatrix; before: QtyMatrix };

  async send(goods: QtyMatrix, order: ProductionOrderDetail | undefined, send: () => Promise<unknown>) {
    this.lost = undefined;
    try {
      await send();
    } catch (error) {
      if (isUnanswered(error)) this.lost = { goods, before: takenInQty(order) };
      throw error;
    }
  }

  /** Whether the order holds by now what was sent. */
  hasArrived(order: ProductionOrderDetail) {
    if (!this.lost) return false;
    const { goods, before } = this.lost;
    const now = takenInQty(order);
    return Object.entries(goods).every(([cell, qty]) => (now[cell] ?? 0) - (before[cell] ?? 0) >= qty);
  }
}
