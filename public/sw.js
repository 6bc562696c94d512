// Opens the app without waiting for the network: one worker holds one version of it, named in its address.
// A newer version waits as another worker until the page asks for it or is opened anew.
const version = new URL(self.location.href).searchParams.get('v') ?? '';
const APP = `zm-app-${version}`;
const PICTURES = 'zm-api';
const MOST_PICTURES = 400;
/** Pages of the same host that are not the app's. */
const OTHER_PAGES = /^\/(pay|\.well-known)(\/|$)/;

/** The smallest file names the code of the pages that open first, and the file that leads to all others. */
async function firstPages(cache, files) {
  const runtime = await cache.match(files.find((path) => path.includes('-runtime-')));
  const named = (await runtime.text()).matchAll(/["'](\/_expo\/[^"']+\.js)["']/g);
  return [...new Set([...named].map(([, path]) => path))];
}

async function keepApp() {
  const page = await fetch('/index.html', { cache: 'no-store' });
  const html = await page.clone().text();
  // Some hosts are a moment behind: then the next check installs the version.
  if (!page.ok || !html.includes(`entry-${version}.js`)) throw new Error('not this version');
  // The host may have gone back to the version that is in use: what was kept of it stays, and where it stands.
  const cache = await caches.open(APP);
  const files = [...html.matchAll(/(?:src|href)="(\/(?:_expo|fonts)\/[^"]+)"/g)].map(([, path]) => path);
  await cache.addAll(files);
  await cache.addAll(await firstPages(cache, files));
  await cache.put('/', page);
}

/** Some computers say that they have no network although they have one, as with a VPN. */
const hostAnswers = async () => {
  try {
    await fetch('/index.html', { method: 'HEAD', cache: 'no-store', signal: AbortSignal.timeout(3000) });
    return true;
  } catch {
    return false;
  }
};

/**
 * A new version brings the code of most pages, and its Hindi, only once it is open. Until it has opened with a network,
 * the one that was used before it opens without one: the oldest is found first.
 */
async function pageToOpen() {
  const versions = (await caches.keys()).filter((name) => name.startsWith('zm-app-'));
  const older = versions.slice(0, Math.max(0, versions.indexOf(APP)));
  const hasNetwork = self.navigator.onLine || (older.length > 0 && (await hostAnswers()));
  if (!hasNetwork) return caches.match('/');
  for (const each of older) void caches.delete(each);
  return caches.match('/', { cacheName: APP });
}

/** Files whose name changes with their content. */
async function fromApp(request) {
  const kept = await (request.mode === 'navigate' ? pageToOpen() : caches.match(request));
  if (kept) return kept;
  const cache = await caches.open(APP);
  const answer = await fetch(request);
  if (answer.ok && request.mode !== 'navigate') await cache.put(request, answer.clone());
  return answer;
}

/** Pictures that everybody may see stay in sight without a network. */
async function fromPictures({ url }) {
  const cache = await caches.open(PICTURES);
  const kept = await cache.match(url);
  if (kept) return kept;
  const answer = await fetch(url, { mode: 'cors', credentials: 'omit' });
  if (answer.ok) {
    await cache.put(url, answer.clone());
    const all = await cache.keys();
    await Promise.all(all.slice(0, Math.max(0, all.length - MOST_PICTURES)).map((old) => cache.delete(old)));
  }
  return answer;
}

function answerOf(request) {
  if (request.method !== 'GET') return null;
  const { origin, pathname } = new URL(request.url);
  if (pathname.startsWith('/v1/public/assets/') && request.destination === 'image')
    return fromPictures(request);
  if (origin !== self.location.origin) return null;
  const isFile = /^\/(_expo\/static|assets|fonts)\//.test(pathname);
  const isPage = request.mode === 'navigate' && !OTHER_PAGES.test(pathname);
  return isFile || isPage ? fromApp(request) : null;
}

self.addEventListener('install', (event) => event.waitUntil(keepApp()));
self.addEventListener('activate', (event) => event.waitUntil(self.clients.claim()));
self.addEventListener('message', (event) => {
  if (event.data?.type === 'skip-waiting') self.skipWaiting();
});
self.addEventListener('fetch', (event) => {
  const answer = answerOf(event.request);
  if (answer) event.respondWith(answer.catch(() => fetch(event.request)));
});
