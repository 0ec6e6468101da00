import { setTimeout as wait } from 'node:timers/promises';
import type vm from 'node:vm';
import type { WindowSize } from './layout.ts';
import { Screen } from './screen.ts';
import { startEngine } from './standIns/engine.ts';
import { expo } from './standIns/expo.ts';
import { network } from './standIns/network.ts';
import { standIn } from './standIns/standIn.ts';
import { storage } from './standIns/storage.ts';
import { toolkit, worklets } from './standIns/toolkit.ts';

export interface Setup {
  size: WindowSize;
  /** What the app has kept on the device. */
  kept: Record<string, string>;
  ports: Record<string, string>;
}

interface AppRegistry {
  getAppKeys(): string[];
  runApplication(component: string, parameters: object): void;
}

/** A phone with nothing but the app. `report` hears of every error that nothing in the app has caught. */
export function newPhone({ size, kept, ports }: Setup, report: (error: unknown) => void) {
  const { context, globals, stop } = startEngine(report);
  const screen = new Screen(size);
  const callable: Record<string, () => unknown> = {};
  const emit = (event: string, ...args: unknown[]) => {
    const emitter = callable.RCTDeviceEventEmitter() as { emit(event: string, args: unknown[]): void };
    emitter.emit(event, args);
  };
  const { isBusy, module: networking } = network(ports, emit);
  const moduleOf = toolkit(size, {
    NativeDOMCxx: standIn('NativeDOMCxx', screen.document, 'getTextContent linkRootNode'),
    Networking: networking,
    PlatformLocalStorage: storage(kept),
  });
  Object.assign(globals, {
    expo: expo(),
    nativeFabricUIManager: standIn(
      'nativeFabricUIManager',
      screen.drawing,
      `dispatchCommand sendAccessibilityEvent setIsJSResponder setNativeProps
      createViewTransitionInstance startViewTransition startViewTransitionReadyFinished suspendOnActiveViewTransition`,
    ),
    nativeLoggingHook: (text: string, level: number) => level >= 2 && report(text),
    nativeModuleProxy: new Proxy({}, { get: (_, name) => moduleOf(String(name)) }),
    __turboModuleProxy: moduleOf,
    __workletsModuleProxy: worklets(),
    __reanimatedModuleProxy: worklets(),
    RN$Bridgeless: true,
    RN$enableMicrotasksInReact: true,
    RN$useAlwaysAvailableJSErrorHandling: true,
    RN$handleException: (error: unknown) => {
      report(error);
      return true;
    },
    RN$registerCallableModule: (name: string, make: () => unknown) => {
      callable[name] = make;
    },
  });

  function start(script: vm.Script) {
    script.runInContext(context);
    const registry = callable.AppRegistry() as AppRegistry;
    // The app's component is the last one; those before it are the toolkit's own.
    const component = registry.getAppKeys().at(-1) as string;
    registry.runApplication(component, { rootTag: 1, initialProps: {}, fabric: true, concurrentRoot: true });
  }

  /** Waits until nothing is asked of the server any more and the screen stands still. */
  async function settle() {
    for (let tries = 0; tries < 100; tries++) {
      await wait(50);
      if (!isBusy() && performance.now() - screen.changedAt > 250) return;
    }
  }
  return { screen, settle, start, stop };
}
