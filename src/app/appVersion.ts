import { deviceInfo } from '@/platform/deviceInfo';

const { appName, appVersion: version, buildNumber } = deviceInfo;

/** For reading: 1.0.0(v12). The browser knows no build number. */
export const appVersion = buildNumber ? `${version}(v${buildNumber})` : version;

export const appNameAndVersion = `${appName} ${appVersion}`;
