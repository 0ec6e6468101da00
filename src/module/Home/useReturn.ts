import { useEffect, useRef } from 'react';
import { AppState } from 'react-native';
import { useFocus, useNavigation } from '@/app/navigation/useNavigation';

/** Calls back whenever the user comes to this screen: from another screen, or back to the app. */
export function useReturn(callback: () => void) {
  const { isInFront } = useRef(useNavigation()).current;
  const latest = useRef(callback);
  latest.current = callback;
  useFocus(callback);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', state => {
      if (state === 'active' && isInFront()) latest.current();
    });
    return () => subscription.remove();
  }, [isInFront]);
}
