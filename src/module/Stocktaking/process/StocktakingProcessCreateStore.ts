import {
  ProcessScope,
  type ProcessScopeValue,
  StocktakingApi,
  type StocktakingPlanDetailVO,
  type StocktakingProcessDetailVO,
} from '@/api/StocktakingApi';
import { t } from '@/app/i18n/i18n';
import type { Navigation, ParamsOf } from '@/app/navigation/useNavigation';
import { injectable, Opened } from '@/app/storeContainer';
import { today } from '@/components/date/day';
import { Editor } from '@/components/editor/Editor';
import { textsOf } from '@/components/editor/texts';

type Draft = { scope: ProcessScopeValue; remark: string };
type Plan = Pick<StocktakingPlanDetailVO, 'id' | 'ver'>;

@injectable()
export class StocktakingProcessCreateStore {
  readonly editor = new Editor<Draft, Plan, StocktakingProcessDetailVO>({
    start: () => ({ scope: ProcessScope.FULL, remark: '' }),
    read: () => this.api.getPlanDetail(this.plan.id),
    send: draft =>
      this.api.executeProcess({
        planId: this.plan.id,
        ver: this.plan.ver,
        scope: draft.scope,
        bizDate: today(),
        ...textsOf(draft, undefined, 'remark'),
      }),
  });

  constructor(
    private readonly api: StocktakingApi,
    { params: { planId, planVer } }: Opened<ParamsOf<'StocktakingProcessCreate'>>,
  ) {
    // What is executed is the plan as the user has seen it. It is read again only once it was refused.
    this.editor.record.startFrom({ id: planId, ver: planVer });
  }

  execute(navigation: Navigation) {
    return this.editor.save({
      ask: {
        title: t('stocktaking.process.confirm.executeTitle'),
        message: t('stocktaking.process.confirm.executeMessage'),
      },
      busy: t('stocktaking.process.create.submitting'),
      failed: t('stocktaking.common.networkError'),
      failure: 'toast',
      lookAt: ['StocktakingPlanDetail', { id: this.plan.id }],
      leave: {
        navigation,
        to: process =>
          process ? navigation.replace('StocktakingProcessDetail', { id: process.id }) : navigation.goBack(),
      },
    });
  }

  private get plan(): Plan {
    return this.editor.saved as Plan;
  }
}
