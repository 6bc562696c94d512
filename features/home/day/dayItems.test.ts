import { runInThisContext } from 'node:vm';

import type { CalendarEntry } from '@/contract/calendar';
import type { InboxThreadItem } from '@/contract/directMessage';
import type { WhatsOnPlanItem } from '@/contract/whatsOn';
import { sampleCard } from '@/features/gallery/whatsOnSamples/sampleCard';
import { calendarItemHref } from '@/features/studio/calendarItemHref';
import { stringsFor } from '@/strings/stringsFor';

import { calendarItem, postTitle } from './calendarItem';
import type { DayItem } from './DayItem';
import { creatorDay, creatorSummary, memberDay, memberSummary } from './dayLists';
import { dayTime, timeOf, windowLeft } from './dayTimes';
import { comingUpItem, forThisWeek, planItem } from './memberItems';
import { paidQuestionItem } from './paidQuestionItem';

const strings = stringsFor('en');
const words = strings.yourDay;
const HOUR = 3_600_000;
/** A Wednesday. */
const now = new Date(2026, 0, 14, 10).getTime();
const inHours = (hours: number) => new Date(now + hours * HOUR).toISOString();
const community = { id: 'c', name: 'Runners', logoUri: null, theme: null };
const told = (item: DayItem | null) => item && [item.pill.label, item.meta];

test.each([
  [9, 'Today, 7:00 pm', 'शाम 7 बजे'],
  [14, 'Tomorrow, 12:00 am', 'सुबह 12 बजे'],
  [50.5, 'Fri 12:30 pm', 'दोपहर 12:30 बजे'],
  [7 * 24, '21 Jan 10:00 am', 'सुबह 10 बजे'],
  [-15, '13 Jan 7:00 pm', 'शाम 7 बजे'],
])('in %d hours is %s', (hours, english, hindi) =>
  expect([dayTime(inHours(hours), now, words), timeOf(inHours(hours), true)]).toEqual([english, hindi]),
);

test.each([
  [-1, '1 min'],
  [59.5, '1 h'],
  [61, '2 h'],
  [47 * 60, '47 h'],
  [47 * 60 + 1, '2 d'],
  [49 * 60, '3 d'],
])('a window of %d minutes is %s', (minutes, text) => expect(windowLeft(minutes * 60_000)).toBe(text));

const entry = (own: Partial<CalendarEntry>): CalendarEntry => ({
  id: 'e',
  kind: 'event',
  title: 'Run',
  at: inHours(1),
  endsAt: null,
  allDay: false,
  subtitle: null,
  communityId: 'c',
  communityName: 'Runners',
  target: null,
  targetId: null,
  groupId: null,
  ...own,
});
const itemOf = (own: Partial<CalendarEntry>) => calendarItem(entry(own), community, null, now, words);

test.each<[Partial<CalendarEntry>, unknown]>([
  [{ subtitle: 'Park · 8 km · scheduled' }, ['11:00 am', 'Today, 11:00 am · Park · 8 km']],
  [{ kind: 'post', subtitle: 'News · all · scheduled' }, ['To do', 'Goes out: Today, 11:00 am · News']],
  [{ kind: 'post', at: inHours(-1), endsAt: inHours(1) }, ['Done', 'Today, 9:00 am']],
  [{ kind: 'social', at: inHours(-1) }, ['To do', 'Goes out: Today, 9:00 am']],
  [{ at: inHours(-1), endsAt: inHours(1) }, ['Live now', 'Today, 9:00 am']],
  [{ at: inHours(-1) }, ['Done', 'Today, 9:00 am']],
  [{ at: inHours(-10), endsAt: inHours(14), allDay: true }, ['Today', 'All day']],
  [{ at: inHours(38), allDay: true }, ['Fri', 'All day']],
  [{ at: inHours(-11) }, null],
  [{ at: inHours(7 * 24 - 10) }, null],
])('the calendar’s %j', (own, lines) => expect(told(itemOf(own))).toEqual(lines));

test.each([
  ['#monday', '#monday'],
  ['See you there. #run #दौड़', 'See you there'],
  ['Long story, … and more', 'Long story'],
])('the post %j is called %j', (text, title) => expect(postTitle(text)).toBe(title));

