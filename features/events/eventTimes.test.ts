/*
 * Pins how the times of events, calls, recordings and trips are worded and counted, along with the
 * booking terms and trip notes that hang on them. Moments are mostly built by `july` from an
 * Indian clock time and turned into UTC, so a result that used the wrong zone would show a
 * different hour or day. Where the phone's own zone matters, a test fakes the offset or changes
 * the zone of the process.
 */
import { renderHook } from '@testing-library/react-native';
import { runInThisContext } from 'node:vm';

import { asInIndia } from '@/contract/agreed/indiaDates';
import type { Event, OwnTicket, TicketTier } from '@/contract/event';
import { firstWords } from '@/core/format/firstWords';
import { inIndia, shortDateTimeInIndia } from '@/core/format/inIndia';
import { spacedPhone } from '@/core/format/spacedPhone';
import { en } from '@/strings/en';

import { termsOf } from './booking/bookingRules';
import { slotChip, whenWords } from './calls/callWords';
import { dueLabel, eventWhen } from './eventWhen';
import { useMissedIt } from './recordings/MissedItRow';
import { workshopWhen } from './trip-look/workshopWhen';
import { extrasOf, tripDayCount, tripExtras, tripPlan, tripToday, withTripExtras } from './trip';

/** The 12th is a Saturday. */
const july = (day: number, clock: string) => new Date(`2025-07-${day}T${clock}:00+05:30`).toISOString();

// The end decides how much is told. Half past midnight on the 13th still belongs to Saturday
// evening, so no second day is named, and for the same reason 00:30 on the 14th ends on Sunday.
// The 19th is seven days on, past the limit of six, where "Sat–Sat" would mislead. A null end and
// one that is no date leave the start alone.
test.each([
  [july(12, '21:00'), 'Sat, 7 pm'],
  [july(13, '00:30'), 'Sat, 7 pm'],
  [july(13, '08:00'), 'Sat–Sun, 7 pm–8 am'],
  [july(14, '17:30'), 'Sat–Mon, 7 pm–5:30 pm'],
  [july(14, '00:30'), 'Sat–Sun, 7 pm–12:30 am'],
  [july(19, '10:00'), 'Sat, 7 pm'],
  [null, 'Sat, 7 pm'],
  ['soon', 'Sat, 7 pm'],
])('an event from Saturday evening to %s is "%s"', (endsAt, words) => {
  expect(eventWhen(july(12, '19:00'), endsAt, 'en', true)).toBe(words);
});

test('a workshop that goes on after midnight is told with its hours', () => {
  const [start, end] = [july(12, '21:00'), july(13, '00:30')].map(asInIndia);
  // The pattern is tied to the end only, so whatever stands before the date is left open.
  expect(workshopWhen(start!, end!, 'en')).toMatch(/12 Jul, 9 pm–12:30 am$/);
});

test('a due day is named only within the coming week', () => {
  // The distance runs from 1 pm on the 12th to noon of the due day. The 13th is 23 hours off and
  // gets its name. The 12th is an hour past and the 19th is 6.96 days off, over the limit of 6.5,
  // so both get a date: each is a Saturday, and the name could not tell them apart.
  const due = (date: string) => dueLabel(date, 'en', Date.parse(july(12, '13:00')));
  expect(due('2025-07-13')).toBe('Sunday');
  expect([due('2025-07-12'), due('2025-07-19')].join()).toMatch(/^12 Jul.*19 Jul/);
});

test('the day and the clock of a call are both those of India, and abroad they say so', () => {
  // The offset is UTC minus local time in minutes, so India is -330 and 240 is a place four hours
  // behind UTC. Half past midnight in India is still the 11th in UTC, which would expose a day and
  // a clock taken from different zones.
  const offset = jest.spyOn(Date.prototype, 'getTimezoneOffset');
  for (const [minutes, words] of [
    [-330, 'Sat 12 Jul, 12:30 am'],
    [240, 'Sat 12 Jul, 12:30 am · India time'],
  ] as const)
    expect(whenWords(july(12, '00:30'), (offset.mockReturnValue(minutes), en))).toBe(words);
  // The spy sits on `Date.prototype`, which the later tests share, so the real method has to come
  // back.
  offset.mockRestore();
  expect(slotChip(july(12, '19:30'))).toMatchObject({ label: 'Sat 12', small: '7:30 pm' });
});

