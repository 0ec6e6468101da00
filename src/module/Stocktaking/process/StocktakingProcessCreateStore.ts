import {
  ProcessScope,
  type ProcessScopeValue,
  StocktakingApi,
  type StocktakingPlanDetailVO,
  type StocktakingProcessDetailVO,
} from '@/api/StocktakingApi';
import { t } from '@/app/i18n/i18n';
import type { Navigation } from '@/app/navigation/useNavigation';
import { injectable } from '@/app/storeContainer';
import { today } from '@/components/date/day';
import { Editor } from '@/components/editor/Editor';
import { textsOf } from '@/components/editor/texts';

type Draft = { scope: ProcessScopeValue; remark: string };
/** What is executed. */
type Plan = Pick<StocktakingPlanDetailVO, 'id' | 'ver' | 'code' | 'warehouseName' | 'materialType'>;

const start = (): Draft => ({ scope: ProcessScope.FULL, remark: '' });

@injectable()
export class StocktakingProcessCreateStore {
  readonly editor = new Editor<Draft, Plan, StocktakingProcessDetailVO>({
    start,
    read: id => this.api.getPlanDetail(id),
    draftOf: start,
    send: (draft, plan) => {
      const { id: planId, ver } = plan as Plan;
      return this.api.executeProcess({
        planId,
        ver,
        scope: draft.scope,
        bizDate: today(),
        ...textsOf(draft, undefined, 'remark'),
      });
    },
  });

  constructor(private readonly api: StocktakingApi) {}

  execute(planId: number, navigation: Navigation) {
    return this.editor.save({
      ask: {
        title: t('stocktaking.process.confirm.executeTitle'),
        message: t('stocktaking.process.confirm.executeMessage'),
      },
      busy: t('stocktaking.process.create.submitting'),
      failed: t('stocktaking.common.networkError'),
      failure: 'toast',
      lookAt: ['StocktakingPlanDetail', { id: planId }],
      leave: { navigation, to: ({ id }) => navigation.replace('StocktakingProcessDetail', { id }) },
    });
  }
}
