/*
 * Checks the pure helpers behind the settings pages with fixed inputs: phone masks, clock words,
 * the next call, alert groups, settings rows and the text size rail. The moment "now" is passed
 * in, so results do not hang on the real clock. The expected hours are local ones, so the run
 * needs a time zone of +05:30.
 */
import { alertClock, clockWords, comingWhen, nextCallToday } from './clockWords';
import { maskedPhone, phoneEndOnly, phoneMiddleHidden } from './phoneMasks';
import { preferencesOf, QUICK, quickKindsOn } from './quickGroups';
import { settingsRowOf } from '@/features/gallery/pieces/me/settingsRowOf';
import { stepAt } from './TextSizeSlider';

test('phone numbers show as little as each place needs; what is no number stays', () => {
  const phone = '+919810000002';
  expect([maskedPhone(phone), phoneEndOnly(phone), phoneMiddleHidden(phone)]).toEqual([
    '+91 98••• ••002',
    '+91 ••••• 00002',
    '+91 98100 •••02',
  ]);
  // Seven characters are one short of the limit for masking, so the text comes back whole.
  expect([maskedPhone('1234567'), maskedPhone(null)]).toEqual(['1234567', '']);
});

test('clocks as people read them', () => {
  // The hour alone, "9", has no minute part, which then counts as 0.
  expect(['00:00', '07:05', '12:30', '18:00', '23:59', '9'].map(clockWords)).toEqual([
    '12:00 am',
    '7:05 am',
    '12:30 pm',
    '6:00 pm',
    '11:59 pm',
    '9:00 am',
  ]);
  const now = new Date('2026-03-05T18:00:00+05:30');
  expect(alertClock('2026-03-05T21:05:00+05:30', 'soon', now)).toBe('9:05 pm');
  expect(alertClock('2026-03-04T21:05:00+05:30', 'soon', now)).toBe('soon');
  // This is five days and 23 hours ahead, so the weekday is enough. The next line is exactly six
  // days ahead, and since the limit is strict it gets the date.
  expect(comingWhen('2026-03-11T17:00:00+05:30', now.getTime())).toBe('Wed 5:00 pm');
  expect(comingWhen('2026-03-11T18:00:00+05:30', now.getTime())).toBe('11 Mar 6:00 pm');
});

test('the next call is confirmed, still to come, and today', () => {
  const call = (status: string, at: string) => ({
    status,
    startsAt: new Date(`2026-03-${at}+05:30`).toISOString(),
  });
  const calls = [
    call('confirmed', '05T21:00:00'),
    call('confirmed', '05T17:59:00'),
    call('pending', '05T18:30:00'),
    call('confirmed', '05T19:00:00'),
    call('confirmed', '06T08:00:00'),
  ];
  const now = new Date('2026-03-05T18:00:00+05:30');
  // Of the two confirmed calls later today, 19:00 comes before 21:00 although it stands later in
  // the list.
  expect(nextCallToday(calls, now)).toBe(calls[3]);
  expect(nextCallToday(undefined, now)).toBeUndefined();
});

const alert = (type: string, channels = ['push'], audience: 'member' | 'creator' = 'member') => ({
  type,
  channels,
  audience,
});

test('a kind of alerts is on when all that is in it rings, and something is in it', () => {
  expect(quickKindsOn([alert('dm.new', ['push', 'email']), alert('comment')])).toBe(1);
  // One alert that comes by email alone switches off its whole kind.
  expect(quickKindsOn([alert('dm.new'), alert('comment.new', ['email'])])).toBe(0);
  expect(quickKindsOn([alert('order'), alert('booking.soon')])).toBe(2);
});

test('whoever switches off a kind still hears who waits for them, and that they were let in', () => {
  const ways = ['community.welcome', 'group.approved'].map((type) => alert(type));
  const work = ['group.request', 'dm.priority', 'order.sold'].map((type) => alert(type, ['push'], 'creator'));
  const posts = [alert('post.new'), alert('community.reel')];
  const all = [...ways, ...work, ...posts];
  // Being equal to the posts also shows that no alert falls into two kinds. "community.welcome"
  // stays out because the posts kind names "community.reel", not the whole "community" area.
  expect(QUICK.flatMap(({ key }) => preferencesOf(all, key))).toEqual(posts);
});

test('each settings page knows its row', () => {
  const paths = ['/my-data', '/delete-blockers', '/settings', '/language/extra', '/help/grievance'];
  expect(paths.map(settingsRowOf)).toEqual(['privacy', 'delete', '', undefined, undefined]);
});

test('a touch on the rail picks the nearest size', () => {
  // The expected steps fit five stops 53.25 apart on a rail of 213: 187 / 53.25 is about 3.5,
  // which goes to 4, and touches beyond either end stay at 0 or 4.
  expect([-20, 13, 60, 113, 187, 300].map((x) => stepAt(x, 213))).toEqual([0, 0, 1, 2, 4, 4]);
});
