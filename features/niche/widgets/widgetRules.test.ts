/*
 * Checks the rules by which widget cards choose and word what they show: market hours, ages,
 * meals, looks, posts, tickets, courses and challenges. The functions are called directly with a
 * fixed time where they need one, so no hook or query is involved.
 */
import type { Challenge } from '@/contract/challenge';
import type { Course } from '@/contract/courses';
import type { Event } from '@/contract/event';
import { learningFirst } from '@/features/courses/shelf/learningFirst';
import { samplePost } from '@/features/gallery/samplePosts';
import { en } from '@/strings/en';

import { marketIsOpen, nextMarketOpen } from './marketHours';
import { itemOf } from './sources/itemOf';
import { pickPost } from './sources/pickPost';
import { courseInProgress, runningChallenge } from './sources/picks';
import { fitsAge, lookOf, mealRows } from './sources/postContent';

/**
 * The offset is written out, so the results do not depend on the time zone of the machine.
 */
const india = (time: string) => Date.parse(`${time}+05:30`);

// Each row has a time, whether the market is open then, the next opening and whether that is
// today. The opening minute counts as open and the closing one does not: at 09:15 the next opening
// is already tomorrow's, and from Friday 15:30 it is Monday's.
test.each([
  ['2026-07-27T09:14', false, '2026-07-27T09:15', true],
  ['2026-07-27T09:15', true, '2026-07-28T09:15', false],
  ['2026-07-29T15:29', true, '2026-07-30T09:15', false],
  ['2026-07-31T15:30', false, '2026-08-03T09:15', false],
  ['2026-08-01T08:00', false, '2026-08-03T09:15', false],
  ['2026-08-02T12:00', false, '2026-08-03T09:15', false],
])('the market at %s', (time, isOpen, next, today) => {
  expect(marketIsOpen(india(time))).toBe(isOpen);
  expect(nextMarketOpen(india(time))).toEqual({ at: india(next), today });
});

// Months are weighed against years, so "6 to 18 months" fits a child under 1 but not one of 4-6.
// Touching at one end is enough: "18 months to 4 years" fits 4-6. Without an answer nothing is
// ruled out.
test.each([
  ['3 to 5 yrs', '4-6', true],
  ['3 to 5 yrs', '7-12', false],
  ['2+', '13+', true],
  ['2+', 'Under 1', false],
  ['6 to 18 months', 'Under 1', true],
  ['6 to 18 months', '4-6', false],
  ['18 months to 4 years', '4-6', true],
  ['6m+', 'Under 1', true],
  ['6mo+', 'Under 1', true],
  ['18m–3y', '1-3', true],
  ['Up to 5 yrs', 'Under 1', true],
  ['Up to 5 yrs', '7-12', false],
  ['Any age', '1-3', true],
  ['7 to 9', null, true],
])('an activity for "%s" and a child of %s', (band, answer, fits) =>
  expect(fitsAge(band, answer)).toBe(fits),
);

test('meals are the lines with a short label', () => {
  // Monday has no colon and Dinner has no meal, so neither makes a row. A label of 16 letters
  // still passes, one of 17 does not.
  const text = `Monday\nLunch:dal\nDinner:\n${'a'.repeat(16)}: tea\n${'a'.repeat(17)}: milk`;
  expect(mealRows(text).map((row) => row.text)).toEqual(['dal', 'tea']);
});

test('a look adds up its prices, and has dots only for placed pieces', () => {
  // 145000 and 5000 paise make ₹1,500. An x of 0 is a real place, while a missing y means no dot.
  // The piece without a price keeps its slot in `prices`, so that the list still counts three
  // pieces.
  const tags = [{ x: 0, y: 0.5, pricePaise: 145000 }, { x: 0.2 }, { pricePaise: 5000 }];
  expect(lookOf({ payload: { imageAssetId: 'photo', tags } })).toEqual({
    assetId: 'photo',
    dots: [{ x: 0, y: 0.5 }],
    prices: ['₹1,450', undefined, '₹50'],
    total: '₹1,500',
  });
});

