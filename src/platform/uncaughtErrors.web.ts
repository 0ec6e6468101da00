/** In a browser the page lives on after an error. */
export function onUncaughtError(report: (error: unknown, isFatal: boolean) => void) {
  window.addEventListener('error', ({ error }) => report(error, false));
  window.addEventListener('unhandledrejection', ({ reason }) => report(reason, false));
}
