/*
 * Exercises whole runs of the background refresh against a device that exists only in memory. A
 * saved cache is built as text, a table maps paths to answers, and the fake device records which
 * paths were asked for and what its disk holds afterwards. Tests replace single dependencies to
 * steer a run into one outcome, then compare the outcome, the requests, the replaced keys or the
 * stored text.
 */
import { QueryClient } from '@tanstack/react-query';

import type { AuthSession } from '@/core/session/session';

import { openSaved, type PersistedCache } from '../cache/persistedCache';
import { scratchClient, textOf } from './cacheUpdates';
import { runBackgroundRefresh } from './runBackgroundRefresh';
import type { TaskDeps } from './TaskDeps';

const NOW = Date.parse('2026-03-10T12:00:00Z');
const HOUR = 3_600_000;

/**
 * The token has exactly 120,000 ms left at NOW, the least that a run accepts, so moving the clock
 * by 1 ms is enough to end it.
 */
const session = { accessToken: 'token', expiresAt: NOW + 120_000, account: { id: 'asha' } } as AuthSession;
const group = (id: string) => ({ id, name: id });

/** The saved cache of someone with two communities, five groups and two feeds that are an hour old. */
function savedCache(change: (client: QueryClient) => void = () => {}) {
  const client = new QueryClient();
  const set = (key: unknown[], data: unknown, age = HOUR) =>
    client.setQueryData(key, data, { updatedAt: NOW - age });
  // With nothing in running, the run asks for the chats screen rather than the home screen.
  set(['me', 'communities'], { running: [], joined: [{ id: 'c1' }] });
  set(['me', 'dm-threads'], [{ id: 'old' }]);
  set(['communities', 'c1', 'groups'], [group('g1')]);
  set(['groups', 'g1', 'messages'], { pages: [{ messages: [] }], pageParams: [null] });
  // No group list names this group, so its community stays unknown and its feed must not be
  // requested.
  set(['groups', 'unknown', 'messages'], { pages: [{ messages: [] }], pageParams: [null] });
  set(['whats-on', 'coming-up', 5], { items: [] });
  change(client);
  return textOf(client, 'asha', NOW - HOUR);
}

/**
 * The combined answer mixes good parts with a failed one: the part with status 500 must give no
 * update, while the groups part gives two, a count of communities and the group list of c2.
 */
const answers: Record<string, unknown> = {
  '/v1/me/screens/chats': {
    parts: [
      { path: '/v1/me/dm-threads', status: 200, body: { threads: [{ id: 'new' }] } },
      { path: '/v1/me/archived-chats', status: 500, error: {} },
      {
        path: '/v1/me/groups',
        status: 200,
        body: { communities: [{ communityId: 'c2', groups: [group('g2')] }] },
      },
    ],
  },
  '/v1/whats-on/coming-up?limit=5': { items: ['run'] },
  '/v1/communities/c1/groups/g1/messages?limit=30': { messages: [{ id: 'm1' }] },
  '/v1/communities/c9': { id: 'c9' },
  '/v1/communities/c9/groups': { groups: [group('g9')] },
};

/**
 * Fixed sizes make the byte totals easy to predict: 10 for a known path and 1 for an unknown one.
 */
const answer: TaskDeps['get'] = async (path) =>
  path in answers ? { status: 200, body: answers[path], bytes: 10 } : { status: 404, bytes: 1 };

/**
 * The replacement for get is taken out of the other changes, so that requests are still recorded
 * when a test supplies its own.
 */
function device({ get = answer, ...change }: Partial<TaskDeps> = {}, cache: string | null = savedCache()) {
  const asked: string[] = [];
  // An object rather than a plain string, so that a test which holds it sees what the run wrote
  // later.
  const disk = { text: cache };
  const deps: TaskDeps = {
    readSession: async () => session,
    readCache: async () => disk.text,
    writeCache: async (text) => {
      disk.text = text;
    },
    get: (path, token) => {
      asked.push(path);
      return get(path, token);
    },
    dataSaver: async () => false,
    live: () => undefined,
    now: () => NOW,
    ...change,
  };
  return { asked, deps, disk };
}

test('renews the lists, the coming-up strip and the feeds whose community is known', async () => {
  const { asked, deps, disk } = device();
  const { outcome, bytes, keys } = await runBackgroundRefresh(deps);
  // Three answers of 10 characters each make 30.
  expect([outcome, bytes]).toEqual(['written', 30]);
  expect(asked).toEqual([
    '/v1/me/screens/chats',
    '/v1/whats-on/coming-up?limit=5',
    '/v1/communities/c1/groups/g1/messages?limit=30',
  ]);
  // The keys follow the order in which the steps added their updates. The archived chats are
  // missing because their part failed.
  expect(keys).toEqual([
    ['me', 'dm-threads'],
    ['me', 'groups'],
    ['communities', 'c2', 'groups'],
    ['whats-on', 'coming-up', 5],
    ['groups', 'g1', 'messages'],
  ]);
  // The stored text is opened again as the next start would do it; a string in place of a cache is
  // the reason for a refusal.
  const opened = openSaved(disk.text, 'asha', NOW);
  if (typeof opened === 'string') throw new Error(opened);
  const client = scratchClient(opened.state);
  expect(client.getQueryData(['me', 'dm-threads'])).toEqual([{ id: 'new' }]);
  // The feed carries the time of the run and not its old age of one hour, so it counts as fresh
  // afterwards.
  expect(client.getQueryState(['groups', 'g1', 'messages'])).toMatchObject({
    data: { pages: [{ messages: [{ id: 'm1' }] }] },
    dataUpdatedAt: NOW,
  });
  // Data that the run did not renew must survive the rewrite of the cache.
  expect(client.getQueryData(['me', 'communities'])).toBeDefined();
});

