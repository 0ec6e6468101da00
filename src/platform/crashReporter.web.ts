import type { ComponentType } from 'react';
import {
  type CrashReporterSettings,
  type CrashReporterUser,
  reporterOptions,
  reporterUser,
} from './crashReports';
import { onUncaughtError } from './uncaughtErrors';

let reporter: typeof import('@sentry/react-native') | undefined;
let currentUser: CrashReporterUser | undefined;

const fetchReporter = () => import('@sentry/react-native');

/** The reporter is as large as the first screen's code, so it is fetched once that screen is up. */
export function setupCrashReporter(settings: CrashReporterSettings, load = fetchReporter) {
  if (!settings.dsn) return;
  const early: unknown[] = [];
  onUncaughtError(error => {
    if (!reporter) early.push(error);
  });
  setTimeout(async () => {
    const loaded = await load().catch(() => undefined);
    loaded?.init(reporterOptions(settings));
    reporter = loaded;
    setCrashReporterUser(currentUser);
    for (const error of early.splice(0)) loaded?.captureException(error);
  }, 3000);
}

export const withCrashReporter = (Root: ComponentType) => Root;

export function setCrashReporterUser(user?: CrashReporterUser) {
  currentUser = user;
  reporter?.setUser(user ? reporterUser(user) : null);
}
