import { NavigationRouteContext } from '@react-navigation/native';
import { observable, runInAction } from 'mobx';
import { useContext, useEffect, useRef } from 'react';

/** How often the user has added something, by the name of the screen where it shows. */
const additions = observable.map<string, number>();

const countAt = (screen?: string) => (screen && additions.get(screen)) || 0;

export const noteAddition = (screen: string) => runInAction(() => additions.set(screen, countAt(screen) + 1));

/** For an observer view: calls back after the user has added something that shows on its screen. */
export function useAdditions(callback: () => void) {
  const count = countAt(useContext(NavigationRouteContext)?.name);
  const seen = useRef(count);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each addition
  useEffect(() => {
    if (count !== seen.current) callback();
    seen.current = count;
  }, [count]);
}
