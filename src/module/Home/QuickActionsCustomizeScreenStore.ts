import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { injectable } from '@/app/storeContainer';
import { type Leavable, Submit } from '@/components/load/submit';
import { confirm } from '@/components/message/confirm';
import { Toast } from '@/components/message/Toast';
import { alert } from '@/platform/alert';
import {
  defaultQuickActions,
  MAX_QUICK_ACTIONS,
  QUICK_ACTIONS_CATALOG,
  type QuickAction,
  readQuickActions,
  writeQuickActions,
} from './quickActions';

@injectable()
export class QuickActionsCustomizeScreenStore {
  chosen: readonly QuickAction[] = [];
  isRead = false;
  readonly submit = new Submit();
  private saved: readonly QuickAction[] = [];

  constructor() {
    makeAutoObservable<QuickActionsCustomizeScreenStore, 'saved'>(this, {
      chosen: observableRef,
      saved: observableRef,
    });
  }

  get others() {
    return QUICK_ACTIONS_CATALOG.filter(action => !this.chosen.includes(action));
  }

  get isFull() {
    return this.chosen.length >= MAX_QUICK_ACTIONS;
  }

  get isChanged() {
    const { chosen, saved } = this;
    return chosen.length !== saved.length || chosen.some((action, at) => action !== saved[at]);
  }

  async read() {
    const actions = (await readQuickActions()).slice(0, MAX_QUICK_ACTIONS);
    runInAction(() => {
      this.chosen = actions;
      this.saved = actions;
      this.isRead = true;
    });
  }

  add(action: QuickAction) {
    if (this.isFull) Toast.info(`最多 ${MAX_QUICK_ACTIONS} 个`, 1.2);
    else this.chosen = [...this.chosen, action];
  }

  remove(action: QuickAction) {
    this.chosen = this.chosen.filter(other => other !== action);
  }

  /** Changes places with the next action. */
  moveDown(at: number) {
    this.chosen = this.chosen.with(at, this.chosen[at + 1]).with(at + 1, this.chosen[at]);
  }

  async reset() {
    const isSure = await confirm({
      title: '恢复默认',
      message: '将快捷操作恢复为系统默认，确定？',
      cancel: '取消',
      confirm: '恢复',
    });
    if (isSure)
      runInAction(() => {
        this.chosen = defaultQuickActions();
      });
  }

  async save(navigation: Leavable) {
    if (!this.chosen.length) {
      alert('至少保留 1 个快捷操作');
      return;
    }
    await this.submit.run(() => writeQuickActions(this.chosen), {
      busy: '',
      success: '已保存',
      seconds: 1,
      failed: '保存失败',
      failure: 'message',
      leave: { navigation, after: 300 },
    });
  }
}
