// The bundler writes the app's settings in here.
const { name = '', version = '' } = JSON.parse(process.env.APP_MANIFEST || '{}');

/** The browser knows the app only by its settings. */
export const deviceInfo = {
  appName: name,
  appVersion: version,
  buildNumber: '',
  systemVersion: navigator.userAgent.match(/(?:Android|OS X|OS|Windows NT) ([\d._]+)/)?.[1] ?? '',
};
