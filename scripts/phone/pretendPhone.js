const { readFileSync } = require('node:fs');
const { createContext, runInContext, Script } = require('node:vm');

const { expoModules } = require('./expoModules');
const { turboModules } = require('./turboModules');
const { viewTree } = require('./viewTree');

const pause = (ms) => new Promise((done) => setTimeout(done, ms));

/** What a phone's engine lacks, though Node has it. */
const LACKING = `
  delete Array.prototype.toSorted; delete Map.groupBy; delete Object.groupBy; delete globalThis.Iterator; delete globalThis.WebAssembly;
  for (const name of ['Segmenter', 'ListFormat', 'RelativeTimeFormat', 'DisplayNames', 'PluralRules']) delete Intl[name];
`;

/** The engine's own globals: React Native brings the others, as elements and requests. */
const GLOBALS = [
  'setTimeout',
  'clearTimeout',
  'setInterval',
  'clearInterval',
  'setImmediate',
  'clearImmediate',
  'queueMicrotask',
  'TextEncoder',
  'TextDecoder',
  'atob',
  'btoa',
];

/**
 * Runs the bundle of the installed app with React Native's own renderer, over a small native side. It finds what no
 * browser and no mocked test meets: what the code takes for granted of a phone. `hosts` leads it to other addresses.
 */
exports.openPhone = async (bundle, hosts = {}) => {
  const addressOf = (url) =>
    Object.entries(hosts).reduce((address, [host, other]) => address.replace(host, other), url);
  const errors = [];
  const note = (error) => errors.push(String(error?.stack ?? error?.message ?? error));
  process.on('uncaughtException', note);
  process.on('unhandledRejection', note);

  const engine = createContext(Object.fromEntries(GLOBALS.map((name) => [name, globalThis[name]])));
  runInContext(`var window = globalThis, global = globalThis, process = { env: {} };${LACKING}`, engine);
  const app = runInContext('globalThis', engine);
  const callable = {};
  const tell = (event, data) => callable.RCTDeviceEventEmitter().emit(event, data);
  const views = viewTree(note);
  Object.assign(app, {
    console,
    RN$Bridgeless: true,
    RN$registerCallableModule: (name, make) => (callable[name] = make),
    nativeLoggingHook: () => undefined,
    nativePerformanceNow: () => performance.now(),
    __nativeComponentRegistry__hasComponent: () => true,
    requestAnimationFrame: (draw) => setTimeout(() => draw(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
    nativeFabricUIManager: views.manager,
    ...turboModules({ views, note, tell, addressOf }),
  });
  /** Whoever is led to the payment page pays there, and comes back by its link. */
  async function browse(url) {
    tell('appStateDidChange', { app_state: 'background' });
    const page = new URL(addressOf(url));
    page.searchParams.set('result', 'paid');
    const { headers } = await fetch(page, { method: 'POST', redirect: 'manual' });
    tell('url', { url: headers.get('location') });
    tell('appStateDidChange', { app_state: 'active' });
  }
  app.expo = expoModules((code) => runInContext(code, engine), { addressOf, browse });
  new Script(readFileSync(bundle, 'utf8'), { filename: 'app.js' }).runInContext(engine);
  app.ErrorUtils.setGlobalHandler(note);
  callable.AppRegistry().runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });

  async function until(what, look) {
    for (let tries = 0; tries < 100; tries++) {
      const found = look();
      if (found) return found;
      await pause(200);
    }
    throw new Error(`There is no ${what} on:\n${views.text()}\n${errors.join('\n')}`);
  }
  let presses = 0;
  return {
    errors,
    text: views.text,
    sees: (words) => until(words, () => views.text().includes(words)),
    async press(label) {
      const view = await until(label, () => views.named(label));
      // Where a thumb was a moment ago, a press may be its second tap, and not count.
      const pageY = 100 + (presses++ % 10) * 60;
      const touch = { target: view.tag, identifier: 0, pageX: 40, pageY, timestamp: performance.now() };
      const event = { ...touch, changedTouches: [touch] };
      views.send(view, 'topTouchStart', { ...event, touches: [touch] });
      await pause(120);
      views.send(view, 'topTouchEnd', { ...event, touches: [] });
      await pause(300);
    },
    async type(label, text) {
      const field = await until(label, () => views.field(label));
      views.send(field, 'topFocus', {});
      views.send(field, 'topChange', { text, eventCount: 1 });
      await pause(300);
    },
    openLink: (url) => tell('url', { url }),
  };
};
