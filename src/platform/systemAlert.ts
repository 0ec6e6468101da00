import { Alert, AppState, Platform } from 'react-native';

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

/** A server's refusal may be long, and Android cuts a title after two lines. */
function readable(question: Parameters<ShowAlert>): Parameters<ShowAlert> {
  const [title, message, ...answers] = question;
  const isCut = Platform.OS === 'android' && !message && title.length > 20;
  return isCut ? ['', title, ...answers] : question;
}

/** What was asked while another app was in front: Android would never show it. */
let waiting: Parameters<ShowAlert>[] = [];

AppState.addEventListener('change', state => {
  if (state !== 'active') return;
  const questions = waiting;
  waiting = [];
  for (const question of questions) Alert.alert(...readable(question));
});

export const systemAlert: ShowAlert = (...question) => {
  const isAway = ['background', 'inactive'].includes(AppState.currentState ?? '');
  if (isAway) waiting.push(question);
  else Alert.alert(...readable(question));
};

/** Lets go of what is still unanswered. Phones keep a dialog that is open already. */
export function closeAlerts() {
  const questions = waiting;
  waiting = [];
  for (const [, , , options] of questions) options?.onDismiss?.();
}
