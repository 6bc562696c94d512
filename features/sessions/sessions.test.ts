import { runInThisContext } from 'node:vm';

import type { Event } from '@/contract/event';
import { agendaStep } from '@/features/events/page/agendaStep';

import { sessionBody, sessionProblem, type SessionText } from './sessionForm';
import { splitSessions } from './splitSessions';

const event = (id: string, change: Partial<Event>) =>
  ({
    id,
    kind: 'online',
    archived: false,
    startsAt: '2026-03-10T12:30:00.000Z',
    endsAt: '2026-03-10T13:30:00.000Z',
    ...change,
  }) as Event;

test('a session that runs can still be joined', () => {
  const now = Date.parse('2026-03-10T12:35:00Z');
  const { upcoming, past } = splitSessions(
    [
      event('later', { startsAt: '2026-03-12T12:30:00.000Z', endsAt: null }),
      event('runs', {}),
      event('workshop', { kind: 'workshop' }),
      event('hidden', { archived: true }),
      event('long over', { startsAt: '2026-03-02T12:30:00.000Z', endsAt: null }),
      event('over', { startsAt: '2026-03-09T12:30:00.000Z', endsAt: '2026-03-09T13:30:00.000Z' }),
    ],
    now,
  );
  expect([upcoming, past].map((list) => list.map(({ id }) => id))).toEqual([
    ['runs', 'later'],
    ['over', 'long over'],
  ]);
});

const text: SessionText = {
  title: ' Speaking ',
  link: 'meet.google.com/abc',
  start: '2026-03-10 10:00',
  minutes: 90,
  seats: 8,
  isFree: false,
  price: '199',
  remindMembers: true,
};

test('a session is sent with its end, its link and one tier', () => {
  expect(sessionProblem(text, true)).toBeNull();
  const body = sessionBody(text, 'Session');
  expect(Date.parse(body.endsAt) - Date.parse(body.startsAt)).toBe(90 * 60_000);
  expect(body).toMatchObject({
    title: 'Speaking',
    meetingUrl: 'https://meet.google.com/abc',
    tiers: [{ pricePaise: 19_900, seats: 8, kit: false }],
  });
});

test('from abroad, too, a session begins at the hour that its guests read', () => {
  // Jest keeps an environment of its own, which the clock does not read.
  const inZone = (zone: string) => void runInThisContext(`process.env.TZ = '${zone}'`);
  inZone('Europe/London');
  const { startsAt } = sessionBody(text, 'Session');
  inZone('Asia/Kolkata');
  expect(startsAt).toBe('2026-03-10T04:30:00.000Z');
});

test.each([
  [{ title: ' ' }, false, 'title'],
  [{ start: '' }, false, 'start'],
  [{ link: '' }, false, null],
  [{ link: '' }, true, 'link'],
  [{ link: 'call me' }, false, 'link'],
  [{ price: 'soon' }, false, 'price'],
  [{ price: '', isFree: true }, true, null],
])('a form %j (publishing: %j) lacks %s', (change, publishes, problem) => {
  expect(sessionProblem({ ...text, ...change }, publishes)).toBe(problem);
});

test.each([
  ['Day 1: Warm-up | 10 min', 'Warm-up', '10 min'],
  ['day2 - Speaking, pairs', 'Speaking', 'Pairs'],
  ['Day 3 questions', 'Day 3 questions', undefined],
])('%s is a step of the agenda', (line, title, meta) => {
  expect(agendaStep(line)).toEqual({ title, state: 'next', ...(meta && { meta }) });
});
