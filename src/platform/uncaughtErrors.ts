type Report = (error: unknown, isFatal: boolean) => void;

/** Calls `report` for every error that nothing caught, before whatever dealt with it until now. */
export function onUncaughtError(report: Report) {
  const previous = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    report(error, Boolean(isFatal));
    previous?.(error, isFatal);
  });
}
