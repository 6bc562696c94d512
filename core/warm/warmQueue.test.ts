import { QueryClient, QueryObserver } from '@tanstack/react-query';

import { createWarmQueue } from './createWarmQueue';
import { isSensitive } from './isSensitive';
import { capInactive, firstPageOnly, installQueryMemoryLimits } from './queryMemory';
import { isWarmedUnopened, markWarmed } from './warmed';
import type { WarmItem } from './WarmItem';
import { dataItem, installWarmUp } from './warmQueue';

const yes = () => true;
const no = () => false;

function queue(probes = {}) {
  const ran: string[] = [];
  const item = (key: string, extra: Partial<WarmItem> = {}): WarmItem => ({
    key,
    kind: 'image',
    run: () => ran.push(key),
    ...extra,
  });
  return { ran, item, warm: createWarmQueue({ background: no, saveData: no, lowBattery: no, ...probes }) };
}

beforeEach(() => {
  jest.useFakeTimers();
});

test('jobs wait for stillness, then run one by one, each once', async () => {
  const { ran, item, warm } = queue();
  const slow = item('slow', { run: () => new Promise((resolve) => setTimeout(resolve, 50)) });
  warm.enter('home', [
    slow,
    item('a'),
    item('a'),
    item('fails', { run: () => Promise.reject(new Error()) }),
    item('b'),
  ]);
  await jest.advanceTimersByTimeAsync(700);
  warm.activity();
  await jest.advanceTimersByTimeAsync(799);
  expect(warm.done().size).toBe(0);
  await jest.advanceTimersByTimeAsync(50);
  expect(ran).toEqual([]);
  await jest.advanceTimersByTimeAsync(100);
  expect(ran).toEqual(['a', 'b']);
  warm.enter('home', [item('a')]);
  expect(warm.pending()).toEqual([]);
  warm.reset();
  warm.enter('home', [item('a')]);
  expect(warm.pending()).toEqual(['a']);
});

test('a screen takes its own jobs back; urgent ones go ahead of all', () => {
  const { item, warm } = queue();
  warm.enter('home', [item('a'), item('b')]);
  warm.enter('chats', [item('c'), item('secret', { href: '/me/App-Lock?from=me' })]);
  warm.enter('habit', [item('d'), item('b')], { first: true });
  expect(warm.pending()).toEqual(['d', 'b', 'a', 'c']);
  warm.leave('home');
  expect(warm.pending()).toEqual(['d', 'b', 'c']);
});

test('nothing runs in the background; a poke tries again', async () => {
  let hidden = true;
  const { ran, item, warm } = queue({ background: () => hidden });
  warm.enter('home', [item('a')]);
  await jest.advanceTimersByTimeAsync(5000);
  hidden = false;
  await jest.advanceTimersByTimeAsync(5000);
  expect(ran).toEqual([]);
  warm.poke();
  await jest.advanceTimersByTimeAsync(0);
  expect(ran).toEqual(['a']);
});

test('a full cache drops data jobs and still takes pictures', async () => {
  const { ran, item, warm } = queue({ cacheFull: yes });
  warm.enter('home', [item('data', { kind: 'data' }), item('picture')]);
  await jest.advanceTimersByTimeAsync(1000);
  expect(ran).toEqual(['picture']);
  expect([...warm.done()]).toEqual(['data', 'picture']);
});

test.each([
  ['/community/c1/checkout', true],
  ['bank?x=1', true],
  ['/checkouts', false],
  ['/me/pay#now', false],
  [undefined, false],
])('%s is sensitive: %s', (href, sensitive) => {
  expect(isSensitive(href)).toBe(sensitive);
});

test('what nobody looks at is let go, what was fetched ahead first, and long lists keep one page', async () => {
  const client = new QueryClient();
  const stop = installQueryMemoryLimits(client, 2);
  installWarmUp(client);
  const keys = () =>
    client
      .getQueryCache()
      .getAll()
      .map((query) => query.queryKey[0]);
  client.setQueryData(['old'], 1, { updatedAt: 1 });
  client.setQueryData(['new'], 1, { updatedAt: 3 });
  await dataItem('x', undefined, () => client.setQueryData(['warmed'], 1, { updatedAt: 9 })).run();
  capInactive(client, 2);
  expect(keys()).toEqual(['old', 'new']);

  const list = { pages: [1, 2], pageParams: [null, 'b'] };
  client.setQueryData(['list'], list);
  markWarmed(['["list"]']);
  const unwatch = new QueryObserver(client, { queryKey: ['list'], staleTime: Infinity }).subscribe(() => {});
  expect(isWarmedUnopened('["list"]')).toBe(false);
  expect(client.getQueryData(['list'])).toBe(list);
  unwatch();
  await jest.advanceTimersByTimeAsync(0);
  expect(client.getQueryData(['list'])).toEqual({ pages: [1], pageParams: [null] });
  expect(keys()).toEqual(['new', 'list']);
  const one = { pages: [1], pageParams: [null] };
  expect(firstPageOnly(one)).toBe(one);
  stop();
});

test('my orders outlast the chats that were read since; a search and what others link to do not', () => {
  const client = new QueryClient();
  client.setQueryData(['me', 'items', 'product', 'tea'], 1, { updatedAt: 1 });
  client.setQueryData(['me', 'orders'], 1, { updatedAt: 1 });
  client
    .getQueryCache()
    .build(client, { queryKey: ['me', 'search'], meta: { persist: false } })
    .setData(1);
  client.setQueryData(['groups', 'tea', 'messages'], 1, { updatedAt: Date.now() + 9 });
  markWarmed(['["me","orders"]']);
  capInactive(client, 3);
  capInactive(client, 2);
  expect(client.getQueryData(['groups', 'tea', 'messages'])).toBe(1);
  capInactive(client, 1);
  expect(client.getQueryCache().getAll()).toMatchObject([{ queryKey: ['me', 'orders'] }]);
});
