import { makeAutoObservable, toJS } from 'mobx';
import { ProductionOrderApi } from '@/api/ProductionOrderApi';
import { ScheduleApi } from '@/api/ScheduleApi';
import type { ScheduleSourceLineVO } from '@/api/ScheduleVO';
import { isSame } from '@/app/isSame';
import type { Navigation } from '@/app/navigation/useNavigation';
import { injectable } from '@/app/storeContainer';
import { merge } from '@/components/editor/merge';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { Submit } from '@/components/load/submit';
import { Toast } from '@/components/message/Toast';
import { type QtyMatrix, setCellQty, sumMatrix } from '@/components/values/QtyMatrix';
import type { ScheduleRoutes } from './routes';
import { gridOfLines, spreadOverLines } from './salesLines';

/** What may be scheduled of a style, line by line and by colour and size. */
type Ordered = { lines: ScheduleSourceLineVO[]; grid: ReturnType<typeof gridOfLines> };

@injectable()
export class ScheduleCreateScreenStore {
  /** What is to be made, at first all that is ordered. */
  qty: QtyMatrix = {};
  draft = { planDeliveryDate: '', remark: '' };
  /** What was ordered when it was read last. */
  private known: QtyMatrix = {};
  readonly ordered = new LoadedRecord<Ordered>(id => this.fetchOrdered(id), {
    failed: '请稍后重试',
    missingId: '缺少款号信息',
    onLoad: ({ grid }) => this.follow(grid.qty),
  });
  readonly submit = new Submit();

  constructor(
    private readonly api: ScheduleApi,
    private readonly orders: ProductionOrderApi,
  ) {
    makeAutoObservable(this);
  }

  get isTouched() {
    const { planDeliveryDate, remark } = this.draft;
    return !!planDeliveryDate || !!remark || !isSame(this.qty, this.ordered.value?.grid.qty ?? {});
  }

  get totalQty() {
    return sumMatrix(this.qty);
  }

  setQty(colorId: number, sizeId: number, qty: number | undefined) {
    setCellQty(this.qty, colorId, sizeId, qty);
  }

  save(style: ScheduleRoutes['ScheduleCreate'], navigation: Navigation) {
    const { styleId, styleCode, styleName, hasPendingSchedule } = style;
    const sourceItems = spreadOverLines(this.ordered.value?.lines ?? [], this.qty);
    if (!sourceItems.length) return Toast.fail('请至少填写一个大于 0 的数量', 1.5);
    const schedule = {
      styleId,
      styleCode,
      styleName,
      planQty: this.totalQty,
      sourceItems,
      planDeliveryDate: this.draft.planDeliveryDate || null,
      remark: this.draft.remark.trim() || null,
    };
    return this.submit.run(() => this.api.create(schedule), {
      busy: '提交中…',
      success: hasPendingSchedule ? '已合并' : '已生成',
      seconds: 1.2,
      failed: '排产失败',
      lookAt: ['ScheduleList'],
      leave: {
        navigation,
        after: 300,
        to: ({ scheduleId }) => navigation.replace('ScheduleDetail', { scheduleId }),
      },
    });
  }

  /** Others may have scheduled a part of it meanwhile: what the user has entered stays as far as it still can. */
  private follow(ordered: QtyMatrix) {
    const wanted = merge(this.known, toJS(this.qty), ordered);
    const cells = Object.entries(ordered).map(([key, most]) => [key, Math.min(wanted[key] ?? 0, most)]);
    this.qty = Object.fromEntries(cells.filter(([, qty]) => qty));
    this.known = ordered;
  }

  private async fetchOrdered(styleId: number): Promise<Ordered> {
    const [all, style] = await Promise.all([
      this.api.listSourceOrderLines(styleId),
      // Only the order of colours and sizes depends on it.
      this.orders.getStyleColorSizes(styleId).catch(() => null),
    ]);
    const lines = all.filter(({ occupied }) => !occupied);
    // When nothing is left of a form that is being filled in, the answer to it says so.
    if (!lines.length && this.ordered.value) return this.ordered.value;
    return { lines, grid: gridOfLines(lines, style ?? {}) };
  }
}
