/*
 * Checks eventV8 with the real English strings and rupee format: first which rows explain an event
 * and in what order, then what the reader is told about a ticket. Each case spreads a few changes
 * over a plain event, so a row in a table names only what matters to it.
 */
import { rupees } from '@/core/format/rupees';
import { en } from '@/strings/en';

import { type EventFacts, eventV8 } from './eventV8';

const plain: EventFacts = {
  kind: 'meetup',
  meetingApp: null,
  delivery: 'link',
  hasRecording: false,
  recordingDays: null,
  kitIncluded: false,
  depositPaise: null,
  instalmentDueAts: [],
  cancellationDays: 0,
  waitlistEnabled: false,
  groupId: null,
  remindMembers: true,
  myTicket: null,
};
const words = { w: en.offers.hubV8CT.event, money: rupees };

// The workshop has a deposit, so its three instalments add no row, and it gets no chat row despite
// its group, because it is no stay. The trip's phone delivery is left out, and a single instalment
// is not called parts.
test.each<[string, Partial<EventFacts>, string[]]>([
  [
    'workshop',
    {
      meetingApp: 'zoom',
      delivery: 'live',
      recordingDays: 7,
      kitIncluded: true,
      depositPaise: 50_000,
      instalmentDueAts: ['a', 'b', 'c'],
      cancellationDays: 2,
      waitlistEnabled: true,
      groupId: 'g',
    },
    ['video', 'repeat', 'box', 'check', 'refresh', 'users'],
  ],
  [
    'trip',
    { kind: 'trip', delivery: 'phone', instalmentDueAts: ['a', 'b'], groupId: 'g' },
    ['rupee', 'chat'],
  ],
  ['live', { delivery: 'phone', instalmentDueAts: ['a'] }, ['phone']],
])('how a %s works', (kind, facts, icons) => {
  expect(eventV8({ ...plain, ...facts }, { ...words, kind }).how.map(({ icon }) => icon)).toEqual(icons);
});

type Ticket = NonNullable<EventFacts['myTicket']>;
const confirmed: Ticket = { status: 'confirmed', waitlistPosition: null, nextDue: null, seatNumber: null };
/**
 * Noon keeps the date clear of midnight, so a shift of a few hours to another clock still reads as
 * 5 January.
 */
const nextDue = { amountPaise: 100, dueAt: new Date(2027, 0, 5, 12).toISOString() };

// A waitlisted ticket overrules owned: true, while a cancelled one is passed over and lets owned
// decide. A refunded ticket is likewise treated as none. The last case expects no state for a
// retreat, even when it is available.
test.each<[string, Partial<Ticket> | null, object, [boolean, string] | null]>([
  [
    'trip',
    { status: 'waitlisted', waitlistPosition: 4 },
    { owned: true },
    [false, 'You’re number 4 on the waitlist'],
  ],
  ['trip', { status: 'pending' }, {}, [false, 'Your payment is pending']],
  ['trip', { nextDue }, {}, [true, 'Booked · next part due 5 Jan']],
  ['trip', { status: 'refunded' }, { available: true }, [false, 'Not booked yet']],
  ['workshop', { status: 'cancelled' }, { owned: true }, [true, 'Your seat is booked']],
  ['live', null, { free: true, available: true }, [false, 'No reminder yet']],
  ['retreat', null, { available: true }, null],
])('the reader of a %s with the ticket %j', (kind, ticket, options, standing) => {
  const myTicket = ticket && { ...confirmed, ...ticket };
  const { state, owned } = eventV8({ ...plain, myTicket }, { ...words, kind, ...options });
  expect(state && [state.on, state.text]).toEqual(standing);
  expect(owned).toBe(standing?.[0] ?? false);
});

// The ticket is the same both times. Only remindMembers decides whether a free live session speaks
// of a reminder or of a seat.
test.each([
  [true, 'Your reminder is on'],
  [false, 'Your seat is booked'],
])('a guest of a free session with reminders: %s reads “%s”', (remindMembers, text) => {
  const event = { ...plain, remindMembers, myTicket: confirmed };
  expect(eventV8(event, { ...words, kind: 'live', free: true }).state?.text).toBe(text);
});
