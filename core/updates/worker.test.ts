import { readFileSync } from 'node:fs';
import { runInNewContext } from 'node:vm';

/** What the worker of version 2 opens, and which versions are left. A later one waits for its turn. */
async function opened(onLine: boolean, answers: boolean, versions: string[]) {
  const kept = new Map(versions.map((version) => [`zm-app-${version}`, `page ${version}`]));
  const listeners: Record<string, (event: object) => void> = {};
  runInNewContext(readFileSync('public/sw.js', 'utf8'), {
    URL,
    AbortSignal,
    fetch: async () => answers || Promise.reject(new TypeError('Failed to fetch')),
    caches: {
      keys: async () => [...kept.keys()],
      match: async (_: string, { cacheName = [...kept.keys()][0]! } = {}) => kept.get(cacheName),
      delete: async (name: string) => kept.delete(name),
    },
    self: {
      navigator: { onLine },
      location: { href: 'https://app/sw.js?v=2', origin: 'https://app' },
      addEventListener: (type: string, listener: () => void) => (listeners[type] = listener),
    },
  });
  let answer: unknown;
  const request = { method: 'GET', mode: 'navigate', url: 'https://app/me' };
  listeners.fetch!({ request, respondWith: (given: unknown) => (answer = given) });
  return [await answer, ...kept.keys()];
}

test.each([
  [
    'without a network the version that was used before opens',
    false,
    false,
    ['1', '2', '3'],
    1,
    ['1', '2', '3'],
  ],
  ['with one the new version opens, and the one before goes', true, true, ['1', '2', '3'], 2, ['2', '3']],
  ['so it does where the browser is wrong to say that there is none', false, true, ['1', '2'], 2, ['2']],
  ['a version that still waits does not open', false, false, ['2', '3'], 2, ['2', '3']],
])('%s', async (_, onLine, answers, versions, page, left) => {
  expect(await opened(onLine, answers, versions)).toEqual([
    `page ${page}`,
    ...left.map((each) => `zm-app-${each}`),
  ]);
});
