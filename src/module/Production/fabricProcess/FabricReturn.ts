import { makeAutoObservable } from 'mobx';
import type { FabricProcessOrderApi } from '@/api/FabricProcessOrderApi';
import type { FabricProcessOrder } from '@/api/ProductionOrder';
import { parseNumber } from '@/components/number';
import { Submit } from '@/components/submit';
import { Toast } from '@/components/Toast';
import { remainingQty } from './fabricProcessOrder';

/** Fabric that came back from a factory; at first all that the factory still has. */
export class FabricReturn {
  readonly remaining: number;
  draft: { qty: string; remark: string };
  readonly submit = new Submit();

  constructor(
    private readonly api: FabricProcessOrderApi,
    private readonly order: FabricProcessOrder,
  ) {
    this.remaining = remainingQty(order);
    this.draft = { qty: String(this.remaining), remark: '' };
    makeAutoObservable(this);
  }

  save(onSuccess: () => void) {
    const completedQty = parseNumber(this.draft.qty) ?? 0;
    if (completedQty <= 0) return Toast.fail('回货数量必须 > 0');
    if (completedQty > this.remaining) return Toast.fail(`回货数量不能超过剩余 ${this.remaining}`);
    const remark = this.draft.remark.trim() || undefined;
    return this.submit.run(() => this.api.recordCompletion(this.order.id, { completedQty, remark }), {
      busy: '',
      success: '回货成功',
      failed: '回货失败',
      failure: 'toast',
      lookAt: 'behind',
      onSuccess,
    });
  }
}
