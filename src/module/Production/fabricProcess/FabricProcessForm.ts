import { makeAutoObservable } from 'mobx';
import type { FabricProcessOrderApi } from '@/api/FabricProcessOrderApi';
import type { Numeric } from '@/api/records';
import { today } from '@/components/date/day';
import { parseNumber } from '@/components/number';
import { Submit } from '@/components/submit';
import { Toast } from '@/components/Toast';

export type FabricProcessDefaults = {
  productionOrderId: number;
  /** The method by which the fabric is treated. */
  processName: string;
  preprocessItemId?: number | null;
  defaultFactoryId?: number | null;
  defaultFactoryName?: string | null;
  defaultTotalQty?: Numeric | null;
  defaultUnitPrice?: number | null;
};

type Factory = { id: number; name?: string | null };

/** An order to a factory to treat the fabric of a production order. */
export class FabricProcessForm {
  draft: {
    factory?: Factory;
    totalQty: string;
    unitPrice: string;
    planDeliveryDate: string;
    remark: string;
  };
  readonly submit = new Submit();

  constructor(
    private readonly api: FabricProcessOrderApi,
    private readonly defaults: FabricProcessDefaults,
  ) {
    const { defaultFactoryId, defaultFactoryName, defaultTotalQty, defaultUnitPrice } = defaults;
    this.draft = {
      factory: defaultFactoryId ? { id: defaultFactoryId, name: defaultFactoryName } : undefined,
      totalQty: String(defaultTotalQty ?? ''),
      unitPrice: Number.isFinite(defaultUnitPrice) ? String(defaultUnitPrice) : '',
      planDeliveryDate: '',
      remark: '',
    };
    makeAutoObservable(this);
  }

  setFactory(factory: Factory) {
    this.draft.factory = factory;
  }

  save(onSuccess: () => void) {
    const { factory, planDeliveryDate, remark, ...typed } = this.draft;
    const totalQty = parseNumber(typed.totalQty) ?? 0;
    const unitPrice = parseNumber(typed.unitPrice) ?? null;
    if (!factory) return Toast.fail('请选择加工厂');
    if (totalQty <= 0) return Toast.fail('总数量必须大于 0');
    if (typed.unitPrice.trim() && (unitPrice ?? -1) < 0) return Toast.fail('单价必须 ≥ 0');
    const { productionOrderId, processName, preprocessItemId = null } = this.defaults;
    const send = () =>
      this.api.createFabricProcessOrder({
        productionOrderId,
        processName,
        preprocessItemId,
        factoryId: factory.id,
        totalQty,
        unitPrice,
        orderDate: today(),
        planDeliveryDate: planDeliveryDate || null,
        remark: remark.trim() || null,
      });
    return this.submit.run(send, {
      busy: '',
      success: '创建成功',
      failed: '创建失败',
      failure: 'toast',
      lookAt: 'behind',
      onSuccess,
    });
  }
}
