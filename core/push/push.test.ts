import { QueryClient } from '@tanstack/react-query';

import { scratchClient, textOf } from '@/core/background/cacheUpdates';
import type { TaskDeps } from '@/core/background/TaskDeps';
import { openSaved } from '@/core/cache/persistedCache';
import type { AuthSession } from '@/core/session/session';

import { feedKey } from '../queries/keys';
import { seedFromPush } from './applyPushPost';
import { messageFromPush } from './messageFromPush';
import { prefetchFromPush } from './prefetchFromPush';
import { pushDataOf } from './pushDataOf';

const NOW = Date.parse('2026-03-10T12:00:00Z');
const FEED = ['groups', 'g1', 'messages'];

const pushOf = (id: string, preview = {}, payload = {}) => ({
  preview: { v: 1, id, groupId: 'g1', kind: 'text', createdAt: 'now', author: { alias: 'Asha' }, ...preview },
  link: `/community/c1/groups/g1/messages/${id}`,
  ...payload,
});

test.each([
  ['a notification', { data: { dataString: '{"preview":1}' } }, { preview: 1 }],
  ['its older form', { data: { body: '{"link":"/"}' } }, { link: '/' }],
  ['bare fields', { data: { preview: 1 } }, { preview: 1 }],
  ['the answer to a tap', { actionIdentifier: 'tap', data: { preview: 1 } }, null],
  ['a number', { data: { dataString: '5' } }, null],
  ['no JSON', { data: { dataString: '{' } }, null],
  ['nothing', undefined, null],
])('the data of %s', (_, notification, data) => {
  expect(pushDataOf(notification)).toEqual(data);
});

test.each([
  ['a later version', { v: 2 }, {}],
  ['another kind', { kind: 'poll' }, {}],
  ['nobody’s', { author: {} }, {}],
  ['about another post', {}, { link: '/community/c1/groups/g1/messages/m10' }],
  ['with an unknown attachment', { attachments: [{ assetId: 'a', kind: 'pdf' }] }, {}],
])('a preview is refused: %s', (_, preview, payload) => {
  expect(messageFromPush(pushOf('m1', preview, payload))).toBeNull();
});

test('a preview becomes a post of the feed', () => {
  const attachments = [{ assetId: 'a', kind: 'image', width: Infinity, height: 20, name: 4 }];
  expect(messageFromPush(pushOf('m1', { body: 7, attachments, commentsEnabled: 0 }))).toMatchObject({
    id: 'm1',
    body: null,
    attachments: [{ assetId: 'a', kind: 'image', height: 20 }],
    author: { alias: 'Asha', isMe: false, isStaff: false },
    commentsEnabled: true,
  });
});

function device(change: Partial<TaskDeps> = {}) {
  const client = new QueryClient();
  client.setQueryData(FEED, {
    pages: [{ messages: [{ id: 'm0' }] }, { messages: [] }],
    pageParams: [null, 'x'],
  });
  const disk = { text: textOf(client, 'asha', NOW - 1000) };
  const deps: TaskDeps = {
    readSession: async () => ({ accessToken: 'token', account: { id: 'asha' } }) as AuthSession,
    readCache: async () => disk.text,
    writeCache: async (text) => {
      disk.text = text;
    },
    get: async () => null,
    dataSaver: async () => false,
    live: () => undefined,
    now: () => NOW,
    ...change,
  };
  const saved = () => {
    const opened = openSaved(disk.text, 'asha', NOW);
    if (typeof opened === 'string') throw new Error(opened);
    return { ...opened, client: scratchClient(opened.state) };
  };
  return { deps, disk, saved };
}

const idsIn = (client: QueryClient) =>
  client.getQueryData(feedKey('g1'))?.pages[0]?.messages.map(({ id }) => id);

test('two pushes at once both end up at the head of the saved feed', async () => {
  const { deps, saved } = device();
  const pushes = [pushOf('m1'), pushOf('m2'), pushOf('m1')];
  const outcomes = await Promise.all(pushes.map((push) => prefetchFromPush(deps, push)));
  expect(outcomes).toEqual(['written', 'written', 'unchanged']);
  const { client, timestamp } = saved();
  expect(idsIn(client)).toEqual(['m2', 'm1', 'm0']);
  expect(timestamp).toBe(NOW - 1000);
  expect(client.getQueryState([...FEED, 'thread', 'm1'])).toMatchObject({ isInvalidated: true });
});

test.each([
  ['for another account', 'other-account', pushOf('m1', {}, { to: 'ravi' }), {}],
  ['not a post', 'no-post', pushOf('m1', { v: 2 }, { to: 'asha' }), {}],
  ['signed out', 'signed-out', pushOf('m1'), { readSession: async () => null }],
  ['no saved cache', 'no-cache', pushOf('m1'), { readCache: async () => null }],
])('a push leaves the cache alone: %s', async (_, outcome, push, change) => {
  const { deps, disk } = device(change);
  const before = disk.text;
  expect(await prefetchFromPush(deps, push)).toBe(outcome);
  expect(disk.text).toBe(before);
});

test('a cache that another writer changes is tried once more', async () => {
  const { deps, disk } = device();
  const other = textOf(scratchClient({}), 'asha', NOW);
  const texts = (...list: string[]) => ({ ...deps, readCache: async () => list.shift() ?? disk.text });
  expect(await prefetchFromPush(texts(disk.text, other), pushOf('m1'))).toBe('written');
  expect(await prefetchFromPush(texts(disk.text, other, disk.text, other), pushOf('m2'))).toBe('cache-moved');
});

test('the open app takes the post itself; a tap prepares only the page of the post', async () => {
  const app = new QueryClient();
  const { deps } = device({ live: () => app, readCache: () => Promise.reject(new Error('read')) });
  expect(await prefetchFromPush(deps, pushOf('m1'))).toBe('live');
  expect(seedFromPush(app, pushOf('m1'))).toBe('cached');
  expect(seedFromPush(app, pushOf('m2'))).toBe('seeded');
  expect(seedFromPush(app, {})).toBe('none');
  expect(idsIn(app)).toBeUndefined();
});
