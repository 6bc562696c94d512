const { randomBytes, randomUUID } = require('node:crypto');

const nothing = () => undefined;

/** Expo's own base classes, which a phone brings with it. */
const CORE = `(() => {
  class EventEmitter {
    #heard = new Map();
    addListener(name, listener) {
      this.#heard.set(name, (this.#heard.get(name) ?? new Set()).add(listener));
      return { remove: () => this.removeListener(name, listener) };
    }
    removeListener(name, listener) { this.#heard.get(name)?.delete(listener); }
    removeAllListeners(name) { this.#heard.delete(name); }
    emit(name, ...given) { for (const listener of [...(this.#heard.get(name) ?? [])]) listener(...given); }
    listenerCount(name) { return this.#heard.get(name)?.size ?? 0; }
  }
  class NativeModule extends EventEmitter {}
  class SharedObject extends EventEmitter { release() {} }
  class SharedRef extends SharedObject {}
  return { EventEmitter, NativeModule, SharedObject, SharedRef };
})()`;

const ABSENT =
  /^(HomeShot|NativeModulesProxy|ExpoObserve|ExpoAppMetrics|ExpoIap|ExpoGo|.*Dev(Menu|Launcher))$/;
const VIEW_PROPS = ['source', 'player', 'colors', 'locations', 'startPoint', 'endPoint', 'contentFit'];

/** The native modules of Expo: those that the app waits for do their work, all others answer nothing. */
exports.expoModules = (evaluate, { addressOf, browse }) => {
  const core = evaluate(CORE);
  const classOf = evaluate(
    '(Base) => class extends Base { constructor(...given) { super(); this.begin?.(...given); } }',
  );
  const madeOf = (members) => Object.assign(classOf(core.SharedObject).prototype, members).constructor;
  const bytesOf = evaluate('(bytes) => new Uint8Array(bytes)');
  const secrets = new Map();

  const answers = new WeakMap();
  const NativeResponse = madeOf({
    async startStreaming() {
      return bytesOf([...answers.get(this).body]);
    },
    async arrayBuffer() {
      return bytesOf([...answers.get(this).body]).buffer;
    },
    async text() {
      return answers.get(this).body.toString();
    },
  });
  Object.defineProperties(NativeResponse.prototype, {
    _rawHeaders: {
      get() {
        return answers.get(this)?.headers ?? [];
      },
    },
    status: {
      get() {
        return answers.get(this)?.status ?? -1;
      },
    },
    url: {
      get() {
        return answers.get(this)?.url ?? '';
      },
    },
  });
  const NativeRequest = madeOf({
    begin(response) {
      this.response = response;
    },
    async start(url, { method, headers }, body) {
      const answer = await fetch(addressOf(url), {
        method,
        headers: [...headers],
        body: body && Buffer.from(body),
      });
      const { status } = answer;
      const told = {
        status,
        url,
        headers: [...answer.headers],
        body: Buffer.from(await answer.arrayBuffer()),
      };
      answers.set(this.response, told);
      return this.response;
    },
    cancel: nothing,
  });

  const known = {
    ExpoFetchModule: { NativeRequest, NativeResponse },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key) => secrets.get(key) ?? null,
      setValueWithKeyAsync: async (value, key) => void secrets.set(key, value),
      deleteValueWithKeyAsync: async (key) => void secrets.delete(key),
      canUseBiometricAuthentication: () => false,
    },
    ExpoCrypto: { getRandomBytes: (count) => bytesOf([...randomBytes(count)]), randomUUID },
    ExpoNetwork: { getNetworkStateAsync: async () => ({ type: 'WIFI', isConnected: true }) },
    ExponentConstants: {
      executionEnvironment: 'bare',
      manifest: JSON.stringify({ name: 'zelmora', slug: 'zelmora', scheme: 'zelmora' }),
    },
    ExpoApplication: { nativeApplicationVersion: '1.0.0', nativeBuildVersion: '1000000' },
    ExpoDevice: { modelName: 'Phone', osVersion: '14' },
    ExpoLinking: { getLinkingURL: () => null },
    ExpoUpdates: { isEnabled: false, manifest: null, manifestString: null, localAssets: {} },
    ExpoFontLoader: { getLoadedFonts: () => [] },
    ExpoNotificationsEmitter: { getLastNotificationResponse: () => null },
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: async () => ({ granted: false, canAskAgain: false }),
    },
    ExpoWebBrowser: {
      openBrowserAsync: async (url) => {
        browse(url);
        return { type: 'opened' };
      },
    },
    ExpoTaskManager: { EVENT_NAME: 'task', isTaskRegisteredAsync: async () => false },
  };
  const made = new Map();
  function moduleOf(name) {
    if (typeof name !== 'string' || ABSENT.test(name)) return undefined;
    if (!made.has(name)) made.set(name, soft(Object.assign(new core.NativeModule(), known[name])));
    return made.get(name);
  }
  const soft = (module) =>
    new Proxy(module, {
      get(own, name) {
        if (
          typeof name === 'symbol' ||
          name in own ||
          /^(then|toJSON|start|stop|remove|__|ViewProto)/.test(name)
        ) {
          const member = own[name];
          return typeof member === 'function' && name in core.EventEmitter.prototype
            ? member.bind(own)
            : member;
        }
        if (/^[A-Z][a-z]/.test(name)) own[name] = madeOf({});
        else own[name] = name.endsWith('Async') ? async () => undefined : nothing;
        return own[name];
      },
    });
  return {
    ...core,
    modules: new Proxy({}, { get: (_, name) => moduleOf(name) }),
    uuidv4: randomUUID,
    getViewConfig: () => ({
      validAttributes: Object.fromEntries(VIEW_PROPS.map((name) => [name, true])),
      directEventTypes: {},
    }),
  };
};
