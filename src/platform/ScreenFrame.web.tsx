import { useIsFocused } from '@react-navigation/native';
import { type PropsWithChildren, useLayoutEffect, useRef } from 'react';
import { type HostInstance, View } from 'react-native';

/** The first screen of the page has the keys without asking for them. */
let isFirst = true;

/** Keeps the keys out of a covered screen, and gives the focus back to what had it when the screen returns. */
export function ScreenFrame({ children }: PropsWithChildren) {
  const isInFront = useIsFocused();
  const frame = useRef<HostInstance>(null);
  const lastFocused = useRef<Element>(null);

  useLayoutEffect(() => {
    if (!isInFront) return;
    // The tab that was just pressed keeps the focus; what has gone out of sight cannot.
    const focused = document.activeElement as HTMLElement | null;
    if (!focused?.offsetParent && !isFirst) {
      const next = lastFocused.current?.isConnected ? lastFocused.current : frame.current;
      (next as unknown as HTMLElement).focus({ preventScroll: true });
      // Focusing the frame puts a caret into its first text, which would slow down all scrolling.
      if (next === frame.current) getSelection()?.empty();
    }
    isFirst = false;
    return () => {
      lastFocused.current = document.activeElement;
    };
  }, [isInFront]);

  return (
    <View ref={frame} tabIndex={-1} style={{ flex: 1 }} {...{ inert: !isInFront }}>
      {children}
    </View>
  );
}