test('abroad, the last day of a recording has the hour at which it ends', async () => {
  // Jest keeps an environment of its own, which the clock does not read.
  const inZone = (zone: string) => void runInThisContext(`process.env.TZ = '${zone}'`);
  const recording = { url: 'https://film.example/1', host: 'Meera', until: july(12, '23:59') };
  // The zone must be set before the hook renders. 23:59 in India is 18:29 UTC, which is 2:29 pm in
  // Toronto in summer.
  inZone('America/Toronto');
  const { result } = await renderHook(() => useMissedIt(recording));
  inZone('Asia/Kolkata');
  const here = await renderHook(() => useMissedIt(recording));
  expect([result, here.result].map(({ current }) => current.meta)).toEqual([
    expect.stringMatching(/until 12 Jul 2025, 2:29 pm$/),
    expect.stringMatching(/until 12 Jul 2025$/),
  ]);
});

test('names and numbers are shortened only where their form is known', () => {
  // A title with a dot takes the next word along. "dr" has no dot, "Drew" merely begins alike, and
  // a double space leaves the title alone.
  expect(['Dr. Asha Rao', 'dr', 'Dr.  Asha', 'Drew Rao'].map(firstWords)).toEqual([
    'Dr. Asha',
    'dr',
    'Dr.',
    'Drew',
  ]);
  // Ten digits after +91 are spaced. The second number has nine and stays as it was.
  expect(['+919810000002', '+91981000000'].map(spacedPhone)).toEqual(['+91 98100 00002', '+91981000000']);
});

test('a trip counts the days of India', () => {
  const [start, end] = [july(14, '22:00'), july(16, '08:00')];
  // The trip lasts 34 hours but touches three Indian dates, so it counts 3. With start and end
  // swapped the count stops at 1.
  expect([tripDayCount(start, end), tripDayCount(end, start)]).toEqual([3, 1]);
  const moments = [
    Date.parse(july(14, '23:59')),
    Date.parse(july(15, '00:01')),
    Date.parse(end),
    Date.parse(end) + 1,
  ];
  // Days count from 0 and turn at Indian midnight. The moment of the end still belongs to the last
  // day, and a millisecond later the answer is -1.
  expect(moments.map((now) => tripToday(start, end, now))).toEqual([0, 1, 2, -1]);
});

// The parts add up to the total in each case. After the deposit 750,001 is left for three dates,
// and the odd paisa goes to the last. Without a deposit or without dates all is paid at once. A
// deposit above the total is cut to it, which leaves zeros for the dates.
test.each([
  [1_000_001, 250_000, 3, [250_000, 250_000, 250_000, 250_001]],
  [500, null, 2, [500]],
  [500, 100, 0, [500]],
  [400, 500, 2, [400, 0, 0]],
])('%d with a deposit of %s and %d dates is paid as %j', (total, deposit, dates, parts) => {
  // `String` receives undefined for each empty slot, so the dates are all the same word. Only
  // their number matters here.
  const plan = tripPlan(total, deposit, Array.from({ length: dates }, String));
  expect(plan.map(({ amountPaise }) => amountPaise)).toEqual(parts);
});

