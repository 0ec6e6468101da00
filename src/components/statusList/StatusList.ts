import { makeAutoObservable } from 'mobx';
import { PagedList } from '@/components/list/PagedList';
import type { PageAnswer, PageQuery } from '@/components/list/pages';
import { Submit, type SubmitOptions } from '@/components/load/submit';
import { switchOver } from './switchOver';

export type StatusKey = 'all' | 'enabled' | 'disabled';

type Options<T, Field extends keyof T> = {
  /** Where the record has its status. */
  field: Field;
  /** What the server calls the two. */
  enabled: NonNullable<T[Field]>;
  disabled: NonNullable<T[Field]>;
  /** What a record without a status counts as; enabled, unless given. */
  unset?: NonNullable<T[Field]>;
  nameOf: (record: T) => string;
  /** Asks for all records when no status is given. */
  fetchPage: (page: PageQuery, status: NonNullable<T[Field]> | undefined) => Promise<PageAnswer<T>>;
  changeStatus: (record: T, status: NonNullable<T[Field]>) => Promise<unknown>;
  /** Asks and tells in other words than those for master data. */
  words?: (name: string, disables: boolean) => SubmitOptions<unknown>;
};

/** A list of master records, which are never deleted but disabled, and enabled again. */
export class StatusList<T extends { id: number }, Field extends keyof T = keyof T> {
  status: StatusKey = 'enabled';
  readonly list: PagedList<T>;
  private readonly submit = new Submit();

  constructor(private readonly options: Options<T, Field>) {
    this.list = new PagedList(page =>
      options.fetchPage(page, this.status === 'all' ? undefined : options[this.status]),
    );
    makeAutoObservable<StatusList<T, Field>, 'options' | 'submit'>(this, {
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
    const { field, enabled, disabled, unset = enabled } = this.options;
    // Some records carry the number as a text.
    return String(record[field] ?? unset) !== String(disabled);
  }

  /** The change of its status is on its way. */
  isRunning(record: T) {
    return this.submit.isRunning(record.id);
  }

  /** Disables an enabled record and the other way round. */
  switchOver(record: T) {
    const { field, enabled, disabled, nameOf, changeStatus, words = switchOver } = this.options;
    const disables = this.isEnabled(record);
    const status = disables ? disabled : enabled;
    return this.submit.run(() => changeStatus(record, status), {
      ...words(nameOf(record), disables),
      onSuccess: () => this.list.put({ ...record, [field]: status }),
      key: record.id,
    });
  }
}
