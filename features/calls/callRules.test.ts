import type { CallBooking, CallSettings } from '@/contract/bookings';
import { ampm, clock12 } from '@/core/format/callTime';
import { callsManage } from '@/strings/en/callsManage';

import { isLive, isShortNotice } from './bookingRules';
import { host } from './meetingLinks';
import {
  bookedOutside,
  bookingKeep,
  openSlotsThisWeek,
  startsOn,
  takenThisWeek,
  wallClock,
} from './setup/slotRules';
import { cutBlurb, readTypeForm, typeFormOf } from './setup/typeForm';
import { runLabel, runs } from './setup/weekdayRuns';

const mornings: CallSettings = {
  weekdays: [1, 2, 3, 4, 5],
  startTime: '09:00',
  endTime: '12:00',
  durationMinutes: 30,
  bufferMinutes: 15,
  minNoticeHours: 3,
};

test.each<[Partial<CallSettings>, number[]]>([
  [{}, [540, 585, 630, 675]],
  [{ startTime: '10:00', endTime: '10:20', durationMinutes: 20 }, [600]],
  [{ endTime: '08:00' }, []],
  [{ durationMinutes: 0 }, []],
  [{ startTime: 'soon' }, []],
])('the starts of a day with %j', (change, starts) =>
  expect(startsOn({ ...mornings, ...change })).toEqual(starts),
);

test('open slots count today from half an hour on, less the bookings of these seven days', () => {
  const now = Date.parse('2026-01-07T10:00+05:30');
  const clock = wallClock(new Date(now), 'Asia/Kolkata');
  expect(clock).toEqual({ weekday: 3, minute: 600 });
  expect([3, 99].map((taken) => openSlotsThisWeek(mornings, clock, taken))).toEqual([15, 0]);
  const booked = (startsAt: string, status: CallBooking['status'] = 'confirmed') => ({ startsAt, status });
  const bookings = [
    booked('2026-01-13T09:00+05:30'),
    booked('2026-01-14T09:00+05:30'),
    booked('2026-01-07T09:00+05:30'),
    booked('2026-01-08T09:00+05:30', 'cancelled'),
  ];
  expect(takenThisWeek(bookings, now)).toBe(1);
  const closed = { ...mornings, weekdays: [3] };
  expect([mornings, closed].map((hours) => bookedOutside(bookings, hours, now))).toEqual([0, 1]);
});

test.each([
  ['2026-01-07T10:00Z', 9, true],
  ['2026-01-07T10:00Z', 11, false],
])('a call at %s that names no moment for joining is joined %d minutes before: %s', (startsAt, early, is) => {
  const call = {
    status: 'confirmed',
    startsAt,
    endsAt: '2026-01-07T10:30Z',
    meetingUrl: 'https://meet.example',
  };
  expect(isLive(call as CallBooking, Date.parse(startsAt) - early * 60_000)).toBe(is);
});

test('the creator keeps whole rupees, by the rate of the plan', () => {
  const fees = [{ kind: 'booking', label: '', freeBps: 1000, proBps: 500 }];
  expect(bookingKeep(99_900, { plan: 'free', fees })).toEqual({ percent: 10, keepPaise: 89_900 });
  expect(bookingKeep(1000, { plan: 'pro', fees })).toEqual({ percent: 5, keepPaise: 1000 });
  expect([bookingKeep(0, { plan: 'pro', fees }), bookingKeep(100, undefined)]).toEqual([null, null]);
});

test('hours and links in words', () => {
  const labels = (days: number[]) => runs(days).map((run) => runLabel(run, callsManage.hours.run));
  expect([labels([1, 2, 4]), labels([0, 6]), labels([0, 1])]).toEqual([
    ['Mon to Tue', 'Thursday'],
    ['Sat to Sun'],
    ['Monday', 'Sunday'],
  ]);
  expect([clock12('00:05'), clock12('9'), ampm('12:00')]).toEqual(['12:05 am', '9:00 am', '12 pm']);
  expect(
    ['us02web.zoom.us/j/1', 'https://meet.google.com/a', 'talk.example.com/x', 'not a link'].map(host),
  ).toEqual(['Zoom', 'Google Meet', 'talk.example.com', 'not a link']);
});

test('notice is short one millisecond inside the hours', () => {
  const start = '2026-01-07T10:00:00Z';
  const edge = Date.parse(start) - 3 * 3_600_000;
  expect([
    isShortNotice(start, 3, edge),
    isShortNotice(start, 3, edge + 1),
    isShortNotice(start, 0, edge + 1),
  ]).toEqual([false, true, false]);
});

test.each([
  [{ price: '' }, 'needPrice'],
  [{ price: '.' }, 'needPrice'],
  [{ link: 'http://meet.example.com' }, 'badLink'],
  [{ duration: 'long' }, 'needMinutes'],
  [{ price: '0' }, expect.objectContaining({ pricePaise: 0, durationMinutes: 20, meetingUrl: '' })],
  [
    { link: 'meet.example.com/a' },
    expect.objectContaining({ pricePaise: 1999, meetingUrl: 'https://meet.example.com/a' }),
  ],
])('a new call with %j', (typed, read) =>
  expect(readTypeForm({ ...typeFormOf(null), title: 'Plan', price: '19.99', ...typed })).toEqual(read),
);

test('a long blurb loses its last word', () => {
  const word = (length: number) => 'a'.repeat(length);
  expect([word(140), word(141), `${word(100)}  ${word(39)}`].map(cutBlurb)).toEqual([
    word(140),
    `${word(139)}…`,
    `${word(100)}…`,
  ]);
});
