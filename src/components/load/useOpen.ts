import { useEffect, useRef } from 'react';
import { useNavigation } from '@/app/navigation/useNavigation';

type Openable = { open(leave: () => void, id?: number): () => void };

/** Loads a list or record when the view that shows it appears, and lets go of it when the view does. */
export function useOpen(loaded: Openable, id?: number) {
  const navigation = useRef(useNavigation()).current;
  useEffect(() => {
    const leave = () => {
      if (navigation.isInFront()) navigation.goBack();
    };
    return loaded.open(leave, id);
  }, [loaded, navigation, id]);
}
