const nothing = () => undefined;
const screen = { width: 390, height: 844, scale: 2, fontScale: 1, densityDpi: 320 };
const pixels = { ...screen, width: 780, height: 1688 };

/** These are missing from an installed app, or React Native does without them. */
const ABSENT =
  /^Expo|^(DevLoadingView|DevSettings|RedBox|LogBox|EXDevLauncher|NativeUnimoduleProxy|NativeIntersectionObserverCxx|NativeMutationObserverCxx|ReactDevTools.*|FrameRateLogger|SegmentFetcher|Timing|NativeAnimatedTurboModule|NativeReactNativeFeatureFlagsCxx)$/;

/** Whatever is not named answers nothing. */
const soft = (known = {}) =>
  new Proxy(known, {
    get(module, name) {
      if (name in module || typeof name === 'symbol' || name === 'then') return module[name];
      return name === 'getConstants' ? () => ({}) : nothing;
    },
  });

function storage() {
  const rows = new Map();
  const later = (work) => setTimeout(work);
  return {
    multiGet: (keys, done) =>
      later(() =>
        done(
          null,
          keys.map((key) => [key, rows.get(key) ?? null]),
        ),
      ),
    multiSet: (pairs, done) =>
      later(() => {
        for (const [key, value] of pairs) rows.set(key, value);
        done(null);
      }),
    multiRemove: (keys, done) =>
      later(() => {
        for (const key of keys) rows.delete(key);
        done(null);
      }),
    getAllKeys: (done) => later(() => done(null, [...rows.keys()])),
  };
}

function sockets(tell, addressOf) {
  const open = new Map();
  return {
    connect(url, protocols, _options, id) {
      const socket = new WebSocket(addressOf(url), protocols ?? []);
      open.set(id, socket);
      socket.addEventListener('open', () => tell('websocketOpen', { id, protocol: socket.protocol }));
      socket.addEventListener('message', ({ data }) => tell('websocketMessage', { id, type: 'text', data }));
      socket.addEventListener('close', ({ code, reason }) => tell('websocketClosed', { id, code, reason }));
    },
    send: (message, id) => open.get(id)?.send(message),
    close: (_code, _reason, id) => open.get(id)?.close(),
  };
}

/** The native modules of React Native and its packages, as far as the app needs them to run. */
exports.turboModules = ({ views, note, tell, addressOf }) => {
  const known = {
    PlatformConstants: {
      getConstants: () => ({
        reactNativeVersion: { major: 0, minor: 88, patch: 2 },
        Version: 34,
        Release: '14',
      }),
    },
    DeviceInfo: {
      getConstants: () => ({
        Dimensions: { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels, window: screen, screen },
      }),
    },
    AppState: {
      getConstants: () => ({ initialAppState: 'active' }),
      getCurrentAppState: (done) => done({ app_state: 'active' }),
    },
    Appearance: { getColorScheme: () => 'light' },
    BlobModule: { getConstants: () => ({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'app.zelmora.blobs' }) },
    IntentAndroid: { getInitialURL: async () => null },
    ExceptionsManager: {
      // What the app only says on its console is no failure.
      reportException: ({ message }) => void (message.startsWith('console.') || note(message)),
    },
    KeyboardController: { viewPositionInWindow: async () => ({ x: 10, y: 100, width: 100, height: 40 }) },
    NativeMicrotasksCxx: { queueMicrotask },
    NativePerformanceCxx: { now: () => performance.now(), getSupportedPerformanceEntryTypes: () => [] },
    NativeDOMCxx: {
      getParentNode: (view) => views.around(view)?.handle ?? null,
      getBoundingClientRect: () => [10, 100, 100, 40],
      measure: (_view, done) => done(0, 0, 100, 40, 10, 100),
      measureInWindow: (_view, done) => done(10, 100, 100, 40),
    },
    NativeAnimatedModule: {
      queueAndExecuteBatchedOperations: undefined,
      startAnimatingNode: (_id, _node, { toValue = 1 }, done) =>
        void setTimeout(() => done({ finished: true, value: toValue }), 100),
    },
    PlatformLocalStorage: storage(),
    WebSocketModule: sockets(tell, addressOf),
  };
  const made = new Map();
  function moduleOf(name) {
    if (typeof name !== 'string' || ABSENT.test(name)) return null;
    if (!made.has(name)) made.set(name, soft(known[name]));
    return made.get(name);
  }
  const value = (content) => ({
    __serializableRef: true,
    __synchronizableRef: true,
    content,
    getDirty: () => content,
    getBlocking: () => content,
    setBlocking: nothing,
    lock: nothing,
    unlock: nothing,
  });
  const contentOf = (ref) => ref?.content;
  // Animations on the phone's own thread stand still.
  const worklets = new Proxy(
    {
      getStaticFeatureFlag: () => false,
      scheduleOnUI: nothing,
      runOnUISync: nothing,
      scheduleOnRN: nothing,
      synchronizableGetDirty: contentOf,
      synchronizableGetBlocking: contentOf,
    },
    { get: (module, name) => module[name] ?? (typeof name === 'symbol' ? undefined : value) },
  );
  return {
    __turboModuleProxy: moduleOf,
    nativeModuleProxy: new Proxy({}, { get: (_, name) => moduleOf(name) ?? undefined }),
    __workletsModuleProxy: worklets,
    __reanimatedModuleProxy: soft({ getStaticFeatureFlag: () => false, registerEventHandler: () => 1 }),
    __RUNTIME_KIND: 1,
  };
};
