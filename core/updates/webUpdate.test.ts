import { canUseWorker, shouldReload, updateWaiting } from './webUpdate';

const page = {
  os: 'web',
  dev: false,
  hasWorker: true,
  saveData: false,
  protocol: 'https:',
  hostname: 'zelmora.app',
};

test.each([
  [{}, true],
  [{ protocol: 'http:' }, false],
  [{ protocol: 'http:', hostname: '127.0.0.1' }, true],
  [{ protocol: 'http:', hostname: 'localhost', dev: true }, false],
  [{ saveData: true }, false],
  [{ hasWorker: false }, false],
  [{ os: 'android' }, false],
])('a page with %j may keep itself: %s', (change, may) => {
  expect(canUseWorker({ ...page, ...change })).toBe(may);
});

test('a page reloads once for each version', () => {
  expect(shouldReload(false, null, 'b')).toBe(true);
  expect(shouldReload(false, 'b', 'b')).toBe(false);
  expect(shouldReload(false, 'a', null)).toBe(false);
  expect(shouldReload(undefined, 'a', 'b')).toBe(false);
  expect(updateWaiting({ waiting: {} }, true)).toBe(true);
  expect(updateWaiting({ waiting: null }, true)).toBe(false);
});
