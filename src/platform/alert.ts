import { type ShowAlert, systemAlert } from './systemAlert';

let mayShow = (_title: string) => true;

/** From now on every alert of the app shows only if this agrees. */
export function guardAlerts(guard: (title: string) => boolean) {
  mayShow = guard;
}

/** Takes what the toolkit's `Alert.alert` takes, and works in the browser too. */
export const alert: ShowAlert = (title, ...rest) => {
  if (mayShow(title)) systemAlert(title, ...rest);
};
