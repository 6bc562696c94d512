import { launchGate } from '@/core/launch/launchGate';

import { leaveGoneVersion, startWebWorker } from './webWorker';

test.each([
  ['is not fetched ahead', null, []],
  ['gets new versions where it was kept before', {}, ['/sw.js?v=b2']],
])('for whoever saves data the app %s', async (_, controller, installed) => {
  const register = jest.fn(async () => ({}));
  const page = { ok: true, text: async () => '<script src="/entry-b2.js"></script>' };
  Object.assign(globalThis, { __DEV__: false, fetch: async () => page });
  Object.defineProperties(navigator, {
    connection: { value: { saveData: true }, configurable: true },
    serviceWorker: { value: { controller, register }, configurable: true },
  });
  jest.spyOn(launchGate, 'onOpen').mockImplementation((begin) => begin());
  startWebWorker();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(register.mock.calls.flat()).toEqual(installed);
});

interface Moment {
  newest?: string;
  status?: number;
  writes?: boolean;
}

test.each<[string, Moment, number]>([
  ['the host has no more goes over to the newest version, once its worker is there', {}, 1],
  ['the host has no more stays where there is no newer one', { newest: 'a1' }, 0],
  ['the host has no more stays for words that were begun meanwhile', { writes: true }, 0],
  ['was lost on a weak network stays', { status: 200 }, 0],
])('a page whose code %s', async (_, { newest = 'c3', status = 404, writes = false }, changes) => {
  document.body.innerHTML = '<script src="/entry-a1.js"></script>';
  const page = { ok: true, text: async () => `<script src="/entry-${newest}.js"></script>` };
  Object.assign(globalThis, { fetch: async (file: string) => (file === '/page.js' ? { status } : page) });
  const messages: unknown[] = [];
  const worker = Object.assign(new EventTarget(), {
    state: 'installing',
    scriptURL: `https://app/sw.js?v=${newest}`,
    postMessage: (message: unknown) => messages.push(message),
  });
  const registration: { installing: unknown; waiting: unknown } = { installing: worker, waiting: null };
  setTimeout(() => {
    Object.assign(registration, { installing: null, waiting: worker });
    worker.state = 'installed';
    worker.dispatchEvent(new Event('statechange'));
  }, 20);
  const workers = Object.assign(new EventTarget(), {
    controller: {},
    register: async () => registration,
    getRegistration: async () => registration,
  });
  Object.defineProperty(navigator, 'serviceWorker', { value: workers, configurable: true });
  await leaveGoneVersion('/page.js', () => worker.state === 'installing' || !writes);
  expect(messages).toEqual(Array.from({ length: changes }, () => ({ type: 'skip-waiting' })));
});