test('who books a trip late is shown days that are to come, who has booked it their own terms', () => {
  const event = { kind: 'trip', startsAt: july(20, '06:00'), myTicket: null } as Event;
  const dueAts = { depositPaise: 5000, instalmentDueAts: [july(10, '18:00'), july(18, '18:00')] };
  const trip = { ...event, ...dueAts, refundUntil: july(11, '06:00') };
  const now = Date.parse(july(12, '09:00'));
  // Both the refund day and the first due date have passed by the 12th. The refund becomes null,
  // and the instalment moves to exactly a day after `now`; the one on the 18th stays.
  expect(termsOf(trip, now)).toEqual({
    refundUntil: null,
    depositPaise: 5000,
    instalmentDueAts: [july(13, '09:00'), july(18, '18:00')],
  });
  const instalments = [11, 14].map((day) => ({ dueAt: july(day, '09:00'), amountPaise: day }));
  const myTicket = { status: 'confirmed', instalments } as OwnTicket;
  // With a ticket the terms come from its own instalments: the first amount is the deposit and the
  // rest are the due dates. The refund day is kept although it has passed.
  expect(termsOf({ ...trip, myTicket }, now)).toEqual({
    refundUntil: july(11, '06:00'),
    depositPaise: 11,
    instalmentDueAts: [july(14, '09:00')],
  });
});

test('a ticket with a kit can be cancelled for free until the kits are sent', () => {
  const event = {
    startsAt: july(20, '18:00'),
    refundUntil: july(19, '18:00'),
    kitShipBy: '2025-07-15',
  } as Event;
  const until = (tier: Partial<TicketTier>) =>
    termsOf({ ...event, instalmentDueAts: [] }, Date.parse(july(12, '09:00')), tier as TicketTier)
      .refundUntil;
  // The day of shipping counts to its last minute in India and replaces the event's later refund
  // time. A tier without a kit keeps that of the event.
  expect(until({ kit: true, kitClosed: null })).toBe(july(15, '23:59'));
  expect(until({ kit: false })).toBe(event.refundUntil);
});

test('an hour of India says so where the phone has another', () => {
  const offset = jest.spyOn(Date.prototype, 'getTimezoneOffset');
  // The comma expression sets the offset first and then yields `en`, so the fake is in place
  // before `inIndia` runs. The last call leaves it at -240, which is why the full date below also
  // names India.
  const hour = (minutes: number) => inIndia('7:00 pm', (offset.mockReturnValue(minutes), en));
  expect([hour(-330), hour(-240)]).toEqual(['7:00 pm', '7:00 pm · India time']);
  expect(shortDateTimeInIndia(july(13, '00:30'), en)).toBe('13 Jul 2025, 12:30 am · India time');
  expect(asInIndia(july(13, '00:30'))).toBe('2025-07-13T00:30');
  offset.mockRestore();
});

test('the notes of a trip are stored in its details and read back', () => {
  const none = { pickup: '', fitness: '', carry: '' };
  // Each note takes one line, so line breaks inside it become a space and empty notes are left
  // out. The lower-case "pickup:" is the writer's own text and must survive as such. When read
  // back, several pickup lines are joined and a repeated one is told once.
  const stored = withTripExtras(' About\npickup: no ', {
    ...none,
    pickup: 'Gate 2\n\nat 6',
    carry: ' Socks ',
  });
  expect(stored).toBe('About\npickup: no\nPickup: Gate 2 at 6\nCarry: Socks');
  // Each place where people get on is somebody's.
  expect(tripExtras(`${stored}\nPickup: Thane at 7\nPickup: Gate 2 at 6`)).toEqual({
    ...none,
    pickup: 'Gate 2 at 6 · Thane at 7',
    carry: 'Socks',
    rest: 'About\npickup: no',
  });
  // Whoever has moved it since comes to the new place alone.
  const moved = extrasOf({ description: 'Pickup: Gate 1\nCarry: Torch', details: 'Pickup: Gate 2' });
  // A note in the details wins over the same note in the description, and one that only the
  // description has is still found.
  expect(moved).toEqual({ ...none, pickup: 'Gate 2', carry: 'Torch' });
  expect(withTripExtras(' ', none)).toBeNull();
});
