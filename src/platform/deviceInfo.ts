import { applicationName, nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { osVersion } from 'expo-device';

export const deviceInfo = {
  appName: applicationName ?? '',
  appVersion: nativeApplicationVersion ?? '',
  buildNumber: nativeBuildVersion ?? '',
  systemVersion: osVersion ?? '',
};
