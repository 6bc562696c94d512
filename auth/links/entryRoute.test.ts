import type { storage } from '@/device/storage/storage';

const KEY = 'zelmora.pending-link';
const DAY = 86_400_000;
const EVENT = '/open/event/e1?handle=riverside';
const WEB_EVENT = 'https://zelmora.test/riverside/event/e1';

/** The app as it starts: opened with this link, and with this one left over from before. */
async function start({ url = null, stored }: { url?: string | null; stored?: unknown } = {}) {
  jest.resetModules();
  jest.doMock('@/device/window/launchUrl', () => ({ launchUrl: async () => url }));
  const { storage: kept } = require('@/device/storage/storage') as { storage: typeof storage };
  await (stored === undefined ? kept.remove(KEY) : kept.set(KEY, JSON.stringify(stored)));
  const links = require('./entryRoute') as typeof import('./entryRoute');
  const { redirectSystemPath } = require('./redirectSystemPath') as typeof import('./redirectSystemPath');
  await links.entryRead;
  /** What is kept in the end; writing takes a moment. */
  const keptRoute = async (wanted: string | null) => {
    let route: string | null = null;
    for (let left = 200; left; left -= 1) {
      route = JSON.parse((await kept.get(KEY)) ?? 'null')?.route ?? null;
      if (route === wanted) break;
      await new Promise((written) => setTimeout(written, 5));
    }
    return route;
  };
  return { ...links, redirectSystemPath, keptRoute };
}

const kept = (route: string, age: number) => ({ route, at: Date.now() - age });

test.each([
  ['zelmora://community/c1?tab=2', undefined, '/community/c1?tab=2', null],
  ['https://zelmora.test/j/ab12?group=g7', undefined, '/join/ab12?group=g7', null],
  // An item is kept, and wins over one from before.
  [WEB_EVENT, kept('/open/course/c1', DAY), EVENT, EVENT],
  [WEB_EVENT, kept('/open/course/c1', 8 * DAY), EVENT, EVENT],
  // Pages on the way in do not count.
  ['/set-password?next=x', kept(EVENT, 7 * DAY - 60_000), EVENT, EVENT],
  ['/verify/123', kept(EVENT, 7 * DAY), null, null],
  ['/', { route: '', at: 1 }, null, null],
  [null, { route: EVENT, at: 0 }, null, null],
])('opened with %s after %j it leads to %s', async (url, stored, entry, left) => {
  const { entryRoute, keptRoute } = await start({ url, stored });
  expect(entryRoute()).toBe(entry);
  expect(await keptRoute(left)).toBe(left);
});

test.each([
  [WEB_EVENT, EVENT, EVENT],
  [`zelmora://${EVENT}`, `zelmora://${EVENT}`, EVENT],
  ['https://zelmora.test/j/ab12', '/join/ab12', null],
  ['/community/c1', '/community/c1', null],
])('%s arrives as %s', async (path, opened, waiting) => {
  const { redirectSystemPath, entryRoute, keptRoute } = await start();
  expect(redirectSystemPath({ path })).toBe(opened);
  expect(entryRoute()).toBe(waiting);
  expect(await keptRoute(waiting)).toBe(waiting);
});

test('signing out forgets the link, and a sign-in through a link counts once', async () => {
  const links = await start({ url: WEB_EVENT });
  links.clearEntryRoute();
  expect(links.entryRoute()).toBeNull();
  expect(await links.keptRoute(null)).toBeNull();
  links.markLinkThroughSignIn();
  expect([links.takeLinkThroughSignIn(), links.takeLinkThroughSignIn()]).toEqual([true, false]);
});

test('who starts a community of their own is not led into the shared one, unless they take that back', async () => {
  const { chooseRoute, entryRoute, keptRoute, setPendingLink } = await start({ stored: kept(EVENT, DAY) });
  const takeBack = chooseRoute('/');
  expect([entryRoute(), await keptRoute(null)]).toEqual([null, null]);
  takeBack();
  expect([entryRoute(), await keptRoute(EVENT)]).toEqual([EVENT, EVENT]);
  const tooLate = chooseRoute('/');
  setPendingLink('/open/course/c1');
  tooLate();
  expect(entryRoute()).toBe('/open/course/c1');
});

