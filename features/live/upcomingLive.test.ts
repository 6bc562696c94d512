import type { LiveSession } from '@/contract/live';
import { setPlatformClock } from '@/core/clock/platformTime';

import { isTrial, upcomingLive } from './upcomingLive';

const now = Date.parse('2026-03-10T12:00:00Z');
const inMinutes = (minutes: number | null) =>
  minutes === null ? null : new Date(now + minutes * 60_000).toISOString();
const session = (
  id: string,
  status: LiveSession['status'],
  planned: number | null,
  started: number | null = null,
) => ({
  id,
  status,
  scheduledAt: inMinutes(planned),
  startedAt: inMinutes(started),
});

test('what is on comes first; what is forgotten, long overdue or over is left out', () => {
  const sessions = [
    session('tomorrow', 'scheduled', 1440),
    session('two hours late', 'scheduled', -120),
    session('late', 'scheduled', -119),
    session('undated', 'scheduled', null),
    session('forgotten', 'live', null, -360),
    session('on as planned', 'live', -10, -8),
    session('on at once', 'live', null, -359),
    session('over', 'ended', 60),
  ];
  expect(upcomingLive(sessions, now).map(({ id }) => id)).toEqual([
    'on at once',
    'on as planned',
    'undated',
    'late',
    'tomorrow',
  ]);
});

test('on a phone ten minutes behind, a class that began five minutes ago is no trial: its host is asked before it ends', () => {
  const begun = { partOf: 'class', scheduledAt: new Date(Date.now() + 300_000).toISOString() } as const;
  expect(isTrial(begun)).toBe(true);
  setPlatformClock(Date.now() + 600_000, Date.now());
  expect(isTrial(begun)).toBe(false);
  setPlatformClock(0, 0);
});
