import { makeAutoObservable } from 'mobx';
import { t } from '@/app/i18n/i18n';
import { PagedList } from '@/components/list/PagedList';
import type { PageAnswer, PageQuery } from '@/components/list/pages';
import type { Answer } from '@/components/load/answer';
import { Submit } from '@/components/submit';

export type StatusKey = 'all' | 'enabled' | 'disabled';

type Options<T, Status> = {
  /** What the server calls the two. */
  enabled: Status;
  disabled: Status;
  /** A record without one counts as enabled. */
  statusOf: (record: T) => Status | undefined;
  nameOf: (record: T) => string;
  /** Asks for all records when no status is given. */
  fetchPage: (page: PageQuery, status: Status | undefined) => Promise<PageAnswer<T>>;
  changeStatus: (record: T, status: Status) => Promise<Answer<unknown>>;
};

/** A list of master records, which are never deleted but disabled, and enabled again. */
export class StatusList<T extends { id: number }, Status = unknown> {
  status: StatusKey = 'enabled';
  readonly list: PagedList<T>;
  private readonly submit = new Submit();

  constructor(private readonly options: Options<T, Status>) {
    this.list = new PagedList(page =>
      options.fetchPage(page, this.status === 'all' ? undefined : options[this.status]),
    );
    makeAutoObservable<StatusList<T, Status>, 'options' | 'submit'>(this, {
      list: false,
      options: false,
      submit: false,
    });
  }

  select(status: StatusKey) {
    if (status === this.status) return;
    this.status = status;
    return this.list.reload();
  }

  isEnabled(record: T) {
    return this.options.statusOf(record) !== this.options.disabled;
  }

  /** Disables an enabled record and the other way round. */
  switchOver(record: T) {
    const { options } = this;
    const name = options.nameOf(record);
    const disables = this.isEnabled(record);
    return this.submit.run(
      () => options.changeStatus(record, disables ? options.disabled : options.enabled),
      {
        ask: { title: t(disables ? 'common.confirmDisable' : 'common.confirmEnable', { name }) },
        busy: '',
        success: t(disables ? 'common.disableSuccess' : 'common.enableSuccess'),
        seconds: 1.5,
        failed: t(disables ? 'common.disableFailed' : 'common.enableFailed'),
        onSuccess: () => this.list.refreshOne(record.id),
        key: record.id,
      },
    );
  }
}
