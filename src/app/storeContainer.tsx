import 'reflect-metadata';
import { NavigationRouteContext } from '@react-navigation/native';
import { type ComponentType, createContext, useContext, useEffect, useState } from 'react';
import { container, type DependencyContainer } from 'tsyringe';

export { container, injectable, singleton } from 'tsyringe';

// biome-ignore lint/suspicious/noExplicitAny: the container fills in constructor arguments of every kind
type StoreClass<T = unknown> = new (...args: any[]) => T;

const StoreContainerContext = createContext<DependencyContainer | undefined>(undefined);
const LocalStoreContext = createContext<unknown>(undefined);
const ModuleStoreContext = createContext<unknown>(undefined);
StoreContainerContext.displayName = 'StoreContainerContext';
LocalStoreContext.displayName = 'LocalStoreContext';
ModuleStoreContext.displayName = 'ModuleStoreContext';

/**
 * What a screen was opened with, for the constructor of its store: the parameters of its route, and the properties
 * of the component itself.
 */
export class Opened<Params> {
  constructor(readonly params: Params) {}
}

/** The app's one instance of a class marked `singleton`. */
export function useGlobalData<T>(Store: StoreClass<T>): T {
  if (!container.isRegistered(Store)) throw new Error(`${Store.name} must be decorated with singleton!`);
  return container.resolve(Store);
}

const nameOf = ({ displayName, name }: { displayName?: string; name?: string }) =>
  displayName || name || 'Component';

const builtIn = ['$$typeof', 'type', 'compare', 'render', 'displayName', 'propTypes', 'defaultProps'];

function wrapperOf<P>(kind: string, Screen: ComponentType<P>, Wrapper: ComponentType<P>) {
  const own = Object.entries(Screen).filter(([name]) => !builtIn.includes(name));
  return Object.assign(Wrapper, Object.fromEntries(own), { displayName: `${kind}(${nameOf(Screen)})` });
}

function resolveOwn<T>(owner: DependencyContainer, Store: StoreClass<T>): T {
  if (!owner.isRegistered(Store)) owner.registerSingleton(Store);
  return owner.resolve(Store);
}

/** Makes the stores of one screen, which know what it was opened with. */
export const containerFor = (params: object, parent = container) =>
  parent.createChildContainer().register(Opened, { useValue: new Opened(params) });

/** Gives every mounted instance of a screen a store of its own, which lives as long as the screen. */
export function withLocalStore<P extends object>(Screen: ComponentType<P>, Store: StoreClass) {
  return wrapperOf<P>('WithLocalStoreHoc', Screen, props => {
    const parent = useContext(StoreContainerContext) ?? container;
    const route = useContext(NavigationRouteContext);
    const [own] = useState(() => containerFor({ ...route?.params, ...props }, parent));
    return (
      <StoreContainerContext.Provider value={own}>
        <LocalStoreContext.Provider value={resolveOwn(own, Store)}>
          <Screen {...props} />
        </LocalStoreContext.Provider>
      </StoreContainerContext.Provider>
    );
  });
}

/** The store of the screen around this view. */
export function useLocalStore<T>(): T {
  const store = useContext(LocalStoreContext);
  if (!store) throw new Error('local store is not exist!');
  return store as T;
}

type ModuleStoreClass<T = unknown> = StoreClass<T> & { moduleName?: string };

const modules = new Map<string, { container: DependencyContainer; pages: Set<symbol> }>();

function moduleNameOf(Store: ModuleStoreClass) {
  if (!Store.moduleName) throw new Error('module store must have a static moduleName!');
  return Store.moduleName;
}

export function setModule(Store: ModuleStoreClass, page: symbol) {
  const name = moduleNameOf(Store);
  const module = modules.get(name) ?? { container: container.createChildContainer(), pages: new Set() };
  modules.set(name, module);
  module.pages.add(page);
}

export function getContainer(Store: ModuleStoreClass) {
  const name = moduleNameOf(Store);
  const module = modules.get(name);
  if (!module) throw new Error(`module ${name} have not injected!`);
  return module.container;
}

export function removeModuleItem(Store: ModuleStoreClass, page: symbol) {
  const name = moduleNameOf(Store);
  const module = modules.get(name);
  if (!module)
    throw new Error(
      `before the page ${String(page)} unmount, module ${name} have dealloced, there maybe a error happen!`,
    );
  module.pages.delete(page);
  if (module.pages.size > 0) return;
  module.container.reset();
  modules.delete(name);
}

/** Shares one store among all mounted pages of a module. */
export function withModuleStore<P extends object>(Page: ComponentType<P>, Store: ModuleStoreClass) {
  return wrapperOf<P>('WithModuleStoreHoc', Page, props => {
    if (useContext(StoreContainerContext))
      throw new Error(
        'module store only support inject to page component, and must be the outer store, can not have parent store!',
      );
    const [page] = useState(() => {
      const token = Symbol(nameOf(Page));
      setModule(Store, token);
      return token;
    });
    useEffect(() => () => removeModuleItem(Store, page), [page]);
    const [owner] = useState(() => getContainer(Store));
    return (
      <StoreContainerContext.Provider value={owner}>
        <ModuleStoreContext.Provider value={resolveOwn(owner, Store)}>
          <Page {...props} />
        </ModuleStoreContext.Provider>
      </StoreContainerContext.Provider>
    );
  });
}

/** The store that all open pages of this module share. */
export function useModuleStore<T>(): T {
  const store = useContext(ModuleStoreContext);
  if (!store) throw new Error('module store is not exist!');
  return store as T;
}

const clearCallbacks = new Set<() => void>();

export function onGlobalDataClear(callback: () => void) {
  clearCallbacks.add(callback);
  return () => {
    clearCallbacks.delete(callback);
  };
}

export function clearGlobalData() {
  container.clearInstances();
  for (const callback of [...clearCallbacks]) callback();
}
