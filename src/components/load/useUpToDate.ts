import { autorun, untracked } from 'mobx';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { useIsInFront } from '@/app/navigation/useNavigation';

type Loaded = { loading: { isStale: boolean; isDue(): boolean }; reloadQuietly(): unknown };

/**
 * Reads again what this screen shows: as soon as the user looks at it and something has been changed since, and
 * when he comes back, to the screen or to the app, after some minutes or a try that failed.
 */
export function useUpToDate(loaded: Loaded) {
  const isInFront = useIsInFront();
  useEffect(() => {
    if (!isInFront) return;
    const comeBack = () => untracked(() => loaded.loading.isDue() && loaded.reloadQuietly());
    comeBack();
    const returns = AppState.addEventListener('change', state => state === 'active' && comeBack());
    const endWatch = autorun(() => {
      if (loaded.loading.isStale) untracked(() => loaded.reloadQuietly());
    });
    return () => {
      returns.remove();
      endWatch();
    };
  }, [isInFront, loaded]);
}
