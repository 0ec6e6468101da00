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
/** What has happened while the reporter is on its way. */
let early: unknown[] | undefined;

const fetchReporter = () => import('@sentry/react-native');

/** The reporter is as large as the first screen's code, so it is fetched once that screen is up. */
export function setupCrashReporter(settings: CrashReporterSettings, load = fetchReporter) {
  if (!settings.dsn) return;
  early = [];
  onUncaughtError(error => early?.push(error));
  setTimeout(async () => {
    const loaded = await load().catch(() => undefined);
    loaded?.init(reporterOptions(settings));
    reporter = loaded;
    setCrashReporterUser(currentUser);
    for (const error of early ?? []) reporter?.captureException(error);
    early = undefined;
  }, 3000);
}

export const withCrashReporter = (Root: ComponentType) => Root;

export function reportError(error: unknown) {
  if (early) early.push(error);
  else reporter?.captureException(error);
}

export function setCrashReporterUser(user?: CrashReporterUser) {
  currentUser = user;
  reporter?.setUser(user ? reporterUser(user) : null);
}
