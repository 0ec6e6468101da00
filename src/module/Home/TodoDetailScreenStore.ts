/*
 * Keeps one task loaded by its id and marks it done, both through the injected API; the steps of
 * loading and submitting are left to the two helper objects it holds.
 */
import { DashboardApi, type Task } from '@/api/DashboardApi';
import { injectable } from '@/app/storeContainer';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { type Leavable, Submit } from '@/components/load/submit';

@injectable()
export class TodoDetailScreenStore {
  readonly task = new LoadedRecord<Task>(id => this.api.getTaskDetail(id), {
    missingId: '暂无任务详情',
  });
  readonly submit = new Submit();

  constructor(private readonly api: DashboardApi) {}

  markDone(id: number, navigation: Leavable) {
    return this.submit.run(() => this.api.markTaskDone(id), {
      ask: { title: '标记完成', message: '确认将该任务标记为已完成？', cancel: '取消', confirm: '确认' },
      busy: '处理中…',
      success: '已完成',
      seconds: 1.2,
      failed: '标记完成失败',
      failure: 'toast',
      // Reads the task afresh from the server, so the answer does not rest on the copy held in
      // `task`.
      isDone: async () => (await this.api.getTaskDetail(id)).status === 'DONE',
      leave: { navigation, after: 300 },
    });
  }
}
