import { type RefObject, useLayoutEffect, useState } from 'react';
import type { HostInstance } from 'react-native';

export function useDialogFocus(dialog: RefObject<HostInstance | null>, isOpen: boolean) {
  const [opener] = useState(() => document.activeElement as HTMLElement | null);
  useLayoutEffect(() => {
    if (!isOpen) return;
    const box = dialog.current as unknown as HTMLElement;
    box.ariaLabel = box.querySelector('h1')?.textContent ?? box.ariaLabel;
    if (!box.contains(document.activeElement)) box.focus();
    // What lies below can take the focus only after this redraw.
    return () => queueMicrotask(() => opener?.focus());
  }, [dialog, isOpen, opener]);
}
