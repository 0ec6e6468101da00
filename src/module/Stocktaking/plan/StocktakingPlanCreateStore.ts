import { type MaterialWarehouse, MaterialWarehouseApi } from '@/api/MaterialWarehouseApi';
import { pageAmong, readAllPages } from '@/api/readPage';
import { StocktakingApi, type StocktakingPlanDetailVO } from '@/api/StocktakingApi';
import { t } from '@/app/i18n/i18n';
import type { Navigation } from '@/app/navigation/useNavigation';
import { injectable } from '@/app/storeContainer';
import { today } from '@/components/date/day';
import { Editor } from '@/components/editor/Editor';
import { textsOf } from '@/components/editor/texts';

type Draft = { warehouse?: MaterialWarehouse; remark: string };

@injectable()
export class StocktakingPlanCreateStore {
  readonly editor = new Editor<Draft, unknown, StocktakingPlanDetailVO>({
    start: () => ({ remark: '' }),
    check: ({ warehouse }) => ({ warehouse: warehouse ? undefined : '请选择仓库' }),
    send: draft =>
      this.api.createPlan({
        warehouseId: (draft.warehouse as MaterialWarehouse).id,
        bizDate: today(),
        ...textsOf(draft, undefined, 'remark'),
      }),
  });
  private warehouses?: Promise<MaterialWarehouse[]>;

  constructor(
    private readonly api: StocktakingApi,
    private readonly warehouseApi: MaterialWarehouseApi,
  ) {}

  /** Reads the warehouses once; after a failure the next one who needs them asks again. */
  loadWarehouses() {
    this.warehouses ??= readAllPages(page => this.warehouseApi.queryPage({ flag: 1, ...page }), 200).catch(
      error => {
        this.warehouses = undefined;
        throw error;
      },
    );
    return this.warehouses;
  }

  async findWarehouses({ keyword, ...page }: { keyword: string; pageNo: number; pageSize: number }) {
    const sought = keyword.toLowerCase();
    const found = (await this.loadWarehouses()).filter(({ name, code }) =>
      [name, code].some(text => (text ?? '').toLowerCase().includes(sought)),
    );
    return pageAmong(found, page);
  }

  save(navigation: Navigation) {
    return this.editor.save({
      busy: t('stocktaking.plan.create.saving'),
      failed: t('stocktaking.common.networkError'),
      failure: 'toast',
      lookAt: ['StocktakingPlanList'],
      leave: {
        navigation,
        to: plan =>
          plan?.id ? navigation.replace('StocktakingPlanDetail', { id: plan.id }) : navigation.goBack(),
      },
    });
  }
}
