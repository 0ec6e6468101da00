import { type RefObject, useLayoutEffect } from 'react';
import type { HostInstance } from 'react-native';

/** Lets no key into a view that is covered for a while. Whoever types in it already goes on. */
export function useKeysKeptOut(view: RefObject<HostInstance | null>, isKeptOut: boolean) {
  useLayoutEffect(() => {
    const box = view.current as unknown as HTMLElement;
    box.inert = isKeptOut && !box.contains(document.activeElement);
  }, [view, isKeptOut]);
}