test('what is pressed last counts, whatever was opened or looked at before', async () => {
  const { chooseRoute, entryRoute, keptRoute } = await start({ url: 'zelmora://community/c1' });
  const { useAuth } = require('@/core/session/useAuth') as typeof import('@/core/session/useAuth');
  useAuth.getState().setPendingJoinCode('ab12');
  const wanted = () => [entryRoute(), useAuth.getState().pendingJoinCode];
  const takeBack = chooseRoute('/');
  expect(wanted()).toEqual([null, null]);
  takeBack();
  expect(wanted()).toEqual(['/community/c1', 'ab12']);
  const tooLate = chooseRoute('/');
  chooseRoute(EVENT);
  tooLate();
  expect(wanted()).toEqual([EVENT, null]);
  const afterNewInvite = chooseRoute('/');
  useAuth.getState().setPendingJoinCode('cd34');
  afterNewInvite();
  expect(useAuth.getState().pendingJoinCode).toBe('cd34');
  expect(await keptRoute(null)).toBeNull();
});

test('a reload on the way in finds what was pressed, also after something else was taken back', async () => {
  const { chooseRoute } = await start();
  chooseRoute('/discover/riverside');
  chooseRoute('/')();
  const { clearEntryRoute, entryRoute } = await start({ url: 'https://zelmora.test/start' });
  expect(entryRoute()).toBe('/discover/riverside');
  clearEntryRoute();
  expect((await start({ url: 'https://zelmora.test/start' })).entryRoute()).toBeNull();
});

test.each([
  ['https://zelmora.test/sign-up', 1, 'ab12'],
  ['https://zelmora.test/sign-in', 60, null],
  ['https://zelmora.test/community/c1', 1, null],
])('an invite, when the page is loaded at %s %i minutes later, leads to %s', async (url, minutes, code) => {
  let inTab: string | null = `${Date.now() - minutes * 60_000} ab12`;
  jest.doMock('@/device/storage/tabStorage', () => ({
    tabStorage: { get: () => inTab, set: (_key: string, text: string | null) => void (inTab = text) },
  }));
  await start({ url });
  const { useAuth } = require('@/core/session/useAuth') as typeof import('@/core/session/useAuth');
  expect([useAuth.getState().pendingJoinCode, inTab?.split(' ')[1] ?? null]).toEqual([code, code]);
});

test('nobody is led back to an address at which there is nothing', async () => {
  const { entryRoute, forgetDeadRoute } = await start({ url: 'https://zelmora.test/riversid/?utm=x' });
  forgetDeadRoute('/another');
  expect(entryRoute()).toBe('/riversid/?utm=x');
  forgetDeadRoute('/riversid');
  expect(entryRoute()).toBeNull();
});

test.each([
  ['https://zelmora.test/@riverside', '/discover/riverside'],
  [WEB_EVENT, EVENT],
  ['zelmora://community/c2/events', '/community/c2/events'],
  // These keep the one before: they remember themselves, or nobody comes back to them.
  ['https://zelmora.test/riverside', '/community/c1'],
  ['https://zelmora.test/j/ab12', '/community/c1'],
  ['https://zelmora.test/?utm_source=chat', '/community/c1'],
  ['zelmora://sign-in', '/community/c1'],
])('while nobody is signed in, %s tapped in another app leads to %s', async (path, entry) => {
  const { entryRoute, redirectSystemPath } = await start({ url: 'zelmora://community/c1' });
  const { useAuth } = require('@/core/session/useAuth') as typeof import('@/core/session/useAuth');
  useAuth.setState({ status: 'signedOut' });
  redirectSystemPath({ path, initial: false });
  expect(entryRoute()).toBe(entry);
  useAuth.setState({ status: 'signedIn' });
  redirectSystemPath({ path: 'zelmora://community/c3', initial: false });
  expect(entryRoute()).toBe(entry);
});
