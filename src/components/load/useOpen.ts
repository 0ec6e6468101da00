import { useEffect } from 'react';

type Openable = { open(id?: number): () => void };

/** Loads a list or record when the view that shows it appears, and lets go of it when the view does. */
export function useOpen(loaded: Openable, id?: number) {
  useEffect(() => loaded.open(id), [loaded, id]);
}
