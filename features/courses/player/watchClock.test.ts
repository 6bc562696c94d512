/*
 * Checks the clock that condenses playing times into reports, under fake time. The harness moves
 * time and position together for playing, or position alone for a jump, and records each report as
 * it is sent, before its save settles.
 */
import type { ProgressReport } from '@/contract/courses';

import { type OnProgress, watchClock } from './watchClock';

// The fake timers also replace Date, which the clock reads for its 45 second interval.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function watching(from: number, save: OnProgress = () => undefined) {
  const reports: ProgressReport[] = [];
  const clock = watchClock((report) => {
    reports.push(report);
    return save(report);
  });
  let at = from;
  clock.start(at);
  const jump = (seconds: number) => clock.update((at += seconds));
  // The async advance lets a settled save be noticed before the next position arrives.
  const play = async (seconds: number, speed = 1) => {
    for (let tick = 0; tick < seconds; tick += 1) {
      await jest.advanceTimersByTimeAsync(1000);
      jump(speed);
    }
  };
  const sent = () =>
    reports.map(({ positionSeconds, watchedDeltaSeconds }) => [positionSeconds, watchedDeltaSeconds]);
  return { clock, jump, play, reports, sent };
}

test('steady playing reports every 45 seconds, standing still does not', async () => {
  const { play, sent } = watching(120);
  await play(90);
  await play(100, 0);
  expect(sent()).toEqual([
    [165, 45],
    [210, 45],
  ]);
});

test('a run of seeks is one report and no watching; a gap of 14 seconds is watching', () => {
  // Starting at 0.1 gives fractional positions; steps are rounded to the millisecond, so 15 still
  // counts as a seek. The place ends at 29.1, reported as 29.
  const { jump, sent } = watching(0.1);
  jump(14);
  for (const seconds of [15, 15, -15]) {
    jump(seconds);
    jest.advanceTimersByTime(1499);
  }
  expect(sent()).toEqual([]);
  jest.advanceTimersByTime(1);
  expect(sent()).toEqual([[29, 14]]);
});

test('a timed report waits for the one on its way, and a failed one is not sent again', async () => {
  // The second report is due at 90 seconds, but the first fails only at 94.5. The tick at 95 sends
  // it, with the 50 seconds since the first and not the lost 45.
  const { play, sent } = watching(0, () => new Promise((_, fail) => setTimeout(fail, 49_500)));
  await play(95);
  expect(sent()).toEqual([
    [45, 45],
    [95, 50],
  ]);
});

test('the end is always reported, in place of a seek that has not settled', () => {
  const { clock, jump, reports } = watching(0);
  jump(80);
  clock.finish();
  jest.runAllTimers();
  expect(reports).toEqual([{ positionSeconds: 80, watchedDeltaSeconds: 0, completed: true }]);
});
