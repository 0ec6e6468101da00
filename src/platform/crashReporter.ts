import type { ComponentType } from 'react';
import {
  type CrashReporterSettings,
  type CrashReporterUser,
  reporterOptions,
  reporterUser,
} from './crashReports';

let reporter: typeof import('@sentry/react-native') | undefined;

export function setupCrashReporter(settings: CrashReporterSettings) {
  if (!settings.dsn) return;
  // Loaded only where it is used, and before anything else can fail.
  reporter = require('@sentry/react-native') as typeof import('@sentry/react-native');
  reporter.init(reporterOptions(settings));
}

/** The root component, watched by the reporter. */
export function withCrashReporter(Root: ComponentType): ComponentType {
  return reporter ? reporter.wrap(Root) : Root;
}

/** For an error that was caught: nobody else would tell the reporter. */
export function reportError(error: unknown) {
  reporter?.captureException(error);
}

/** Whose crashes these are; nobody's without an argument. */
export function setCrashReporterUser(user?: CrashReporterUser) {
  reporter?.setUser(user ? reporterUser(user) : null);
}
