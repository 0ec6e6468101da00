import { missing } from './standIn.ts';

class EventEmitter {
  addListener() {
    return { remove() {} };
  }
}
class NativeModule extends EventEmitter {}
class SharedObject extends EventEmitter {}
class SharedRef extends SharedObject {}

/** A file or folder that does not exist. */
class File extends SharedObject {
  exists = false;
  uri: string;
  constructor(uri: unknown) {
    super();
    this.uri = String(uri);
  }
  validatePath() {}
  create() {}
  delete() {}
  writeSync() {}
}

const answers: Record<string, object> = {
  ExpoApplication: {},
  ExpoCrypto: { getRandomValues: (bytes: Uint8Array<ArrayBuffer>) => crypto.getRandomValues(bytes) },
  ExpoCryptoAES: { EncryptionKey: SharedObject, SealedData: SharedObject },
  ExpoDevice: {},
  ExpoImage: {},
  ExpoLocalization: {
    getLocales: () => [{ languageTag: 'zh-Hans-CN', languageCode: 'zh', regionCode: 'CN' }],
  },
  ExpoNetwork: { getNetworkStateAsync: async () => ({ isConnected: true }) },
  ExpoSecureStore: { getValueWithKeyAsync: async () => null, setValueWithKeyAsync: async () => {} },
  ExpoSplashScreen: { hide() {}, setOptions() {}, preventAutoHideAsync: async () => true },
  ExpoUpdates: { isEnabled: false, manifestString: '{}' },
  NativeModulesProxy: {},
  ExponentConstants: { manifest: '{"name":"app"}', executionEnvironment: 'bare' },
  FileSystem: {
    documentDirectory: 'file:///documents/',
    cacheDirectory: 'file:///cache/',
    FileSystemFile: File,
    FileSystemDirectory: File,
  },
};

/** The app asks for these, too, and does without them. */
const absent = /^Expo(DomWebView|Go|Observe)$/;

/** Expo's own base classes and modules. */
export function expo() {
  let last = 0;
  const modules = Object.fromEntries(
    Object.entries(answers).map(([name, answer]) => [name, Object.assign(new NativeModule(), answer)]),
  );
  const get = (_: object, name: string) => {
    if (!modules[name] && !absent.test(name)) missing.add(name);
    return modules[name];
  };
  return {
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    modules: new Proxy({}, { get }),
    uuidv4: () => `id-${++last}`,
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
  };
}
