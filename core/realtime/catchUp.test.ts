import { focusManager, QueryClient } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { setPlatformClock } from '../clock/platformTime';
import { setConnected } from './connection';
import { focusNeedsRefetch, resetFocusGate } from './focusGate';
import { followReadsElsewhere } from './followReadsElsewhere';
import { isLiveKey, reconnectTracker } from './liveLists';
import { useFallbackPoll } from './polling';

const START = 1_000_000;

/** Leaves the app at the start and comes back later; the socket may drop in between. */
function goAway({ socketUp = true, drop = false } = {}) {
  resetFocusGate();
  setConnected(false);
  setConnected(socketUp);
  jest.spyOn(Date, 'now').mockReturnValue(START);
  focusManager.setFocused(false);
  if (drop) setConnected(false);
  setConnected(socketUp);
  focusManager.setFocused(true);
}

test.each([
  [30, {}, false],
  [30, { drop: true }, true],
  [30, { socketUp: false }, true],
  [60, {}, true],
])('back after %d s (%j) reads again: %s', (seconds, how, again) => {
  new QueryClient().mount();
  goAway(how);
  expect(focusNeedsRefetch(START + seconds * 1000)).toBe(again);
});

test('whoever puts right a clock that was a day ahead doesn’t read yesterday’s pages until then', () => {
  const client = new QueryClient();
  const stop = followReadsElsewhere(client);
  client.setQueryData(['page'], 'old');
  jest.spyOn(Date, 'now').mockReturnValue(START);
  setPlatformClock(START, START + 86_400_000);
  focusManager.setFocused(false);
  focusManager.setFocused(true);
  expect(client.getQueryState(['page'])?.isInvalidated).toBe(true);
  stop();
  setPlatformClock(0, 0);
  jest.restoreAllMocks();
});

test('only a connection that comes back has something to catch up with', () => {
  const { note, beLate, reset } = reconnectTracker();
  expect([true, true, false, true].map(note)).toEqual([false, false, false, true]);
  reset();
  expect(note(true)).toBe(false);
  reset();
  beLate();
  expect(note(true)).toBe(true);
});

test.each([
  [['groups', 'g', 'messages', 'thread', 'm'], true],
  [['messages', 'm', 'comments'], true],
  [['me', 'notifications', 'unread'], true],
  [['communities', 'c', 'inbox', 'list'], true],
  [['me', 'profile'], false],
  [['communities', 'c'], false],
])('%j is live: %s', (key, live) => {
  expect(isLiveKey(key)).toBe(live);
});

test('lists are polled only while the socket is down', async () => {
  setConnected(false);
  const { result } = await renderHook(() => useFallbackPoll(120_000));
  expect(result.current).toBe(120_000);
  await act(async () => setConnected(true));
  expect(result.current).toBe(false);
});
