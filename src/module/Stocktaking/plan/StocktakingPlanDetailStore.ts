import { PlanStatus, StocktakingApi, type StocktakingPlanDetailVO } from '@/api/StocktakingApi';
import { t } from '@/app/i18n/i18n';
import { injectable } from '@/app/storeContainer';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { Submit } from '@/components/load/submit';
import { readPlan } from './readPlan';

@injectable()
export class StocktakingPlanDetailStore {
  readonly plan = new LoadedRecord(id => readPlan(this.api, id));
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
      isDone: async () => (await this.api.getPlanDetail(plan.id)).status === PlanStatus.VOIDED,
      onSuccess: () => this.plan.change({ plan: { ...plan, status: PlanStatus.VOIDED } }),
    });
  }
}
