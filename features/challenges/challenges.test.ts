import type { Challenge } from '@/contract/challenge';
import { en } from '@/strings/en';

import { checkedIn, flipSignUp, hasArrived, phaseOf, postedIn } from './challengeRules';
import { daySteps } from './day/daySteps';
import { challengeBody, challengeProblem, type ChallengeText } from './manage/challengeForm';

const challenge = (change: Partial<Challenge>, me: Partial<Challenge['me']> = {}) =>
  ({
    status: 'published',
    today: 5,
    days: 10,
    signedUp: 3,
    participants: 3,
    certificate: true,
    measure: null,
    dayTemplates: [],
    ...change,
    me: { joined: true, signedUp: true, streak: 4, completedDays: [1, 2, 3, 4], doneToday: false, ...me },
  }) as Challenge;

test.each([
  [{ status: 'draft' as const, today: 3 }, 'draft'],
  [{ today: 0 }, 'upcoming'],
  [{ today: 10 }, 'running'],
  [{ today: 11 }, 'ended'],
  [{ status: 'ended' as const }, 'ended'],
])('the phase of %j', (change, phase) => expect(phaseOf(challenge(change))).toBe(phase));

test('the group of one that starts later has not heard of it yet', () => {
  const inGroup = { groupId: 'crew' };
  expect(postedIn(challenge({ ...inGroup, today: 1 }))).toBe('crew');
  expect(postedIn(challenge({ ...inGroup, today: 0 }))).toBeNull();
});

test.each([
  [{}, 5],
  [{ completedDays: [1, 2, 3], streak: 3 }, 1],
  [{ completedDays: [1, 2, 3, 4, 5], streak: 5, doneToday: true }, 5],
])('a check-in on day 5 by someone with %j', (me, streak) => {
  const after = checkedIn(challenge({}, me)).me;
  expect(after).toMatchObject({ streak, doneToday: true });
  expect(after.completedDays.filter((day) => day === 5)).toHaveLength(1);
});

test.each([
  ['is there', 3 + (3.4 + 2.7), true],
  ['never came', 3 + 3.4, false],
])('a second run of the day that got no answer %s', (_, total, arrived) => {
  const before = challenge({}, { doneToday: true, total: 3 + 3.4 });
  expect(hasArrived(before, { ...before.me, total }, 2.7)).toBe(arrived);
  // Words alone add nothing by which to tell.
  expect(hasArrived(before, { ...before.me, total })).toBe(false);
});

test('signing up counts once, and nobody is less than none', () => {
  const in3 = challenge({});
  expect(flipSignUp(in3, true)).toBe(in3);
  expect(flipSignUp(challenge({ signedUp: 0 }), false).signedUp).toBe(0);
  expect(checkedIn(challenge({}, { joined: false })).participants).toBe(4);
});

test('steps of a day, of a one-day challenge and after the end', () => {
  const stepsOf = (change: Partial<Challenge>) =>
    daySteps(challenge(change), en.growth.challenge).map(({ title }) => title);
  expect(stepsOf({})).toEqual(['Days 1 to 4', 'Today, day 5', 'Day 6', 'Days 7 to 10']);
  expect(stepsOf({ today: 1, days: 1 })).toEqual(['Today, day 1']);
  expect(stepsOf({ today: 1, days: 2 })).toEqual(['Today, day 1', 'Day 2']);
  expect(stepsOf({ today: 12 })).toEqual(['Days 1 to 10']);
  expect(stepsOf({ today: 0 })).toEqual(['Days 1 to 10']);
});

test.each([
  [[1, 2, 3, 4], 'All 10 days earn a certificate'],
  [[1, 2, 4], null],
])('after days %j, what comes names the certificate: %s', (completedDays, meta) =>
  expect(daySteps(challenge({}, { completedDays }), en.growth.challenge).at(-1)?.meta).toBe(meta),
);

test('kilometres add up to what was run', () =>
  expect(daySteps(challenge({ measure: 'km' }, { total: 5.2 + 6.4 }), en.growth.challenge)[0]!.meta).toBe(
    'All done · 11.6 km',
  ));

test('a day that turns in the evening says at what hour', () => {
  const evening = { runStartsAt: new Date(new Date().getFullYear(), 2, 2, 20).toISOString(), today: 1 };
  const metaOf = (change: Partial<Challenge>, doneToday: boolean) =>
    daySteps(challenge(change, { doneToday }), en.growth.challenge).map(({ meta }) => meta);
  expect(metaOf(evening, false).slice(0, 2)).toEqual([
    'Check in before 3 Mar, 8:00 pm',
    'From 3 Mar, 8:00 pm',
  ]);
  expect(metaOf(evening, true)[0]).toBe(en.growth.challenge.done);
  const midnight = { ...evening, runStartsAt: new Date(new Date().getFullYear(), 2, 2).toISOString() };
  expect(metaOf(midnight, false).slice(0, 2)).toEqual([en.growth.challenge.steps.byMidnight, null]);
});

const plain = { checkin: 'note', aiLabel: false } as const;
const text: ChallengeText = {
  groupId: 'g',
  title: ' Hills ',
  start: '2026-03-02',
  days: '21',
  checkin: 'note',
  certificate: true,
  anonymousLeaderboard: false,
  repeatWeekly: false,
  postAt: '07:05',
  measure: ' KM ',
  target: '2,5',
  rules: ' ',
  details: '',
  templates: [
    { day: '2', title: 'Long one', prompt: '', ...plain },
    { day: '0', title: 'No day', prompt: '', ...plain },
    { day: '3', title: ' ', prompt: '', ...plain },
    { day: '4', title: '', prompt: 'What was hardest?', ...plain },
  ],
};

test('a challenge is sent as it was planned', () => {
  expect(challengeProblem(text, false)).toBeNull();
  expect(challengeProblem({ ...text, start: '2024-03-02' }, true)).toBe('over');
  expect(challengeBody(text, null)).toMatchObject({
    title: 'Hills',
    measure: 'km',
    dailyTarget: 2.5,
    rules: null,
    postMinute: 425,
  });
  expect(challengeBody(text, null).dayTemplates).toMatchObject([
    { day: 2, title: 'Long one' },
    { day: 4, title: 'Hills', prompt: 'What was hardest?' },
  ]);
  // A form that was kept may hold an hour that somebody was once asked for.
  const midnight = new Date(2026, 2, 2).toISOString();
  for (const start of ['2026-03-02', '2026-03-02 07:00'])
    expect(challengeBody({ ...text, start }, null).startsAt).toBe(midnight);
  expect(challengeBody({ ...text, measure: 'k' }, null)).toMatchObject({ measure: null, dailyTarget: null });
  expect(challengeProblem({ ...text, days: '2.5' }, true)).toBe('days');
});
