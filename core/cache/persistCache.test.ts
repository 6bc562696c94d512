import { QueryClient, QueryObserver } from '@tanstack/react-query';

import type { Account } from '@/contract/account';
import { ApiError } from '@/core/api/ApiError';
import { CACHE_KEY, forgetEarlyRead } from '@/core/boot/earlyCacheRead';
import { notePainted } from '@/core/boot/firstPaint';
import { alertQuery, alertsKey } from '@/core/queries/alertPosts';
import { useAuth } from '@/core/session/useAuth';
import { storage } from '@/device/storage/storage';

import { followAccount } from './CacheLifecycle';
import { dropAccount } from './dropAccount';
import { pauseReads } from './pauseReads';
import { PERSIST_BUSTER, PERSIST_MAX_AGE, type PersistedCache } from './persistedCache';
import { flushPendingWrite, PERSIST_WRITE_DELAY_MS, restoreCache, watchChanges } from './persistCache';
import { queryClient } from './queryClient';
import { openShelf } from './shelves';

const signIn = (id: string) =>
  useAuth.setState({
    status: 'signedIn',
    session: { accessToken: '', refreshToken: '', account: { id } as Account },
  });
const signOut = () => useAuth.setState({ status: 'signedOut', session: null });

/** Lets storage finish; its own timers are real. */
const settle = () => jest.advanceTimersByTimeAsync(0).then(() => storage.keys());
const stored = async () => JSON.parse((await storage.get(CACHE_KEY)) ?? 'null') as PersistedCache | null;
const answersIn = (cache: PersistedCache | null) =>
  cache?.clientState.queries.map(({ queryKey, state }) => [queryKey, state.data]);

const writes = jest.spyOn(storage, 'set');
let stop: () => void;

beforeEach(async () => {
  jest.useFakeTimers();
  signIn('asha');
  await storage.remove(CACHE_KEY);
  await settle();
  writes.mockClear();
  stop = watchChanges(queryClient);
});
afterEach(async () => {
  stop();
  dropAccount();
  await settle();
});

test('nothing is written before the first paint, then once, with what is newest', async () => {
  queryClient.setQueryData(['me', 'groups'], 1);
  queryClient.setQueryData(['me', 'groups'], 2);
  flushPendingWrite();
  await jest.advanceTimersByTimeAsync(PERSIST_WRITE_DELAY_MS * 2);
  expect(writes).not.toHaveBeenCalled();

  notePainted();
  await settle();
  expect(writes).toHaveBeenCalledTimes(1);
  expect(await stored()).toMatchObject({ owner: 'asha', buster: PERSIST_BUSTER });
  expect(answersIn(await stored())).toEqual([[['me', 'groups'], 2]]);
});

test('changes share one write, later ones do not put it off, and leaving the app writes at once', async () => {
  queryClient.setQueryData(['me', 'groups'], 0);
  await jest.advanceTimersByTimeAsync(PERSIST_WRITE_DELAY_MS - 1);
  queryClient.setQueryData(['me', 'groups'], 9);
  await jest.advanceTimersByTimeAsync(1);
  expect(answersIn(await stored())).toEqual([[['me', 'groups'], 9]]);

  queryClient.setQueryData(['me', 'groups'], 10);
  flushPendingWrite();
  flushPendingWrite();
  expect(answersIn(await stored())).toEqual([[['me', 'groups'], 10]]);
  await jest.advanceTimersByTimeAsync(PERSIST_WRITE_DELAY_MS);
  expect(writes).toHaveBeenCalledTimes(2);
});

test('answers about one community wait on its shelf; an answer whose refresh failed is kept', async () => {
  queryClient.setQueryData(['communities', 'c1'], 'the community');
  queryClient.setQueryData(['communities', 'c1', 'groups'], ['a group']);
  queryClient.setQueryData(['communities', 'c1', 'courses'], ['a course']);
  queryClient.setQueryData(['me', 'kyc'], 'papers');
  await queryClient
    .fetchQuery({ queryKey: ['communities', 'c1'], queryFn: () => Promise.reject(new Error()), retry: false })
    .catch(() => undefined);
  flushPendingWrite();
  await settle();
  expect(answersIn(await stored())).toEqual([
    [['communities', 'c1'], 'the community'],
    [['communities', 'c1', 'groups'], ['a group']],
  ]);

  const nextRun = new QueryClient();
  nextRun.setQueryData(['communities', 'c1', 'groups'], ['newer']);
  await restoreCache(nextRun);
  expect(nextRun.getQueryData(['communities', 'c1', 'groups'])).toEqual(['newer']);
  expect(nextRun.getQueryState(['communities', 'c1'])).toMatchObject({ status: 'success', error: null });
  expect(nextRun.getQueryData(['communities', 'c1', 'courses'])).toBeUndefined();
  await openShelf(nextRun, 'c1', 'asha');
  expect(nextRun.getQueryData(['communities', 'c1', 'courses'])).toEqual(['a course']);
});

test('what has become a secret since it was stored is not read again, and goes with the next write', async () => {
  const shelf = 'zelmora.shelf.c1';
  queryClient.setQueryData(['communities', 'c1', 'programs', 'list'], '72 kg');
  flushPendingWrite();
  await settle();
  await storage.set(shelf, (await storage.get(shelf))!.replaceAll('list', 'checkin'));
  const nextRun = new QueryClient();
  await openShelf(nextRun, 'c1', 'asha');
  expect(nextRun.getQueryCache().getAll()).toEqual([]);
  queryClient.clear();
  queryClient.setQueryData(['communities', 'c1', 'programs', 'inbox', 'replied'], '71 kg');
  queryClient.setQueryData(['communities', 'c1', 'courses'], 'a course');
  flushPendingWrite();
  await settle();
  expect(await storage.get(shelf)).toContain('a course');
  expect(await storage.get(shelf)).not.toContain(' kg');
});

