/*
 * Drives the playback hook with hand-made player events and checks when a lesson is reported as
 * completed, and at which second. A mocked player hands its event callback to the harness, which
 * feeds events in one by one and collects the reports. A saved completion flows back into the
 * lesson, so the next event already meets the changed lesson.
 */
import { act, renderHook } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';

import type { Lesson, ProgressReport } from '@/contract/courses';
import { openPlayer } from '@/device/sound/player/openPlayer';
import type { PlayerEvent } from '@/device/sound/player/Player';

import { usePlayback } from './usePlayback';

jest.mock('@/device/sound/player/openPlayer', () => ({ openPlayer: jest.fn() }));

async function openFilm(length: number, saves = true) {
  const player = { play: jest.fn(), pause: jest.fn(), seek: jest.fn(), mute: jest.fn(), close: jest.fn() };
  let tell = (_event: PlayerEvent) => {};
  jest.mocked(openPlayer).mockImplementation((_url, onEvent) => {
    tell = onEvent;
    return player;
  });
  const reports: ProgressReport[] = [];
  let lesson = { durationSeconds: 9000, progress: null } as Lesson;
  // Made once, outside the render callback: the hook opens a player anew whenever this object
  // changes.
  const file = { url: 'film' };
  const save = (report: ProgressReport) => {
    reports.push(report);
    // With `saves` false the lesson stays unfinished, as after a refused report.
    if (saves && report.completed) lesson = { ...lesson, progress: { completedAt: 'now' } } as Lesson;
  };
  const { result, rerender } = await renderHook(() => usePlayback(file, lesson, save), {
    wrapper: ({ children }) => <IsFocusedContext value>{children}</IsFocusedContext>,
  });
  async function hear(...events: PlayerEvent[]) {
    // One act and one rerender per event, so each is handled with the state and lesson the last
    // one left.
    for (const event of events) {
      await act(async () => tell(event));
      await rerender(undefined);
    }
  }
  await hear({ type: 'ready', length });
  return {
    result,
    hear,
    done: () => reports.flatMap(({ completed, positionSeconds }) => (completed ? positionSeconds : [])),
  };
}

// The last 5 percent count, capped at 30 seconds: 80 - 4 = 76 lies between 75 and 77, 3600 - 30 =
// 3570 between 3569 and 3571.
test.each([
  ['a film of 80 seconds', 80, 75, 77],
  ['one of an hour', 3600, 3569, 3571],
])(
  '%s counts shortly before its end, once, and not before it plays there',
  async (_, length, early, late) => {
    const { hear, done } = await openFilm(length);
    // Being at the late place without playing must not count.
    await hear({ type: 'seek', at: late }, { type: 'time', at: late }, { type: 'seek', at: early });
    await hear({ type: 'playing', isPlaying: true }, { type: 'time', at: early });
    expect(done()).toEqual([]);
    await hear({ type: 'time', at: late }, { type: 'time', at: length }, { type: 'end' });
    expect(done()).toEqual([late]);
  },
);

test('a film of which nobody knows the length counts at its end; one that waits still plays', async () => {
  // Length 0 sets no early mark, and the lesson's own 9000 seconds do not replace it: 8999 stays
  // uncounted until the end event.
  const { result, hear, done } = await openFilm(0);
  await hear({ type: 'playing', isPlaying: true }, { type: 'waiting', isWaiting: true });
  expect(result.current).toMatchObject({ state: 'playing', isWaiting: true });
  await hear({ type: 'waiting', isWaiting: false }, { type: 'time', at: 8999 });
  expect([result.current.isWaiting, done()]).toEqual([false, []]);
  await hear({ type: 'end' });
  expect(done()).toEqual([8999]);
});

test('a film whose end was refused is reported once more each time it ends', async () => {
  const { hear, done } = await openFilm(80, false);
  await hear({ type: 'playing', isPlaying: true }, { type: 'time', at: 77 }, { type: 'time', at: 78 });
  expect(done()).toEqual([77]);
  // The early mark fires once, so 78 adds nothing; each end event reports again while the lesson
  // is unfinished.
  await hear({ type: 'time', at: 80 }, { type: 'end' }, { type: 'end' });
  expect(done()).toEqual([77, 80, 80]);
});
