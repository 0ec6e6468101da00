import type { WorkOrder, WorkOrderApi } from '@/api/WorkOrderApi';
import { askForValue } from '@/components/form/askForValue';
import { Submit, type SubmitOptions } from '@/components/load/submit';
import type { Question } from '@/components/message/confirm';
import { parseNumber } from '@/components/values/number';
import { qtyOf } from '@/components/values/quantity';
import { alert } from '@/platform/alert';
import { errorText } from '@/services/http';
import { showWithdrawal, type WithdrawalTexts } from './showWithdrawal';
import { workerOf } from './workOrderCards';

/** The screen on which the work order is shown. */
type Shown = {
  /** The work order as it was read last; nothing when it is no longer there. */
  find: (id: number) => WorkOrder | undefined;
  /** Takes what the server has accepted. */
  change: (id: number, fields: Partial<WorkOrder>) => void;
};

const NOTHING_LEFT = '该工单已无剩余件可交货';

/** What a foreman does with a work order, in the list and on its own page. */
export class WorkOrderActions {
  readonly submit = new Submit();

  constructor(
    private readonly api: WorkOrderApi,
    private readonly shown: Shown,
  ) {}

  /** Reports every piece that is left as a good one. */
  deliver(work: WorkOrder) {
    const { id, ver } = work;
    const left = qtyOf(work.planQty) - qtyOf(work.completedQty);
    if (left <= 0) return alert(NOTHING_LEFT);
    const message = `${workerAndBundle(work)}\n把剩余 ${left} 件以合格状态交付？`;
    const ask = { title: '确认交货', message, confirm: '确认' };
    const deliver = async () => {
      const pieces = await beforehand(this.api.reportableItems(id));
      const items = pieces
        .filter(({ reported }) => !reported)
        .map(piece => ({ ticketItemId: piece.id, qualifiedQty: 1, defectiveQty: 0 }));
      if (items.length === 0) throw new Error(NOTHING_LEFT);
      return this.api.completeByItems(id, { ver, items });
    };
    return this.submit.run(deliver, {
      key: id,
      ask,
      busy: '提交中…',
      success: '已交货',
      seconds: 1.2,
      failed: '操作失败',
      failure: 'message',
      lookAt: 'behind',
      onSuccess: () => this.shown.change(id, { status: 'COMPLETED', hasReports: true }),
    });
  }

  /** `named` stands before the price that holds now. */
  changePrice(work: WorkOrder, named = '') {
    const { id, unitPrice } = work;
    const priceNow = () => (this.shown.find(id) ?? work).unitPrice;
    const isPrice = (text: string) => (parseNumber(text) ?? -1) >= 0;
    askForValue({
      title: '修改工价',
      confirm: '确认',
      message: () => `${named}当前 ¥${priceNow() ?? 0}/件`,
      label: '单价',
      placeholder: '输入新的单价',
      initial: unitPrice ? String(unitPrice) : '',
      kind: 'number',
      // Where there is a price, an empty field is one that is being typed.
      check: text => (isPrice(text) || (!text && !priceNow()) ? undefined : '请输入有效的单价'),
      send: async text => {
        const price = { unitPrice: parseNumber(text) ?? 0 };
        await this.api.updateUnitPrice(id, { ver: await this.versionOf(work), ...price });
        this.shown.change(id, price);
      },
      success: '已更新',
      seconds: 1.2,
      failed: '改价失败',
      failure: 'message',
    });
  }

  withdraw(work: WorkOrder, texts: WithdrawalTexts) {
    const { id } = work;
    showWithdrawal({
      texts,
      read: () => this.api.workReports(id),
      send: async reports => this.api.withdrawReport(id, { ver: await this.versionOf(work), ...reports }),
    });
  }

  /** The pieces go back to where they waited for a worker. */
  cancel(work: WorkOrder, message: string, options: Pick<SubmitOptions<unknown>, 'failed' | 'leave'>) {
    const ask: Question = { title: '取消工单', message, confirm: '确认', isDangerous: true };
    return this.submit.run(() => this.api.cancel(work.id, work.ver), {
      key: work.id,
      ask,
      busy: '处理中…',
      success: '已取消',
      seconds: 1.2,
      failure: 'message',
      onSuccess: () => this.shown.change(work.id, { status: 'CANCELLED' }),
      ...options,
    });
  }

  /** The version to change: after a refusal the newest one, also of a work order that has left the list. */
  private async versionOf({ id }: WorkOrder) {
    return (this.shown.find(id) ?? (await beforehand(this.api.getById(id)))).ver;
  }
}

/** Whose wages it is about, and for which pieces. */
const workerAndBundle = (work: WorkOrder) =>
  [
    [workerOf(work), work.processName],
    [work.packageNo && `包号 ${work.packageNo}`, work.ticketCode && `菲票 ${work.ticketCode}`],
    [work.styleCode, work.colorName, work.sizeName],
  ]
    .map(facts => facts.filter(Boolean).join(' · '))
    .filter(Boolean)
    .join('\n');

/** For what is read before something is sent: when it fails, nobody has to wonder what became of the sending. */
async function beforehand<T>(asked: Promise<T>) {
  try {
    return await asked;
  } catch (error) {
    throw new Error(errorText(error));
  }
}
