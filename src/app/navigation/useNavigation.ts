import { useFocusEffect, useNavigation as useNavigator, useRoute } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import type { Routes } from './routes';

type RouteName = keyof Routes;
type ParamsOf<Name extends RouteName> = undefined extends Routes[Name] ? [Routes[Name]?] : [Routes[Name]];

/** A route, and the parameters to open it with: `navigate(...target)`. */
export type Target = { [Name in RouteName]: [Name, ...ParamsOf<Name>] }[RouteName];

/** What is used of the library's navigator; its own types cannot follow a generic route name. */
type Navigator = {
  navigate(name: string, params?: object, options?: { pop?: boolean; merge?: boolean }): void;
  replace(name: string, params?: object): void;
  reset(state: { routes: { name: string }[] }): void;
  setParams(params: object): void;
  goBack(): void;
  canGoBack(): boolean;
  isFocused(): boolean;
  getState(): { routes: { name: string }[] };
};

/** How screens reach each other. */
export function useNavigation() {
  const navigation = useNavigator() as unknown as Navigator;
  return {
    /** Opens a route; one that is on the stack already is gone back to and gets the new parameters. */
    navigate: (...[name, params]: Target) => navigation.navigate(name, params, { pop: true }),
    /** Goes back to a route with a result: its other parameters stay. */
    returnTo: <Name extends RouteName>(name: Name, result: Partial<NonNullable<Routes[Name]>>) =>
      navigation.navigate(name, result, { pop: true, merge: true }),
    replace: <Name extends RouteName>(name: Name, ...[params]: ParamsOf<Name>) =>
      navigation.replace(name, params),
    /** Opens a route anew and closes all others. */
    startOver: (name: RouteName) => navigation.reset({ routes: [{ name }] }),
    goBack: () => {
      if (navigation.canGoBack()) navigation.goBack();
    },
    canGoBack: () => navigation.canGoBack(),
    /** Whether this screen is the one the user looks at. */
    isInFront: () => navigation.isFocused(),
    /** Whether a route is on the stack. */
    has: (name: RouteName) => navigation.getState().routes.some(route => route.name === name),
    /** Changes the given parameters of this screen; `undefined` clears one. */
    setParams: (params: object) => navigation.setParams(params),
  };
}

/** The parameters that this screen was opened with; a screen opened without any reads an empty record. */
export function useParams<Name extends RouteName>() {
  return (useRoute().params ?? {}) as NonNullable<Routes[Name]>;
}

/** Calls back each time this screen comes to the front, the first time included. */
export function useFocus(callback: () => void) {
  const latest = useRef(callback);
  latest.current = callback;
  useFocusEffect(
    // Always the same function: a new one would count as coming to the front.
    useCallback(() => {
      latest.current();
    }, []),
  );
}
