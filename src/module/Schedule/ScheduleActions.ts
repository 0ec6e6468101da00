import type { ScheduleApi } from '@/api/ScheduleApi';
import type { ScheduleVO } from '@/api/ScheduleVO';
import { tellDifferences } from '@/components/editor/openLines';
import { type Leavable, Submit, type SubmitOptions } from '@/components/load/submit';
import type { Question } from '@/components/message/confirm';
import { awaitsProduction } from './scheduleStatus';

type Action = Pick<SubmitOptions<ScheduleVO>, 'success' | 'failed' | 'key' | 'leave'> & {
  ask: Question;
  /** Answers with the schedule as it is afterwards. */
  send: () => Promise<ScheduleVO>;
  /** Whether a schedule that stands so, or is no longer there, shows that it has been done. */
  isDone: (now?: ScheduleVO) => boolean;
};

/** What a user is asked about, beside the schedule itself. */
const factsOf = ({ scheduleCode, planQty, productionOrderCode }: ScheduleVO) => ({
  // Only the list may tell it.
  ...(planQty > 0 && { [`${scheduleCode} 计划数量`]: String(planQty) }),
  [`${scheduleCode} 生产单`]: productionOrderCode,
});

/** What becomes of a schedule. Others add to it, send it into production and take it back meanwhile. */
export class ScheduleActions {
  readonly submit = new Submit();

  constructor(
    private readonly api: ScheduleApi,
    /** Shows a schedule as it is by now. */
    private readonly show: (now: ScheduleVO) => void,
  ) {}

  convert(schedule: ScheduleVO) {
    const { scheduleId, scheduleCode, planQty } = schedule;
    return this.run(schedule, {
      key: scheduleId,
      ask: { title: '转生产', message: `将排产单 ${scheduleCode}（共 ${planQty} 件）转换为生产单？` },
      send: () => this.api.convertToProduction(scheduleId),
      isDone: now => now?.status === 'CONVERTED',
      success: '已转生产',
      failed: '转生产失败',
    });
  }

  voidSchedule(schedule: ScheduleVO, navigation: Leavable) {
    const { scheduleId, scheduleCode } = schedule;
    return this.run(schedule, {
      key: 'void',
      ask: {
        title: '作废排产单',
        message: `确认作废排产单 ${scheduleCode}？作废后已排产明细将重新变为未排产。`,
        isDangerous: true,
      },
      send: () => this.api.voidSchedule(scheduleId).then(() => schedule),
      isDone: now => !now,
      success: '已作废',
      failed: '作废失败',
      leave: { navigation, after: 300 },
    });
  }

  voidProductionOrder(schedule: ScheduleVO) {
    const { scheduleId, scheduleCode, productionOrderCode } = schedule;
    return this.run(schedule, {
      key: 'void',
      ask: {
        title: '作废生产单',
        message: [
          `确认作废排产单 ${scheduleCode} 关联的生产单 ${productionOrderCode ?? ''}？`,
          '注意：生产单可能已下达，作废将影响下游业务，请谨慎操作。',
        ].join('\n'),
        isDangerous: true,
      },
      send: () => this.api.voidProductionOrder(scheduleId),
      isDone: now => !!now && awaitsProduction(now.status),
      success: '已作废生产单',
      failed: '作废生产单失败',
    });
  }

  private run(asked: ScheduleVO, { ask, send, isDone, ...options }: Action) {
    const doneAs = (now?: ScheduleVO) => isDone(now) && (now ?? asked);
    /** Whoever was quicker, or a try without an answer, has left nothing to send. */
    let done: ScheduleVO | false = false;
    return this.submit.run(async () => done || send(), {
      ...options,
      ask: { ...ask, cancel: '取消', confirm: '确认' },
      busy: '处理中…',
      seconds: 1.2,
      failure: 'message',
      lookAt: 'behind',
      prepare: async () => {
        const now = await this.read(asked);
        if (now) this.show(now);
        done = doneAs(now);
        return !now || !!done || !tellDifferences(asked, now, factsOf);
      },
      isDone: async () => doneAs(await this.read(asked)),
      onSuccess: now => this.show(now),
    });
  }

  /** The schedule as it is by now; nothing once it has been voided. */
  private async read({ scheduleId, scheduleCode }: ScheduleVO) {
    try {
      return await this.api.getById(scheduleId);
    } catch (error) {
      const { rows } = await this.api.list({ scheduleCode });
      if (rows.some(row => row.scheduleId === scheduleId)) throw error;
    }
  }
}
