import { container } from './storeContainer';
import { UserStore } from './UserStore';

/** Makes a value once in each session: the next one may be that of another company. */
export function ofSession<T>(make: () => T) {
  let kept: { sessionId?: string; value: T } | undefined;
  return () => {
    const { sessionId } = container.resolve(UserStore);
    if (!kept || kept.sessionId !== sessionId) kept = { sessionId, value: make() };
    return kept.value;
  };
}
