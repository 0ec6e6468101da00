import type { ComponentType } from 'react';
import {
  type CrashReporterSettings,
  type CrashReporterUser,
  reporterOptions,
  reporterUser,
} from './crashReports';

let reporter: typeof import('@sentry/react-native') | undefined;
let currentUser: CrashReporterUser | undefined;

/** The reporter is as large as the first screen's code, so it is fetched once that screen is up. */
export function setupCrashReporter(settings: CrashReporterSettings) {
  if (!settings.dsn) return;
  setTimeout(async () => {
    const loaded = await import('@sentry/react-native').catch(() => undefined);
    loaded?.init(reporterOptions(settings));
    reporter = loaded;
    setCrashReporterUser(currentUser);
  }, 3000);
}

export const withCrashReporter = (Root: ComponentType) => Root;

export function setCrashReporterUser(user?: CrashReporterUser) {
  currentUser = user;
  reporter?.setUser(user ? reporterUser(user) : null);
}
