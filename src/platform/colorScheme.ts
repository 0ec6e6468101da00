import { Appearance } from 'react-native';

/** Keyboards, questions and pickers of the system look like the app, also where the user chose another theme. */
export const setColorScheme = (isDark: boolean, isChosen: boolean) =>
  Appearance.setColorScheme(isChosen ? (isDark ? 'dark' : 'light') : 'auto');
