// Plays through how language tables reach a browser, with a made-up network in place of real
// downloads. `openPage` builds a fresh page whose build files put their texts into shared tables
// when loaded, and hands back the functions of `stringsFor.ts` along with ways to open further
// pages. The tests then choose a language, open pages and let files fail in varying order,
// checking which texts show, what was asked for and how often listeners are called.
jest.mock('expo', () => ({}));

const PAGE = { en: '/page.en.js', hi: '/page.hi.js' };
const ORDERS = { en: '/orders.en.js', hi: '/orders.hi.js' };
const OPENING = '/opening.hi.js';

/** A browser with the first download in it. Each file of the build brings its areas when it is loaded. */
function openPage() {
  const texts = {
    en: { common: { back: 'Back', cancel: 'Cancel' }, community: { about: { free: 'Free' } } },
    hi: { community: {} },
    opening: OPENING,
    inParts: ['community'],
  };
  const files: Record<string, () => void> = {
    // `Object.assign` returns its target, which is truthy, so `&&` goes on to the second call.
    // That one fills the existing `community` object instead of replacing it.
    [OPENING]: () =>
      Object.assign(texts.hi, { common: { back: 'वापस' } }) &&
      Object.assign(texts.hi.community, { about: { free: 'मुफ़्त' } }),
    [PAGE.en]: () => Object.assign(texts.en, { market: { title: 'Shop' } }),
    [PAGE.hi]: () => Object.assign(texts.hi, { market: { title: 'दुकान' } }),
    [ORDERS.en]: () => Object.assign(texts.en.community, { orders: { paid: 'Paid', shipped: 'Shipped' } }),
    [ORDERS.hi]: () => Object.assign(texts.hi.community, { orders: { paid: 'पेमेंट हुआ' } }),
  };
  const network = { asked: new Set<string>(), lacks: '' };
  // A name is noted before it can fail, so `asked` also holds failed tries. A failure ends the
  // list, but files before it stay loaded.
  const load = async (names: string[]) => {
    for (const name of names) {
      network.asked.add(name);
      if (name === network.lacks) throw new Error('offline');
      files[name]!();
    }
  };
  Object.assign(globalThis, { __DEV__: false, loadedTexts: texts, __loadBundleAsync: load });
  let page!: typeof import('./stringsFor');
  // A registry of its own gives each page new `isThere`, `loading` and `listeners` variables;
  // otherwise Hindi loaded in one test would still be there in the next. `doMock` has to run
  // before the `require`, since `stringsFor.ts` reads `hasHindi` as it loads.
  jest.isolateModules(() => {
    jest.doMock('./texts', () => jest.requireActual('./texts.web.ts'));
    page = require('./stringsFor');
  });
  // Read after the module has loaded, so pages open through whatever loader stands there by then.
  // The tests need this: they name only the English file, yet expect its Hindi too.
  const { __loadBundleAsync: loadCode } = globalThis;
  return { ...page, network, openMarket: () => loadCode([PAGE.en]), openOrders: () => loadCode([ORDERS.en]) };
}

test('English readers never load Hindi', async () => {
  const { ensureLocale, network, openMarket, stringsFor } = openPage();
  await Promise.all([ensureLocale('en'), openMarket()]);
  // Only the exact code `hi` means Hindi; "HI" gets English and starts no download.
  for (const locale of [undefined, 'en', 'HI', 'fr']) expect(stringsFor(locale).market.title).toBe('Shop');
  expect([...network.asked]).toEqual([PAGE.en]);
});

test.each(['before', 'after'])('a page opened %s Hindi was chosen has its Hindi', async (when) => {
  const { ensureLocale, openMarket, stringsFor, subscribeLocaleTables } = openPage();
  const told = jest.fn();
  subscribeLocaleTables(told);
  if (when === 'before') await openMarket();
  // The second call joins the promise of the first, so `arrived` runs once and listeners hear of
  // it once.
  await Promise.all([ensureLocale('hi'), ensureLocale('hi')]);
  if (when === 'after') await openMarket();
  expect(stringsFor('hi').market.title).toBe('दुकान');
  expect(stringsFor('hi').common).toEqual({ back: 'वापस', cancel: 'Cancel' });
  expect(told).toHaveBeenCalledTimes(1);
});

test('Hindi that failed to load leaves English, and is tried again until it comes', async () => {
  jest.useFakeTimers();
  const { ensureLocale, network, openMarket, stringsFor, subscribeLocaleTables } = openPage();
  network.lacks = OPENING;
  // A failed load does not reject. It resets `loading` to null, so the next `ensureLocale` starts
  // over.
  await ensureLocale('hi');
  network.lacks = PAGE.hi;
  expect(stringsFor('hi').common.back).toBe('Back');
  await ensureLocale('hi');
  await openMarket();
  expect([stringsFor('hi').common.back, stringsFor('hi').market.title]).toEqual(['वापस', 'Shop']);
  // `seen` keeps the table from before the retry, to be compared by identity at the end.
  const [told, seen] = [jest.fn(), stringsFor('hi')];
  subscribeLocaleTables(told);
  await jest.advanceTimersByTimeAsync(2000);
  // The file can be had only from here on, so the first two seconds must pass without a call and
  // the next two must bring the text.
  network.lacks = '';
  expect(told).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(2000);
  expect(stringsFor('hi').market.title).toBe('दुकान');
  // Screens are drawn anew only for another table.
  expect([told.mock.calls.length, stringsFor('hi') === seen]).toEqual([1, false]);
  jest.useRealTimers();
});

test('a part of an area comes when its page opens, with its Hindi', async () => {
  const { ensureLocale, openOrders, stringsFor } = openPage();
  await ensureLocale('hi');
  // Taken before the orders page opens, to show that the object already in hand gains the new
  // part.
  const { community } = stringsFor('hi');
  expect(community.about.free).toBe('मुफ़्त');
  await openOrders();
  // `shipped` has no Hindi in this build, so the English shows through.
  expect(community.orders).toEqual({ paid: 'पेमेंट हुआ', shipped: 'Shipped' });
  expect([stringsFor('hi').community === community, stringsFor('en').community.orders.paid]).toEqual([
    true,
    'Paid',
  ]);
});

test('a part that did not come with its code is loaded with everything', async () => {
  const complain = jest.spyOn(console, 'error').mockImplementation();
  // Reading the absent part throws a promise instead of an error. It is caught here so that the
  // test can wait for it and then read the same part again.
  const { english, loaded } = (() => {
    const { stringsFor } = openPage();
    let thrown: unknown;
    try {
      void stringsFor('en').community.orders;
    } catch (error) {
      thrown = error;
    }
    return { english: stringsFor('en'), loaded: thrown as Promise<unknown> };
  })();
  await loaded;
  expect(english.community.orders.paid).toBe('Paid');
  expect(complain.mock.calls.join()).toContain('strings.community.orders');
});
