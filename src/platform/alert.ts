import { type ShowAlert, systemAlert } from './systemAlert';

let mayShow = (_title: string) => true;
let closingWord = () => 'OK';

/** From now on every alert of the app shows only if this agrees. */
export function guardAlerts(guard: (title: string) => boolean) {
  mayShow = guard;
}

/** What the button of a plain notice says. */
export function nameClosingButton(word: () => string) {
  closingWord = word;
}

/** Takes what the toolkit's `Alert.alert` takes, and works in the browser too. */
export const alert: ShowAlert = (title, message, buttons = [{ text: closingWord() }], ...options) => {
  if (mayShow(title)) systemAlert(title, message, buttons, ...options);
};
