import { Alert, AppState } from 'react-native';

export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => unknown;
}

interface AlertOptions {
  /** Whether the user may leave without an answer. */
  cancelable?: boolean;
  onDismiss?: () => unknown;
}

export type ShowAlert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
) => void;

/** What was asked while another app was in front: Android would never show it. */
let waiting: Parameters<ShowAlert>[] = [];

AppState.addEventListener('change', state => {
  if (state !== 'active') return;
  const questions = waiting;
  waiting = [];
  for (const question of questions) Alert.alert(...question);
});

export const systemAlert: ShowAlert = (...question) => {
  const isAway = ['background', 'inactive'].includes(AppState.currentState ?? '');
  if (isAway) waiting.push(question);
  else Alert.alert(...question);
};

/** Lets go of what is still unanswered. Phones keep a dialog that is open already. */
export function closeAlerts() {
  const questions = waiting;
  waiting = [];
  for (const [, , , options] of questions) options?.onDismiss?.();
}
