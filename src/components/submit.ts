import { makeAutoObservable, observable, runInAction } from 'mobx';
import { t } from '@/app/i18n/i18n';
import { confirm, type Question } from './confirm';
import { type Answer, unwrap } from './load/answer';
import { showBusy } from './load/busyToast';
import { type FailurePlace, tellFailure } from './load/failure';
import { Toast } from './Toast';

/** A screen that an action may leave: what `useNavigation()` gives it. */
export type Leavable = { isInFront(): boolean; goBack(): void };

type Leaving<T> = {
  navigation: Leavable;
  /** Where to go; back, unless given. */
  to?: (result: T) => void;
  /** Milliseconds that the screen stays, for its success to be read. */
  after?: number;
};

export type SubmitOptions<T> = {
  /** Nothing is sent unless the user says yes to this. */
  ask?: Question;
  /** The text that covers the screen meanwhile; '' leaves the screen free. */
  busy?: string;
  /** The toast that tells the success, and for how many seconds. */
  success?: string;
  seconds?: number;
  /** The failure's title, which also stands in for a failure without words. */
  failed?: string;
  failure?: FailurePlace;
  /** Runs once the server has accepted, before the screen is left. */
  onSuccess?: (result: T) => unknown;
  leave?: Leaving<T>;
  /** Actions with different keys, as on different rows, may run side by side. */
  key?: number | string;
};

/** The frame around what a screen sends: ask, send once, report, leave. */
export class Submit {
  /** By key, whether the user has agreed already. */
  private readonly running = observable.map<number | string, boolean>();

  constructor() {
    makeAutoObservable(this);
  }

  get isBusy() {
    return this.running.size > 0;
  }

  /** Whether this action is on its way; the question before it does not count. */
  isRunning(key: number | string) {
    return this.running.get(key) === true;
  }

  /** Completes with true once the server has accepted. Does nothing while the same action runs. */
  async run<T>(send: () => Promise<Answer<T>>, options: SubmitOptions<T> = {}): Promise<boolean> {
    const { key = '', ask, onSuccess, leave } = options;
    if (this.running.has(key)) return false;
    this.running.set(key, !ask);
    const reopen = () => runInAction(() => this.running.delete(key));
    let isLeaving = false;
    try {
      if (ask && !(await confirm(ask))) return false;
      runInAction(() => this.running.set(key, true));
      const accepted = await sendAndTell(send, options);
      if (!accepted) return false;
      await onSuccess?.(accepted.result);
      isLeaving = !!leave;
      if (leave) leaveScreen(leave, accepted.result, reopen);
      return true;
    } finally {
      if (!isLeaving) reopen();
    }
  }
}

async function sendAndTell<T>(send: () => Promise<Answer<T>>, options: SubmitOptions<T>) {
  const {
    busy = t('common.loading'),
    success,
    seconds,
    failed = t('common.submitFailed'),
    failure,
  } = options;
  const endBusy = busy ? showBusy(busy) : () => {};
  try {
    const result = unwrap(await send());
    endBusy();
    if (success) Toast.success(success, seconds);
    return { result };
  } catch (error) {
    endBusy();
    tellFailure(error, failure ?? 'alert', failed);
  }
}

/** Longer than a screen takes to slide away. */
const TRANSITION = 1000;

function leaveScreen<T>(
  { navigation, to = navigation.goBack, after = 0 }: Leaving<T>,
  result: T,
  reopen: () => void,
) {
  setTimeout(() => {
    // Whoever has gone on to another screen is left there, and finds this one closed: it has been sent.
    if (!navigation.isInFront()) return;
    to(result);
    setTimeout(reopen, TRANSITION);
  }, after);
}