test('a card takes the team’s pinned post, else its latest of the week', () => {
  const now = india('2026-07-31T12:00');
  const post = (id: string, day: string, isStaff = true, pinnedAt: string | null = null) =>
    samplePost(isStaff ? 'creator' : 'asha', id, {
      id,
      publishedAt: `2026-07-${day}T00:00:00.000Z`,
      pinnedAt,
    });
  // The member's post is the newest of all, yet it is passed over for the team's.
  const messages = [post('member', '31', false), post('new', '30'), post('older', '29')];
  const pinned = [post('pinned', '01', true, '2026-07-02T00:00:00.000Z')];
  expect(pickPost([{ messages }, { messages: [], pinned }], 'today_workout', now)?.id).toBe('pinned');
  expect(pickPost([{ messages }], 'today_workout', now)?.id).toBe('new');
  // A pin of kind 'auto' does not count as the team's own, so the latest post wins again.
  const loved = pinned.map((each) => ({ ...each, pinKind: 'auto' }));
  expect(pickPost([{ messages, pinned: loved }], 'today_workout', now)?.id).toBe('new');
  expect(pickPost([{ messages: [post('old', '20')] }], 'today_workout', now)).toBeUndefined();
  // The recipe card names its pinKinds, and neither a plain pinned post nor a recent one can stand
  // in for them.
  expect(pickPost([{ messages, pinned }], 'todays_recipe', now)).toBeUndefined();
});

test.each([
  [undefined, 'Sold out'],
  ['waitlisted', 'Sold out'],
  ['pending', 'To pay'],
  ['confirmed', 'You’re booked'],
])('the card of a full event, for whose ticket is %s: %s', (status, told) => {
  // No seats are left in any row; a ticket that is pending or confirmed still says more to its
  // holder than "Sold out".
  const event = { seats: 2, seatsLeft: 0, startsAt: '2026-08-03T19:00:00+05:30' } as Event;
  const found = { source: 'event', event: { ...event, myTicket: status && { status } } as Event } as const;
  const scene = { communityId: 'c', kind: 'next_class', now: 0, isTeam: false, strings: en } as const;
  expect(itemOf(found, { ...scene, to: () => () => {} }).right?.text).toBe(told);
});

test('of two courses the one that was gone on with last, of two challenges the one that still waits today', () => {
  const course = (id: string, lastActiveAt: string | null, level = 'full') =>
    ({ id, lastActiveAt, status: 'published', access: { level }, progressPercent: 40 }) as Course;
  // 'ended' was active last but has no access any more, so it cannot be the course in progress,
  // and the shelf puts it at the end.
  const courses = [course('tried', '2026-03-01'), course('ended', '2026-07-31', 'none')];
  const shelf = [...courses, course('new', null), course('bought', '2026-07-30')];
  expect(courseInProgress(shelf)?.id).toBe('bought');
  expect(learningFirst(shelf).map(({ id }) => id)).toEqual(['bought', 'tried', 'new', 'ended']);

  const challenge = (id: string, joined: boolean, doneToday = false) =>
    ({
      id,
      status: 'published',
      today: 3,
      days: 7,
      endsAt: '2026-08-05',
      me: { joined, doneToday },
    }) as Challenge;
  // Joined and still to do comes before joined and done, and that before not joined. The best one
  // stands last in the list, so its place cannot be what decides.
  const [other, steps, water] = [
    challenge('other', false),
    challenge('steps', true, true),
    challenge('water', true),
  ];
  const shown = (...all: Challenge[]) => runningChallenge(all, Date.parse('2026-08-01'))?.id;
  expect([shown(other, steps, water), shown(other, steps), shown(other)]).toEqual([
    'water',
    'steps',
    'other',
  ]);
});