test.each([
  ['gone', 404, undefined],
  ['out of reach', 0, 'a job'],
])('a shelf that opens after its page has heard that it is %s', async (_, status, shown) => {
  const queryKey = ['communities', 'c1', 'alerts', 'one', 'job'];
  queryClient.setQueryData(queryKey, 'a job');
  flushPendingWrite();
  await settle();
  const nextRun = new QueryClient();
  const queryFn = () => Promise.reject(new ApiError('network', '', status));
  await nextRun.fetchQuery({ queryKey, queryFn, retry: false }).catch(() => undefined);
  await openShelf(nextRun, 'c1', 'asha');
  expect(nextRun.getQueryData(queryKey)).toBe(shown);
});

test('a saved answer stays when the read that was under way before it came is stopped for an edit', async () => {
  const queryKey = ['communities', 'c1', 'shopping-list'];
  queryClient.setQueryData(queryKey, ['rice']);
  flushPendingWrite();
  await settle();
  const nextRun = new QueryClient();
  void nextRun.prefetchQuery({ queryKey, queryFn: () => new Promise(() => undefined) });
  await openShelf(nextRun, 'c1', 'asha');
  await pauseReads(nextRun, [queryKey]);
  expect(nextRun.getQueryData(queryKey)).toEqual(['rice']);
});

test('a job that is gone does not come back from a list that still has it', async () => {
  const one = alertQuery('c1', 'job');
  const queryFn = () => Promise.reject(new ApiError('network', '', 404));
  await queryClient.fetchQuery({ ...one, queryFn, retry: false }).catch(() => undefined);
  queryClient.setQueryData([...alertsKey('c1'), 'applied'], {
    pages: [{ alerts: [{ id: 'job' }] }],
    pageParams: [null],
  });
  const page = new QueryObserver(queryClient, alertQuery('c1', 'job')).getCurrentResult();
  expect([page.data, page.status]).toEqual([undefined, 'error']);
});

test('where all is too much to store, newer chats leave room for my orders', async () => {
  queryClient.setQueryData(['me', 'orders'], 'o'.repeat(1000), { updatedAt: 1 });
  queryClient.setQueryData(['groups', 'a', 'messages'], 'a'.repeat(600_000), { updatedAt: 2 });
  queryClient.setQueryData(['groups', 'b', 'messages'], 'b'.repeat(398_500), { updatedAt: 3 });
  flushPendingWrite();
  expect(answersIn(await stored())?.map(([key]) => key)).toEqual([
    ['me', 'orders'],
    ['groups', 'b', 'messages'],
  ]);
});

test('of a list that was read far back, only the newest pages are kept', async () => {
  const pages = ['newest', 'older', 'oldest'];
  queryClient.setQueryData(['groups', 'g', 'messages'], { pages, pageParams: [null, 'a', 'b'] });
  flushPendingWrite();
  const kept = { pages: ['newest', 'older'], pageParams: [null, 'a'] };
  expect(answersIn(await stored())).toEqual([[['groups', 'g', 'messages'], kept]]);
});

test.each([
  ['live lists are read again, however long they may be kept', 60_000, [true, false]],
  ['so is all that a change could have overtaken before it was written', 1000, [true, true]],
])('after a restart %s', async (_, laterMs, stale) => {
  queryClient.setQueryData(['me', 'groups'], ['a group']);
  queryClient.setQueryData(['me', 'profile'], 'me');
  flushPendingWrite();
  await jest.advanceTimersByTimeAsync(laterMs);
  const nextRun = new QueryClient();
  await restoreCache(nextRun);
  const isStale = (key: string) =>
    nextRun
      .getQueryCache()
      .find({ queryKey: ['me', key] })
      ?.isStaleByTime(3_600_000);
  expect([isStale('groups'), isStale('profile')]).toEqual(stale);
});

test.each([
  ['another account', { owner: 'ravi' }],
  ['another form', { buster: 'old' }],
  ['too old', { timestamp: Date.now() - PERSIST_MAX_AGE - 1000 }],
  ['not a cache', 'text'],
])('a saved cache is not used: %s', async (_, change) => {
  queryClient.setQueryData(['me', 'groups'], 1);
  flushPendingWrite();
  const saved = await stored();
  await storage.set(CACHE_KEY, JSON.stringify(typeof change === 'string' ? change : { ...saved, ...change }));
  forgetEarlyRead();
  const nextRun = new QueryClient();
  await restoreCache(nextRun);
  expect(nextRun.getQueryCache().getAll()).toEqual([]);
});

test('an account that leaves takes everything with it, before the next one is heard of', async () => {
  signOut();
  const drop = jest.fn(dropAccount);
  const unfollow = followAccount(drop);
  expect(drop).toHaveBeenCalledTimes(1);
  signIn('asha');
  expect(drop).toHaveBeenCalledTimes(1);
  queryClient.setQueryData(['communities', 'c1', 'courses'], ['a course']);
  queryClient.setQueryData(['me', 'groups'], 1);
  flushPendingWrite();
  queryClient.setQueryData(['me', 'groups'], 2);

  signOut();
  expect(queryClient.getQueryCache().getAll()).toEqual([]);
  signIn('asha');
  expect(drop).toHaveBeenCalledTimes(2);
  signIn('ravi');
  expect(drop).toHaveBeenCalledTimes(3);
  await jest.advanceTimersByTimeAsync(PERSIST_WRITE_DELAY_MS * 2);
  await settle();
  // Only whose unsent words lie here stays known.
  expect(await storage.keys()).toEqual(['zelmora.drafts-owner']);
  unfollow();
});
