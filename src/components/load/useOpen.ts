import { useEffect } from 'react';
import { useLeave } from '@/app/navigation/useNavigation';

type Openable = { open(leave: () => void, id?: number): () => void };

/** Loads a list or record when the view that shows it appears, and lets go of it when the view does. */
export function useOpen(loaded: Openable, id?: number) {
  const leave = useLeave();
  useEffect(() => loaded.open(leave, id), [loaded, leave, id]);
}
