import { Alert } from 'react-native';

export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => unknown;
}

export interface AlertOptions {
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

export const systemAlert: ShowAlert = (...question) => Alert.alert(...question);

/** For the browser: closes what is still unanswered. Phones do not let go of a dialog that is open. */
export function closeAlerts() {}
