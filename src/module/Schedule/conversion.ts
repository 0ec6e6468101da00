import type { ScheduleVO } from '@/api/ScheduleVO';
import type { SubmitOptions } from '@/components/load/submit';

export const yesOrNo = { cancel: '取消', confirm: '确认' };

/** How a schedule is made into a production order. */
export const conversionOf = ({ scheduleCode, planQty }: ScheduleVO) =>
  ({
    ask: {
      title: '转生产',
      message: `将排产单 ${scheduleCode}（共 ${planQty} 件）转换为生产单？`,
      ...yesOrNo,
    },
    busy: '处理中…',
    success: '已转生产',
    seconds: 1.2,
    failed: '转生产失败',
    failure: 'message',
  }) satisfies SubmitOptions<ScheduleVO>;
