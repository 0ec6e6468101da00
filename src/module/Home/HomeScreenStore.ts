import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { DashboardApi, type TaskStatus } from '@/api/DashboardApi';
import { OutsourceApi } from '@/api/OutsourceApi';
import type { OutsourceOrderStatus } from '@/api/OutsourceOrder';
import { ProductionOrderApi } from '@/api/ProductionOrderApi';
import { totalOf } from '@/api/readPage';
import { ScheduleApi } from '@/api/ScheduleApi';
import { injectable } from '@/app/storeContainer';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { whatCame } from '@/components/load/whatCame';
import { lastFiveYears } from './day';
import { type QuickAction, readQuickActions } from './quickActions';

export const atFactories: OutsourceOrderStatus[] = ['OUTSOURCED', 'PARTIAL_COMPLETED'];

/** A count that could not be had yet is missing; the others stand. */
type HomeCounts = {
  pendingCount?: number;
  inProgressCount?: number;
  outsourceInTransitCount?: number;
  stockAlertCount?: number;
};

@injectable()
export class HomeScreenStore {
  /** When the user last came to the screen. */
  now = new Date();
  /** Missing until the device has been asked. */
  quickActions?: QuickAction[] = undefined;
  todoStatus: TaskStatus = 'PENDING';
  readonly counts = new LoadedRecord<HomeCounts>(() => this.fetchCounts());
  readonly todos = new LoadedRecord(() =>
    this.dashboard.queryTasks({ scope: 'MY', status: this.todoStatus }),
  );

  constructor(
    private readonly productionOrders: ProductionOrderApi,
    private readonly outsourcing: OutsourceApi,
    private readonly dashboard: DashboardApi,
    private readonly schedules: ScheduleApi,
  ) {
    makeAutoObservable(this, { quickActions: observableRef });
  }

  /** Missing while they are on their way, and when they cannot be had. */
  get tasks() {
    const { value, loading } = this.todos;
    return value && loading.kind !== 'open' ? value.rows : undefined;
  }

  /** Of the part that could not be brought up to date, if there is one: the page says so once. */
  get loading() {
    const shown = this.tasks ? [this.counts, this.todos] : [this.counts];
    return (shown.find(({ loading }) => loading.error) ?? this.counts).loading;
  }

  get isRefreshing() {
    return [this.counts, this.todos].some(({ loading }) => loading.kind === 'refresh');
  }

  /** The user comes to the screen, or back to it. */
  async arrive() {
    this.now = new Date();
    this.counts.reloadQuietly();
    this.todos.reloadQuietly();
    const quickActions = await readQuickActions();
    runInAction(() => {
      this.quickActions = quickActions;
    });
  }

  async refresh() {
    await Promise.all([this.counts.refresh(), this.todos.refresh()]);
  }

  switchTodoStatus(status: TaskStatus) {
    if (status === this.todoStatus) return;
    this.todoStatus = status;
    this.todos.reload();
  }

  private async fetchCounts(): Promise<HomeCounts> {
    const firstRow = { pageNo: 1, pageSize: 1 };
    const atWork = { ...firstRow, statuses: ['IN_PROGRESS' as const] };
    const away = { ...firstRow, statusList: atFactories, ...lastFiveYears() };
    return whatCame<HomeCounts>(
      {
        pendingCount: totalOf(this.schedules.listSourceStyles(firstRow)),
        inProgressCount: totalOf(this.productionOrders.listProductionOrders(atWork)),
        outsourceInTransitCount: totalOf(this.outsourcing.listOutsourceOrders(away)),
        stockAlertCount: this.dashboard.getInventoryAlerts().then(({ rows }) => rows.length),
      },
      this.counts.value,
    );
  }
}
