import { ScheduleApi } from '@/api/ScheduleApi';
import type { ScheduleVO } from '@/api/ScheduleVO';
import { injectable } from '@/app/storeContainer';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { type Leavable, Submit } from '@/components/load/submit';
import { conversionOf, yesOrNo } from './conversion';

@injectable()
export class ScheduleDetailScreenStore {
  readonly schedule = new LoadedRecord(id => this.api.getById(id), {
    missingId: '暂无排产单详情',
  });
  readonly submit = new Submit();

  constructor(private readonly api: ScheduleApi) {}

  convert(schedule: ScheduleVO) {
    return this.submit.run(() => this.api.convertToProduction(schedule.scheduleId), {
      ...conversionOf(schedule),
      key: 'convert',
      onSuccess: converted => this.schedule.set(converted),
    });
  }

  voidSchedule({ scheduleId, scheduleCode }: ScheduleVO, navigation: Leavable) {
    return this.submit.run(() => this.api.voidSchedule(scheduleId), {
      key: 'void',
      ask: {
        title: '作废排产单',
        message: `确认作废排产单 ${scheduleCode}？作废后已排产明细将重新变为未排产。`,
        isDangerous: true,
        ...yesOrNo,
      },
      busy: '处理中…',
      success: '已作废',
      seconds: 1.2,
      failed: '作废失败',
      failure: 'message',
      leave: { navigation, after: 300 },
    });
  }

  voidProductionOrder({ scheduleId, scheduleCode, productionOrderCode }: ScheduleVO) {
    return this.submit.run(() => this.api.voidProductionOrder(scheduleId), {
      key: 'void',
      ask: {
        title: '作废生产单',
        message: [
          `确认作废排产单 ${scheduleCode} 关联的生产单 ${productionOrderCode ?? ''}？`,
          '注意：生产单可能已下达，作废将影响下游业务，请谨慎操作。',
        ].join('\n'),
        isDangerous: true,
        ...yesOrNo,
      },
      busy: '处理中…',
      success: '已作废生产单',
      seconds: 1.2,
      failed: '作废生产单失败',
      failure: 'message',
      onSuccess: schedule => this.schedule.set(schedule),
    });
  }
}
