/** @jest-environment node */
import 'fake-indexeddb/auto';
import type { RealtimeChannel, RealtimeEvent } from '@/contract/realtimeEvent';
import { type RunningService, startService } from '@/service/startService';

let platform: RunningService;
let app: typeof import('./listen') &
  typeof import('./realtimeClient') &
  typeof import('./connection') &
  typeof import('@/core/session/useAuth') &
  typeof import('@/core/api/api');
let me: string;

/** The app is built for one address: it loads once the platform has one. */
beforeAll(async () => {
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  (await import('@/core/boot/firstPaint')).notePainted();
  app = {
    ...(await import('./listen')),
    ...(await import('./realtimeClient')),
    ...(await import('./connection')),
    ...(await import('@/core/session/useAuth')),
    ...(await import('@/core/api/api')),
  };
  await app.useAuth.getState().hydrate();
});
afterAll(() => platform.stop());

beforeEach(async () => {
  platform.service.rules.splice(0);
  platform.service.log.splice(0);
  const body = { phone: '+919810000002', password: 'demo-member' };
  const { data } = await app.api.POST('/v1/auth/login', { body });
  await app.useAuth.getState().setSession(data!);
  me = data!.account.id;
});
afterEach(() => app.disconnectRealtime());

async function until(isSo: () => boolean, what: string) {
  for (let left = 1500; !isSo(); left--) {
    if (!left) throw new Error(`never came: ${what}`);
    await new Promise((resolve) => void setTimeout(resolve, 20));
  }
}
const isUp = () => app.useConnection.getState().connected;
const typing: RealtimeEvent = { type: 'dm.typing', from: 'x' };

/** Publishes until somebody hears it: the app does not say when a subscription stands. */
async function hears(channel: RealtimeChannel, heard: unknown[]) {
  const before = heard.length;
  await until(() => {
    platform.service.hub.publish(channel, typing);
    return heard.length > before;
  }, channel);
}
const subscriptions = () => platform.service.log.filter(({ path }) => path === '/v1/realtime/subscribe');

test('two screens share one subscription, which ends with the last of them', async () => {
  const heard: string[] = [];
  const stops = await Promise.all(
    ['a', 'b'].map((screen) => app.listen(me, `user:${me}`, () => heard.push(screen))),
  );
  await hears(`user:${me}`, heard);
  expect(heard.slice(0, 2)).toEqual(['a', 'b']);
  expect(subscriptions()).toHaveLength(1);
  stops[0]!();
  heard.length = 0;
  await hears(`user:${me}`, heard);
  expect(new Set(heard)).toEqual(new Set(['b']));
  stops[1]!();
  expect(app.realtimeInternals.sharedCount()).toBe(0);
});

test('a platform that was busy at the start is asked again by itself', async () => {
  platform.service.rules.push({ method: 'GET', path: '/v1/realtime/token', status: 503, times: 1 });
  const heard: RealtimeEvent[] = [];
  await app.listen(me, `user:${me}`, (event) => heard.push(event));
  expect(isUp()).toBe(false);
  await hears(`user:${me}`, heard);
});

test('a channel that found no connection is served by the next one', async () => {
  platform.service.rules.push({ method: 'GET', path: '/v1/realtime/token', status: 503, times: 1 });
  const heard: RealtimeEvent[] = [];
  await app.listen(me, `user:${me}`, (event) => heard.push(event));
  expect(isUp()).toBe(false);
  await app.listen(me, 'group:any', () => undefined);
  await hears(`user:${me}`, heard);
  expect(heard[0]).toEqual(typing);
});

test('a broken connection comes back by itself, with its channels', async () => {
  const heard: RealtimeEvent[] = [];
  await app.listen(me, `user:${me}`, (event) => heard.push(event));
  await hears(`user:${me}`, heard);
  platform.service.hub.cut();
  await until(() => !isUp(), 'the drop');
  await hears(`user:${me}`, heard);
  expect(isUp()).toBe(true);
});

test('nobody listens to another account’s channel', async () => {
  const heard: RealtimeEvent[] = [];
  await app.listen(me, 'user:somebody-else', (event) => heard.push(event));
  await until(() => subscriptions().some(({ status }) => status === 403), 'the refusal');
  platform.service.hub.publish('user:somebody-else', typing);
  // A connection that only broke would be asked for again by now.
  await new Promise((resolve) => void setTimeout(resolve, 1500));
  expect([heard.length, subscriptions().length, isUp()]).toEqual([0, 1, true]);
});

test('the socket closes after a minute in the background and opens on return', async () => {
  const heard: RealtimeEvent[] = [];
  await app.listen(me, `user:${me}`, (event) => heard.push(event));
  await hears(`user:${me}`, heard);
  jest.useFakeTimers();
  app.noteAppState('background');
  jest.advanceTimersByTime(30_000);
  app.noteAppState('inactive');
  jest.advanceTimersByTime(29_999);
  expect(isUp()).toBe(true);
  jest.advanceTimersByTime(1);
  expect(isUp()).toBe(false);
  jest.useRealTimers();
  app.noteAppState('active');
  await hears(`user:${me}`, heard);
});

test('signing out while the connection is being made leaves none', async () => {
  platform.service.rules.push({ method: 'GET', path: '/v1/realtime/token', delayMs: 50, times: 1 });
  const client = app.getClient(me);
  const listening = app.listen(me, `user:${me}`, () => undefined);
  app.disconnectRealtime();
  await expect(client).rejects.toThrow('realtime: superseded');
  await listening;
  expect([isUp(), app.realtimeInternals.sharedCount()]).toEqual([false, 0]);
});
