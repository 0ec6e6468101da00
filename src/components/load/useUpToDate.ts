import { autorun, untracked } from 'mobx';
import { useEffect } from 'react';
import { useIsInFront } from '@/app/navigation/useNavigation';

type Loaded = { loading: { isStale: boolean; isOverdue: boolean }; reloadQuietly(): unknown };

/**
 * Reads again what this screen shows as soon as the user looks at it and something has been changed since. When
 * that fails, each return to the screen is another try.
 */
export function useUpToDate(loaded: Loaded) {
  const isInFront = useIsInFront();
  useEffect(() => {
    if (!isInFront) return;
    if (loaded.loading.isOverdue) loaded.reloadQuietly();
    return autorun(() => {
      if (loaded.loading.isStale) untracked(() => loaded.reloadQuietly());
    });
  }, [isInFront, loaded]);
}
