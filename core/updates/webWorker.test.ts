import { launchGate } from '@/core/launch/launchGate';

import { startWebWorker } from './webWorker';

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