test.each<[Partial<CalendarEntry>, string | null]>([
  [{ target: 'group', targetId: 't' }, null],
  [{ target: 'event' }, null],
  [{ target: 'constructor', targetId: 't' }, null],
  [{ target: 'queue' }, '/(app)/community/c/growth/social/queue'],
  [{ target: 'reel', targetId: 't' }, '/(app)/community/c/reels'],
  [{ target: 'event', targetId: 't' }, '/(app)/community/c/events/manage/t'],
  [{ target: 'course', targetId: 't' }, '/(app)/community/c/courses/t'],
])('%j opens %s', (own, href) => expect(calendarItemHref(entry(own))).toBe(href));

const question = (hours: number, lastMessage: InboxThreadItem['lastMessage'] = null) => {
  const member = { membershipId: 'm', displayName: null, alias: 'Heron', avatarKey: null };
  const openPriority = { messageId: 'q', creditsSpent: 20, replyWindowEndsAt: inHours(hours) };
  const thread = {
    id: `${hours}`,
    communityId: 'c',
    member,
    unread: true,
    waiting: true,
    lastMessageAt: '',
    lastMessage,
    openPriority,
  };
  return paidQuestionItem(thread, community, now, strings);
};

test.each([
  [-1, 'Time’s up', true, undefined],
  [2.5, '2 hours left', true, undefined],
  [3, 'Paid question', false, 'reply in 3 h'],
])('a question with %d hours left', (hours, label, urgent, due) => {
  const item = question(hours);
  expect([item.pill.label, item.urgent, item.due, item.amount, item.who]).toEqual([
    label,
    urgent,
    due,
    '₹20',
    'Heron',
  ]);
});

test.each([
  [false, 'When do I buy a car?'],
  [true, 'A paid question'],
])(
  'the words of a paid question are its member’s, not an answer to another one: %j',
  (fromCreator, title) => {
    const last = {
      body: 'When do I buy a car?',
      kind: 'priority',
      fromCreator,
      createdAt: inHours(-1),
    } as const;
    expect(question(5, { ...last, writerId: 'w' }).title).toBe(title);
  },
);

test('what presses comes first, and a deadline tomorrow is not told as a time of today', () => {
  const run = itemOf({ at: inHours(-2) })!;
  expect(creatorDay([question(20), question(2)], [run], 2).map(({ key }) => key)).toEqual([
    'paid:2',
    'paid:20',
  ]);
  expect(creatorSummary([question(20), run], '₹20', now, words)).toMatchObject({
    left: '2 things today',
    right: '₹20 waiting',
    progress: 0.5,
  });
});

test('what is over takes no place from a call that still comes', () => {
  const [over, call] = [itemOf({ at: inHours(-2) })!, itemOf({ at: inHours(1) })!];
  expect(creatorDay([], [over, call], 1)).toEqual([call]);
});

const inPlan = (own: Partial<WhatsOnPlanItem>): WhatsOnPlanItem => ({
  key: 'event:e',
  id: 'e',
  title: 'Run',
  startsAt: inHours(2),
  endsAt: null,
  durationMinutes: 60,
  creator: null,
  note: null,
  kind: 'event',
  status: 'booked',
  where: { mode: 'in_person', city: 'Nashik', venue: 'Park' },
  community: { id: 'c', name: 'Runners', theme: 'graphite', avatarKey: null },
  link: { app: '/run' },
  ...own,
});
const programDay = {
  kind: 'program',
  allDay: true,
  startsAt: inHours(-10),
  durationMinutes: null,
  where: { mode: 'in_person', city: null, venue: null },
} as const;
const planned = (own: Partial<WhatsOnPlanItem>) => planItem(inPlan(own), now, words, () => null);

test('what is to be paid this week stands in it, with its last hour, however far off it takes place', () => {
  const trip = (key: string, hours: number) =>
    inPlan({ key, startsAt: inHours(30 * 24), note: { dueOn: inHours(hours) } });
  const items = [trip('tomorrow', 23), trip('next week', 9 * 24), inPlan({ startsAt: inHours(30 * 24) })];
  const shown = forThisWeek([{ key: 'later', items, total: 3 }], now);
  expect(shown.map((item) => [item.key, planned(item).meta])).toEqual([
    ['tomorrow', 'Pay by: Tomorrow, 9:00 am · 13 Feb 10:00 am · Park'],
  ]);
});

