import Constants from 'expo-constants';

const { expoConfig } = Constants;

/** The browser knows the app only by its settings. */
export const deviceInfo = {
  appName: expoConfig?.name ?? '',
  appVersion: expoConfig?.version ?? '',
  buildNumber: '',
  systemVersion: navigator.userAgent.match(/(?:Android|OS X|OS|Windows NT) ([\d._]+)/)?.[1] ?? '',
};
