import type { Event } from '@/contract/event';
import { events } from '@/strings/en/events';

import { instalmentSteps } from './instalmentSteps';
import { isOpenAtDoor, runsOver, ticketRefreshMs } from './ticketQuery';

// Dates of this year are told without it.
beforeAll(() => void jest.useFakeTimers({ now: Date.parse('2026-03-07T09:00:00Z') }));
afterAll(() => void jest.useRealTimers());

const MINUTE = 60_000;
const start = Date.parse('2026-03-07T13:30:00Z');
const event = {
  meetingUrl: null,
  hasMeetingLink: true,
  startsAt: new Date(start).toISOString(),
  endsAt: new Date(start + 60 * MINUTE).toISOString(),
};

test.each([
  ['two hours ahead', {}, -120, 105 * MINUTE + 1000],
  ['months ahead', {}, -200_000, 2_000_000_000],
  ['when the link is due', {}, -10, 15_000],
  ['long after the end', {}, 91, false],
  ['with the link at hand', { meetingUrl: 'https://meet.example.com/a' }, -10, false],
  ['without any link', { hasMeetingLink: false }, -10, false],
])('a booked ticket is read again %s', (_, own, minutes, wait) => {
  const ticket = { status: 'confirmed', event: { ...event, ...own } } as const;
  expect(ticketRefreshMs(ticket, 1, start + minutes * MINUTE)).toBe(wait);
});

test.each([
  ['half an hour after the end', {}, 89, true],
  ['later', {}, 91, false],
  ['when it was cancelled', { status: 'cancelled' }, 61, false],
  ['at a place', { kind: 'meetup' }, 61, false],
] as const)('whoever drops out of an online event gets in again %s', (_, own, minutes, isOpen) => {
  const over = { ...event, kind: 'online', delivery: 'link', status: 'completed', ...own } as Event;
  expect(runsOver(over, start + minutes * MINUTE)).toBe(isOpen);
});

test.each([
  ['before its planned end', { status: 'published' }, 30, true],
  ['hours after it', {}, 400, true],
  ['the next day', {}, 1500, false],
  ['once it was cancelled', { status: 'cancelled' }, 30, false],
  ['online', { kind: 'online' }, 30, false],
] as const)('a ticket has its code for the door %s', (_, own, minutes, isOpen) => {
  const party = { ...event, kind: 'meetup', status: 'completed', ...own } as Event;
  expect(isOpenAtDoor(party, start + minutes * MINUTE)).toBe(isOpen);
});

test('an unpaid ticket is asked after ever more slowly', () => {
  const waits = [14, 15, 31].map((reads) => ticketRefreshMs({ status: 'pending', event }, reads));
  expect(waits).toEqual([4000, 15_000, 60_000]);
});

test('the first unpaid part is the one to pay, also when it is late', () => {
  const part = { label: 'Part', amountPaise: 150_000, dueAt: event.startsAt, paidAt: null, late: false };
  const steps = instalmentSteps(
    [{ ...part, paidAt: event.startsAt }, { ...part, late: true }, part],
    events.ticket,
  );
  expect(steps.map(({ state, meta }) => `${state} ${meta}`)).toEqual([
    'done Paid',
    'now Late · 7 Mar',
    'next Due 7 Mar',
  ]);
});
