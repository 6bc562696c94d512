/*
 * Checks the English wording of events, reminders, titles, close reasons and files, and the short
 * forms of days and times. Small helpers fill in an event and a reader, so that a test names only
 * the fields it is about.
 */
import type { WorkEvent } from '@/contract/workRequests';
import { stringsFor } from '@/strings/stringsFor';

import { closeReasonText, eventText, fileMeta, reminderText, requestTitleOf } from './workStatus';
import { clock, clockDay, dayTime, weekdayYmd, ymd } from './workTimes';

const strings = stringsFor('en');
/**
 * The full name differs from the event's "Arjun", which lets a test tell which of the two was
 * used.
 */
const requester = { name: 'Arjun Patil', alias: null, avatarKey: null };
/**
 * The cast hides that fields such as `id` and `files` are absent; code that reads them gets
 * undefined.
 */
const event = (own: Partial<WorkEvent>) =>
  ({ authorName: 'Arjun', amountPaise: null, quoteVersion: null, body: null, ...own }) as WorkEvent;
/**
 * Delivery is by parcel here, hence the wording about arrival for a plain reminder.
 */
const textOf = (own: Partial<WorkEvent>, viewer: 'member' | 'creator' = 'member') =>
  eventText(strings, event(own), { viewer, requester, delivery: 'parcel' });

test('each event has its line; one that is unknown has none', () => {
  expect(textOf({ kind: 'quoted', amountPaise: 150_000 })).toBe('Price 1: ₹1,500');
  expect(textOf({ kind: 'changes' })).toBe('Arjun asked for another price');
  expect(textOf({ kind: 'changes', amountPaise: 90_000 })).toBe(
    'Arjun asked for another price · suggests ₹900',
  );
  expect(textOf({ kind: 'address_changed', authorName: null })).toContain('Arjun Patil');
  // The cast lets a kind that has no text past the type check.
  expect(textOf({ kind: 'new' as 'paid' })).toBeNull();
});

test('a reminder tells the member what to do, and the creator that it went out', () => {
  const last = { kind: 'reminder', body: 'last', amountPaise: 90_000 } as const;
  expect(textOf(last)).toBe('Last reminder: ₹900 is still to be paid');
  // The amount is left out, as the creator's case is decided before money is looked at.
  expect(textOf(last, 'creator')).toBe('Arjun was reminded for the last time');
  // Without a request there is neither a creator nor a parcel, so the last fallback applies.
  expect(reminderText(strings, event({}), null)).toBe(strings.work.p21.remindAccept);
  expect(textOf({ kind: 'reminder' })).toBe(strings.work.p21.remindArrived);
});

test('titles, reasons and files in words', () => {
  const style = { id: 's', name: 'A plan' };
  const request = { requestTitle: null, style, styleName: null, type: 'custom' } as const;
  expect(requestTitleOf(strings, request)).toBe('A plan');
  // An empty title still counts as one: `??` passes over null and undefined only.
  expect(requestTitleOf(strings, { ...request, requestTitle: '' })).toBe('');
  const late = { closeReason: 'no_reply', viewer: 'member', type: 'custom' } as const;
  expect(closeReasonText(strings, late)).toContain('ask again');
  expect(fileMeta(strings, { width: 40, height: 30, sizeBytes: 1e6 })).toBe('40 × 30 · 1\u00A0MB');
  // An empty note takes the place of the pixels and is then dropped itself, leaving the size.
  expect(fileMeta(strings, { note: '', width: 40, height: 30, sizeBytes: 1e6 })).toBe('1\u00A0MB');
});

test('days stay what they are, and times are short', () => {
  expect([ymd('2024-09-05'), weekdayYmd('2024-09-05')]).toEqual(['5 Sep 2024', 'Thu 5 Sep']);
  // Date counts months from 0, so 8 is September.
  const at = (hour: number, minute = 0) => new Date(2024, 8, 5, hour, minute).getTime();
  expect([clock(at(9, 30)), clock(at(17)), clockDay(at(17, 30))]).toEqual(['9:30', '5:00 pm', '5:30 pm Thu']);
  expect([dayTime(at(17)), dayTime(at(17, 30))]).toEqual(['Thu 5 Sep, 5 pm', 'Thu 5 Sep, 5:30 pm']);
});
