import type { WindowSize } from '../layout.ts';
import { animations } from './animations.ts';
import { constants, indifferent, missing, standIn } from './standIn.ts';

const listening = 'addListener removeListeners';

/** The modules of React Native and of libraries, by the names that the app asks for. */
export function toolkit({ width, height, insets }: WindowSize, parts: Record<string, object>) {
  const window = { width, height, scale: 3, fontScale: 1 };
  const initialWindowMetrics = { frame: { x: 0, y: 0, width, height }, insets };
  const reactNativeVersion = { major: 0, minor: 88, patch: 2, prerelease: null };
  const animated = animations();
  const modules: Record<string, object | null> = {
    AccessibilityManager: standIn('AccessibilityManager', {}, `${listening} announceForAccessibility`),
    AlertManager: standIn('AlertManager', {}, 'alertWithArgs'),
    AppState: standIn(
      'AppState',
      {
        getConstants: () => ({ initialAppState: 'active' }),
        getCurrentAppState: (done: (state: object) => void) => done({ app_state: 'active' }),
      },
      listening,
    ),
    Appearance: standIn('Appearance', { getColorScheme: () => 'light' }, `${listening} setColorScheme`),
    BlobModule: constants('BlobModule', {}, 'addNetworkingHandler createFromParts release'),
    DeviceInfo: constants('DeviceInfo', { Dimensions: { window, screen: window } }),
    I18nManager: constants('I18nManager', { isRTL: false }),
    KeyboardController: constants(
      'KeyboardController',
      {},
      `${listening} dismiss preload setDefaultMode setFocusTo setInputMode setTranslucent viewPositionInWindow`,
    ),
    KeyboardObserver: standIn('KeyboardObserver', {}, listening),
    LinkingManager: standIn('LinkingManager', { getInitialURL: async () => null }, listening),
    // Android's name for the same.
    NativeAnimatedModule: animated,
    NativeAnimatedTurboModule: animated,
    // All features are as they are unless somebody switches them.
    NativeReactNativeFeatureFlagsCxx: indifferent(),
    NativeMicrotasksCxx: standIn('NativeMicrotasksCxx', {
      queueMicrotask: (act: () => void) => queueMicrotask(act),
    }),
    NativePerformanceCxx: standIn(
      'NativePerformanceCxx',
      { now: () => performance.now() },
      'clearMarks clearMeasures getMarkTime reportMark reportMeasure',
    ),
    PlatformConstants: constants('PlatformConstants', {
      interfaceIdiom: 'phone',
      osVersion: '18.0',
      reactNativeVersion,
    }),
    RNCSafeAreaContext: constants('RNCSafeAreaContext', { initialWindowMetrics }),
    RNGestureHandlerModule: standIn(
      'RNGestureHandlerModule',
      { installUIRuntimeBindings: () => true },
      `attachGestureHandler configureRelations createGestureHandler dropGestureHandler flushOperations
      setGestureHandlerConfig updateGestureHandlerConfig`,
    ),
    RNSModule: standIn('RNSModule'),
    StatusBarManager: constants(
      'StatusBarManager',
      { HEIGHT: insets.top, DEFAULT_BACKGROUND_COLOR: 0 },
      'setColor setHidden setStyle setTranslucent',
    ),
    SourceCode: constants('SourceCode', {}),
    ReanimatedModule: standIn('ReanimatedModule', { installTurboModule: () => true }),
    ...parts,
    // The app asks for these, too, and does without them.
    AccessibilityInfo: null,
    EXDevLauncher: null,
    IntentAndroid: null,
    NativeUnimoduleProxy: null,
    RNEdgeToEdge: null,
  };
  return (name: string) => {
    // Expo's modules have a place of their own.
    if (!(name in modules) && !name.startsWith('Expo')) missing.add(name);
    return modules[name] ?? null;
  };
}

/** There is no second thread: what is made for it is an empty object, and nothing runs there. */
export const worklets = () => indifferent(name => (name.startsWith('create') ? {} : undefined));
