import { observable, runInAction, when } from 'mobx';
import { AccessibilityInfo, Platform } from 'react-native';

export type ToastKind = 'success' | 'fail' | 'info' | 'text' | 'loading';

export type ShownToast = {
  kind: ToastKind;
  text: string;
  since: number;
  onClose?: () => void;
};

/** The one toast on screen. */
export const shownToast = observable.box<ShownToast | undefined>(undefined, { deep: false });

const DEFAULT_SECONDS = 2;
/** Milliseconds in which a success can be read before a failure that followed it takes its place. */
const READING_TIME = 1000;
let timer: ReturnType<typeof setTimeout> | undefined;
/** A failure that waits for that. */
let waiting: object | undefined;

function replaceBy(next?: Omit<ShownToast, 'since'>) {
  clearTimeout(timer);
  const closed = shownToast.get();
  runInAction(() => shownToast.set(next && { ...next, since: Date.now() }));
  closed?.onClose?.();
  // Elsewhere the region that shows the toast announces it.
  if (next && Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(next.text);
}

function showFor(kind: ToastKind) {
  return (text: string, seconds = DEFAULT_SECONDS, onClose?: () => void) => {
    replaceBy({ kind, text, onClose });
    timer = setTimeout(replaceBy, seconds * 1000);
  };
}

const showFailure = showFor('fail');

function fail(...toast: Parameters<typeof showFailure>) {
  const shown = shownToast.get();
  const wait = shown?.kind === 'success' ? shown.since + READING_TIME - Date.now() : 0;
  if (wait <= 0) return showFailure(...toast);
  waiting = toast;
  // By then something else may cover the screen, and must go on doing so.
  const isFree = () => shownToast.get()?.kind !== 'loading';
  const showStill = () => waiting === toast && showFailure(...toast);
  setTimeout(() => when(isFree, showStill), wait);
}

/** Short messages above everything else. Each takes the place of the one before. */
export const Toast = {
  /** `onClose` runs once the toast has gone. */
  success: showFor('success'),
  fail,
  /** Shows no failure that still waits: it has turned out to be none. */
  takeBack: () => {
    waiting = undefined;
  },
  info: showFor('info'),
  /** The text alone, without a mark. */
  show: showFor('text'),
  /** Keeps the screen from being touched until `dismiss` or the next toast. */
  loading: (text: string) => replaceBy({ kind: 'loading', text }),
  dismiss: () => replaceBy(),
};