test.each<[Partial<WhatsOnPlanItem>, unknown]>([
  [{}, ['Today 12:00 pm', 'Park · 60 min']],
  [{ startsAt: inHours(48) }, ['Booked', 'Fri 10:00 am · Park']],
  [{ startsAt: inHours(48), status: 'to_pay' }, ['To pay', 'Fri 10:00 am · Park']],
  [{ status: 'to_pay' }, ['To pay', 'Today, 12:00 pm · Park · 60 min']],
  [{ note: { dueOn: inHours(-30) } }, ['To pay', 'Today, 12:00 pm · Park · 60 min']],
  [
    { startsAt: inHours(-0.5), endsAt: inHours(1), status: 'to_pay' },
    ['To pay', 'Today, 9:30 am · Park · 60 min'],
  ],
  [{ startsAt: inHours(48), kind: 'booking' }, ['Booked', 'Fri 10:00 am · Call · 60 min']],
  [{ startsAt: inHours(-0.5), endsAt: inHours(1) }, ['Live now', 'Started 30 min ago']],
  [{ startsAt: inHours(-2), endsAt: inHours(-1) }, ['Done', 'Today, 8:00 am · Park · 60 min']],
  [
    { startsAt: inHours(-2), endsAt: inHours(-1), status: 'reminder' },
    ['Reminder', 'Today, 8:00 am · Park · 60 min'],
  ],
  [{ ...programDay }, ['Today', null]],
  [{ ...programDay, status: 'done' }, ['Done', null]],
])('the plan’s %j', (own, lines) => expect(told(planned(own))).toEqual(lines));

test('beside a place, the plan names the day and hour that it has there', () => {
  // Jest keeps an environment of its own, which the clock does not read.
  const inZone = (zone: string) => void runInThisContext(`process.env.TZ = '${zone}'`);
  inZone('America/Toronto');
  const startsAt = '2026-01-17T06:00:00+05:30';
  const where = { mode: 'online', city: null, venue: null } as const;
  const items = [planned({ startsAt }), planned({ startsAt, where })];
  const days = items.map((item) => [item.meta, new Date(item.told!).getDate()]);
  const next = items.map((item) => memberSummary([item], now, words).right);
  const card = sampleCard({ startsAt, where: { ...where, mode: 'in_person' } });
  const other = comingUpItem(card, now, words, () => null, String, '/');
  inZone('Asia/Kolkata');
  expect(other?.meta).toMatch(/^Sat 6:00 am/);
  expect(days).toEqual([
    ['Sat 6:00 am · Park', 17],
    ['Fri 7:30 pm · Online', 16],
  ]);
  expect(next).toEqual(['Next: Sat 6:00 am', 'Next: Fri 7:30 pm']);
});

test.each([
  ['in the evening in London, once it has begun in India', 'Europe/London', '2026-01-14T19:00:00Z'],
  ['in the morning in Toronto, before the next one begins', 'America/Toronto', '2026-01-15T14:00:00Z'],
])('a program’s day is today’s %s', (_, zone, clock) => {
  const inZone = (name: string) => void runInThisContext(`process.env.TZ = '${name}'`);
  inZone(zone);
  const later = Date.parse(clock);
  const startsAt = '2026-01-15T00:00:00+05:30';
  const day = planItem(inPlan({ ...programDay, startsAt }), later, words, () => null);
  const line = memberSummary([day], later, words);
  inZone('Asia/Kolkata');
  expect([day.pill.label, line.left, line.right]).toEqual(['Today', '0 of 1 done today', null]);
});

test('my plan comes before what else comes up, and nothing stands twice', () => {
  const mine = planned({ startsAt: inHours(24) });
  const other = planned({ key: 'event:other' });
  expect(memberDay([mine], [planned({}), other], 6)).toEqual([mine, other]);
  expect(memberSummary([mine], now, words)).toEqual({
    left: 'No plans today',
    right: 'Next: Tomorrow, 10:00 am',
    progress: null,
    a11y: null,
  });
});
