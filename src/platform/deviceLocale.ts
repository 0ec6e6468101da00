import { getLocales } from 'expo-localization';

export const deviceLanguage = () => getLocales()[0]?.languageTag ?? '';
export const writesCommaAsPoint = () => getLocales()[0]?.decimalSeparator === ',';
