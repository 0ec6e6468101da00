import type { ProductionOrderDetail } from '@/api/ProductionOrder';
import type { ProductionOrderApi } from '@/api/ProductionOrderApi';
import type { Staff } from '@/api/StaffApi';
import { t } from '@/app/i18n/i18n';
import type { LoadedRecord } from '@/components/record/LoadedRecord';
import { Submit } from '@/components/submit';
import { alert } from '@/platform/alert';

export const roles = ['purchaser', 'merchandiser'] as const;
type Role = (typeof roles)[number];

const names: Record<Role, string> = { purchaser: '采购员', merchandiser: '跟单员' };

/** Puts people in charge of an order, one at a time: each change makes a new version of it. */
export class Assignment {
  private readonly submit = new Submit();

  constructor(
    private readonly api: ProductionOrderApi,
    private readonly order: LoadedRecord<ProductionOrderDetail>,
  ) {}

  isRunning(role: Role) {
    return this.submit.isRunning(role);
  }

  async assign(role: Role, { id: staffId, name, code }: Pick<Staff, 'id' | 'name' | 'code'>) {
    const { id, ver } = this.order.value ?? {};
    if (!id || ver == null) return alert(t('common.submitFailed'), '生产单版本号缺失，请刷新后重试');
    if (this.submit.isBusy) return;
    await this.submit.run(() => this.api.assignProductionOrderRole(id, { ver, [`${role}Id`]: staffId }), {
      key: role,
      busy: '',
      success: `已指派${names[role]}`,
      onSuccess: () => {
        this.change({ [`${role}Id`]: staffId, [`${role}Name`]: name || code || `员工 #${staffId}` });
        return this.takeNewVersion(id);
      },
    });
  }

  private async takeNewVersion(id: number) {
    const saved = await this.api.getProductionOrderDetail(id).catch(() => undefined);
    if (!saved) return;
    const { ver, purchaserName, merchandiserName } = saved;
    this.change({
      ver,
      ...(purchaserName && { purchaserName }),
      ...(merchandiserName && { merchandiserName }),
    });
  }

  private change(fields: Partial<ProductionOrderDetail>) {
    if (this.order.value) this.order.set({ ...this.order.value, ...fields });
  }
}
