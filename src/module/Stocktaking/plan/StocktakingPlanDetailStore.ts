import { readAllPages } from '@/api/readPage';
import { PlanStatus, StocktakingApi, type StocktakingPlanDetailVO } from '@/api/StocktakingApi';
import { t } from '@/app/i18n/i18n';
import { injectable } from '@/app/storeContainer';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { Submit } from '@/components/load/submit';

const ROWS = 100;

@injectable()
export class StocktakingPlanDetailStore {
  /** The plan with its counts and what was executed of it. */
  readonly plan = new LoadedRecord(id => this.read(id));
  readonly submit = new Submit();

  constructor(private readonly api: StocktakingApi) {}

  voidPlan(plan: StocktakingPlanDetailVO) {
    return this.submit.run(() => this.api.voidPlan(plan.id, plan.ver), {
      ask: {
        title: t('stocktaking.plan.confirm.voidTitle'),
        message: t('stocktaking.plan.confirm.voidMessage'),
        isDangerous: true,
      },
      busy: t('common.processing'),
      success: t('common.saveSuccess'),
      failed: t('common.failed'),
      onSuccess: () => this.plan.change({ plan: { ...plan, status: PlanStatus.VOIDED } }),
    });
  }

  private async read(id: number) {
    const plan = await this.api.getPlanDetail(id);
    const { warehouseId } = plan;
    const [orders, processes] = await Promise.all([
      readAllPages(page => this.api.queryOrderPage({ planId: id, ...page }), ROWS),
      // The server finds them by warehouse only.
      readAllPages(page => this.api.queryProcessPage({ warehouseId, ...page }), ROWS),
    ]);
    return { plan, orders, processes: processes.filter(({ planId }) => planId === plan.id) };
  }
}
