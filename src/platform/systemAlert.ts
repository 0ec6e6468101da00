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

/** Two lines of letters; a Chinese character is as wide as two. */
const TITLE_WIDTH = 40;

/** What a server says may be long, and Android cuts a title after two lines. */
function readable(question: Parameters<ShowAlert>): Parameters<ShowAlert> {
  const [title, message, ...answers] = question;
  const width = title.replace(/[^ -~]/g, '  ').length;
  const isCut = Platform.OS === 'android' && width > TITLE_WIDTH;
  return isCut ? ['', [title, message].filter(Boolean).join('\n\n'), ...answers] : question;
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
