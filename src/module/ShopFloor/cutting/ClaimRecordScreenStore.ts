import { makeAutoObservable } from 'mobx';
import { type CuttingOrder, CuttingOrderApi } from '@/api/CuttingOrderApi';
import { injectable } from '@/app/storeContainer';
import { today } from '@/components/date/day';
import type { DateRange } from '@/components/date/shortcuts';
import { PagedList } from '@/components/list/PagedList';
import { qtyOf } from '@/components/values/quantity';

/** How far back from today each tab reaches. */
export const DATE_TABS = { 当天: 0, 近7天: 7, 近15天: 15, 近30天: 30 };

type DateTab = keyof typeof DATE_TABS;

@injectable()
export class ClaimRecordScreenStore {
  /** Which days: those of a tab, or two that the user picked. */
  days: DateTab | DateRange = '近30天';
  excludeCancelled = true;
  onlyUnreceived = false;

  readonly list = new PagedList<CuttingOrder>(
    ({ keyword, ...page }) => {
      const { start: cutDateStart, end: cutDateEnd } = this.readRange();
      const orderBy = 'cut_date DESC, id DESC';
      return this.api.list({ ...page, styleKeyword: keyword, cutDateStart, cutDateEnd, orderBy });
    },
    { keeps: cutting => this.keeps(cutting) },
  );

  constructor(private readonly api: CuttingOrderApi) {
    makeAutoObservable<ClaimRecordScreenStore, 'api'>(this, { api: false, list: false });
  }

  show(question: Partial<Pick<ClaimRecordScreenStore, 'days' | 'excludeCancelled' | 'onlyUnreceived'>>) {
    Object.assign(this, question);
    this.list.reload();
  }

  /** Worked out whenever it is used, since today moves on while the screen is open. */
  readRange(): DateRange {
    if (typeof this.days === 'object') return this.days;
    return { start: today(-DATE_TABS[this.days]), end: today() };
  }

  private keeps({ status, unreceivedPackageNum }: CuttingOrder) {
    if (this.excludeCancelled && status === 'CANCELLED') return false;
    return !this.onlyUnreceived || qtyOf(unreceivedPackageNum) > 0;
  }
}
