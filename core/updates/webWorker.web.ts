import { Platform } from 'react-native';

import { dropSteps } from '@/core/cache/dropAccount';
import { launchGate } from '@/core/launch/launchGate';
import { leanNetwork } from '@/core/warm/leanNetwork';
import { onAppState } from '@/device/appState';

import { canUseWorker, shouldReload, updateWaiting, useWebUpdate } from './webUpdate';

const RELOADED_KEY = 'zm-sw-reloaded-for';
const CHECK_EVERY_MS = 10 * 60 * 1000;

const workers = () => navigator.serviceWorker;
const versionIn = (text: string) => /entry-([\da-f]+)\.js/.exec(text)?.[1] ?? null;
/** The version that this page runs. */
const ownVersion = () => versionIn(document.documentElement.innerHTML);

/** Whoever has unsent words on the page may stay, and press again later. */
const reload = () => window.location.reload();

const letIn = (worker?: ServiceWorker | null) => worker?.postMessage({ type: 'skip-waiting' }, []);

/** Offers the version that waits; the one that this page already runs takes over by itself. */
function watch(registration: ServiceWorkerRegistration, isOwn: boolean) {
  const look = () => {
    if (!updateWaiting(registration, workers().controller !== null)) return;
    if (isOwn) letIn(registration.waiting);
    else useWebUpdate.setState({ ready: true });
  };
  registration.installing?.addEventListener('statechange', look);
  look();
}

async function latestVersion() {
  const page = await fetch('/index.html', { cache: 'no-store' });
  return page.ok ? versionIn(await page.text()) : null;
}

/** Has the worker of the newest version installed, if the page does not run it already. */
async function check() {
  const version = await latestVersion();
  if (!version) return;
  const registration = await workers().register(`/sw.js?v=${version}`);
  watch(registration, version === ownVersion());
}

/** Keeps the app on this computer, so that it opens without a network, and looks for new versions. */
export function startWebWorker() {
  const { protocol, hostname } = window.location;
  const hasWorker = 'serviceWorker' in navigator;
  // A worker that is there already opens its own version for ever, unless it hears of the next one.
  const saveData = leanNetwork() && !workers()?.controller;
  if (!canUseWorker({ os: Platform.OS, dev: __DEV__, hasWorker, saveData, protocol, hostname })) return;

  let lastCheck = 0;
  const checkAgain = () => {
    if (Date.now() - lastCheck < CHECK_EVERY_MS) return;
    lastCheck = Date.now();
    check().catch(() => undefined);
  };
  launchGate.onOpen(checkAgain);
  onAppState((state) => {
    if (state === 'active' && launchGate.isOpen()) checkAgain();
  });
}

/** Changes over to the version that waits. */
export async function applyWebUpdate() {
  const registration = await workers()?.getRegistration();
  if (!registration?.waiting) {
    reload();
    return;
  }
  const version = new URL(registration.waiting.scriptURL).searchParams.get('v');
  workers().addEventListener(
    'controllerchange',
    () => {
      if (!shouldReload(workers().controller === null, sessionStorage.getItem(RELOADED_KEY), version)) return;
      sessionStorage.setItem(RELOADED_KEY, version ?? '');
      reload();
    },
    { once: true },
  );
  letIn(registration.waiting);
}

/** Resolves once the worker has been installed, or has failed. */
const settled = (worker?: ServiceWorker | null) =>
  new Promise<void>((resolve) => {
    const look = () => (!worker || worker.state !== 'installing') && resolve();
    worker?.addEventListener('statechange', look);
    look();
  });

/**
 * For a page whose code does not come. Hosts have only that of the latest versions, and an older one may be open, or kept
 * on this computer: then the page opens in the newest.
 */
export async function leaveGoneVersion(file: string, mayLeave: () => boolean) {
  const version = await latestVersion();
  if (!version || version === ownVersion()) return;
  // On a weak network it may still come, and what was kept with this version opens without one: a ticket, too.
  const { status } = await fetch(file, { method: 'HEAD', cache: 'no-store' });
  if (status !== 404) return;
  const registration = workers()?.controller && (await workers().register(`/sw.js?v=${version}`));
  await settled(registration?.installing);
  // Somebody may have gone elsewhere meanwhile, and be writing there.
  if (!mayLeave()) return;
  if (registration?.waiting) return void (await applyWebUpdate());
  // Without its worker, a reload would open the old version again.
  if (registration && !registration.active?.scriptURL.endsWith(version)) return;
  if (!shouldReload(false, sessionStorage.getItem(RELOADED_KEY), version)) return;
  sessionStorage.setItem(RELOADED_KEY, version);
  reload();
}

/** Pictures of one account's communities are not kept for the next. */
export const clearWebApiCache = async (): Promise<unknown> =>
  'caches' in globalThis ? caches.delete('zm-api') : undefined;

dropSteps.webApiCache = clearWebApiCache;
