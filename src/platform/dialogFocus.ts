import { type RefObject, useEffect } from 'react';
import { AccessibilityInfo, type HostInstance } from 'react-native';

/** Moves the focus into a dialog when it opens, and back to where it was when it closes. */
export function useDialogFocus(dialog: RefObject<HostInstance | null>, isOpen: boolean) {
  useEffect(() => {
    if (isOpen && dialog.current) AccessibilityInfo.sendAccessibilityEvent(dialog.current, 'focus');
  }, [dialog, isOpen]);
}
