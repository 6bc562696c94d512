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

test.each([
  ['goes over to the newest version, once its worker is there', 'c3', [{ type: 'skip-waiting' }]],
  ['stays where there is no newer one', 'a1', []],
])('a page whose code the host has no more %s', async (_, newest, told) => {
  document.body.innerHTML = '<script src="/entry-a1.js"></script>';
  const page = { ok: true, text: async () => `<script src="/entry-${newest}.js"></script>` };
  Object.assign(globalThis, { fetch: async () => page });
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
  await leaveGoneVersion();
  expect(messages).toEqual(told);
});