/**
 * Both the owner and the buster differ from what is expected; the outcome shows that the owner
 * decides.
 */
const other = JSON.stringify({
  ...(JSON.parse(savedCache()) as PersistedCache),
  owner: 'ravi',
  buster: 'old',
});
const failing = (result: Awaited<ReturnType<TaskDeps['get']>>) => ({ get: async () => result });

// The columns are the case, the expected outcome, the expected bytes, the changed dependencies
// and, where needed, another saved text. Refused and failed answers still count their 7
// characters.
test.each<[string, string, number, Partial<TaskDeps>, string?]>([
  ['the data saver is on', 'data-saver', 0, { dataSaver: async () => true }],
  ['nobody is signed in', 'signed-out', 0, { readSession: async () => null }],
  ['the token ends too soon', 'token-expired', 0, { now: () => NOW + 1 }],
  ['the cache is another account’s, and of an old form', 'other-account', 0, {}, other],
  ['the cache cannot be read', 'no-cache', 0, {}, 'text'],
  ['no answer comes', 'offline', 0, failing(null)],
  ['the platform refuses', 'refused', 7, failing({ status: 403, bytes: 7 })],
  ['the platform fails', 'offline', 7, failing({ status: 500, bytes: 7 })],
])('nothing is stored when %s', async (_, outcome, bytes, change, cache = savedCache()) => {
  const { deps, disk } = device(change, cache);
  expect(await runBackgroundRefresh(deps)).toEqual({ outcome, bytes, keys: [] });
  // The text must be identical, which shows that ending early leaves the disk alone.
  expect(disk.text).toBe(cache);
});

test('what happens during the run decides where its answers go', async () => {
  // The session is read twice, at the start and after the requests. The second read gives another
  // account, so the answers are dropped.
  const reads = [session, { ...session, account: { id: 'ravi' } } as AuthSession];
  const left = device({ readSession: async () => reads.shift()! });
  expect(await runBackgroundRefresh(left.deps)).toMatchObject({ outcome: 'signed-out', keys: [] });

  // The second text stands for a write by something else during the run, which must not be
  // overwritten.
  const texts = [savedCache(), 'newer'];
  const moved = device({ readCache: async () => texts.shift()! });
  expect((await runBackgroundRefresh(moved.deps)).outcome).toBe('cache-moved');

  const app = new QueryClient();
  app.setQueryData(['groups', 'g1', 'messages'], { pages: [1, 2], pageParams: [null, 'b'] });
  // The first look finds no running app, so the run starts from the saved cache; the second finds
  // one, and the answers go there instead.
  const clients = [undefined, app];
  const opened = device({ live: () => clients.shift() });
  const { outcome, keys } = await runBackgroundRefresh(opened.deps);
  expect(outcome).toBe('live');
  // This feed has two pages loaded in the app, so replacing it with a single first page would cut
  // the list short.
  expect(keys).not.toContainEqual(['groups', 'g1', 'messages']);
  expect(app.getQueryData(['me', 'dm-threads'])).toEqual([{ id: 'new' }]);
});

test('an answer of another form than the cached one is left out', async () => {
  // The cached threads are paged here, while the answer brings a plain list, so the update is not
  // taken.
  const cache = savedCache((client) =>
    client.setQueryData(['me', 'dm-threads'], { pages: [], pageParams: [] }),
  );
  const get: TaskDeps['get'] = async (path) => {
    const parts = [{ path: '/v1/me/dm-threads', status: 200, body: { threads: [] } }];
    // This single answer reaches the budget of 400,000 exactly, which ends the requests of the
    // later steps.
    return path.includes('screens') ? { status: 200, body: { parts }, bytes: 400_000 } : null;
  };
  const { deps, disk } = device({ get }, cache);
  // With no key replaced the outcome is still written, although the disk keeps its old text.
  expect(await runBackgroundRefresh(deps)).toEqual({ outcome: 'written', bytes: 400_000, keys: [] });
  expect(disk.text).toBe(cache);
});

test('the places that this person opens most are fetched while the budget lasts', async () => {
  const parts = Array<number>(8).fill(1);
  const entries = [{ kind: 'community', communityId: 'c9', weight: 9, at: NOW, parts }];
  const readHabits = async () => JSON.stringify({ v: 1, owner: 'asha', entries });
  const { asked, deps } = device({ readHabits });
  const { keys } = await runBackgroundRefresh(deps);
  // Nothing about c9 is cached, so both its details and its groups are stale and are requested
  // last.
  expect(asked.slice(-2)).toEqual(['/v1/communities/c9', '/v1/communities/c9/groups']);
  expect(keys.slice(-2)).toEqual([
    ['communities', 'c9'],
    ['communities', 'c9', 'groups'],
  ]);
  const dear = device({
    readHabits,
    // One character below the budget: the first answer still allows a second request, and after
    // 799,998 characters no third one is sent.
    get: async (path) => ({ status: 200, body: answers[path], bytes: 399_999 }),
  });
  await runBackgroundRefresh(dear.deps);
  expect(dear.asked).toHaveLength(2);
});
