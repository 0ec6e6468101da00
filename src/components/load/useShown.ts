import { useOpen } from './useOpen';
import { useUpToDate } from './useUpToDate';

type Shown = Parameters<typeof useOpen>[0] & Parameters<typeof useUpToDate>[0];

/** Loads what a view shows when it appears, and keeps it up to date while the user looks at it. */
export function useShown(loaded: Shown, id?: number) {
  useOpen(loaded, id);
  useUpToDate(loaded);
}
