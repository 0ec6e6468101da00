import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { DashboardApi, type Task, type TaskStatus } from '@/api/DashboardApi';
import { OutsourceApi } from '@/api/OutsourceApi';
import type { OutsourceOrderStatus } from '@/api/OutsourceOrder';
import { ProductionOrderApi } from '@/api/ProductionOrderApi';
import { type PageData, readPage } from '@/api/readPage';
import { ScheduleApi } from '@/api/ScheduleApi';
import { injectable } from '@/app/storeContainer';
import { LoadedRecord } from '@/components/record/LoadedRecord';
import { lastFiveYears } from './day';
import { type QuickAction, readQuickActions } from './quickActions';

export const atFactories: OutsourceOrderStatus[] = ['OUTSOURCED', 'PARTIAL_COMPLETED'];

@injectable()
export class HomeScreenStore {
  /** When the user last came to the screen. */
  now = new Date();
  /** Missing until the device has been asked. */
  quickActions?: QuickAction[] = undefined;
  todoStatus: TaskStatus = 'PENDING';
  /** A count that cannot be had is missing; the others stand. */
  readonly counts = new LoadedRecord(() => this.fetchCounts(), { busy: 'spinner' });
  readonly todos = new LoadedRecord<PageData<Task>>(
    () => this.dashboard.queryTasks({ scope: 'MY', status: this.todoStatus }),
    { busy: 'spinner', failure: 'text', quietFailure: 'toast' },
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
    return value && loading.kind !== 'open' ? readPage(value).rows : undefined;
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

  refresh() {
    this.counts.refresh();
    this.todos.refresh();
  }

  switchTodoStatus(status: TaskStatus) {
    if (status === this.todoStatus) return;
    this.todoStatus = status;
    this.todos.reload();
  }

  private async fetchCounts() {
    const firstRow = { pageNo: 1, pageSize: 1 };
    const [pendingCount, inProgressCount, outsourceInTransitCount, stockAlertCount] = await Promise.all([
      countOf(this.schedules.listSourceStyles(firstRow)),
      countOf(this.productionOrders.listProductionOrders({ ...firstRow, statuses: ['IN_PROGRESS'] })),
      countOf(
        this.outsourcing.listOutsourceOrders({ ...firstRow, statusList: atFactories, ...lastFiveYears() }),
      ),
      countOf(this.dashboard.getInventoryAlerts(), alerts => alerts?.rows?.length),
    ]);
    return { pendingCount, inProgressCount, outsourceInTransitCount, stockAlertCount };
  }
}

type Rows = PageData<unknown> | undefined;

const totalOf = (page: Rows) => page?.total ?? page?.count;

const countOf = (asked: Promise<Rows>, read = totalOf) => asked.then(read).catch(() => undefined);
