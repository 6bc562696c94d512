import { ApiError } from '@/core/api/ApiError';
import { indiaClock } from '@/core/format/indiaClock';
import { dmState } from '@/strings/en/community/dmState';

import { refundOf } from '../talk/refundOf';
import { dmStateOf, laneOf } from './dmState';
import { replyDayLabel, replyDeadline } from './replyDeadline';

const now = Date.parse('2026-01-05T13:30:00+05:30');

test.each([
  ['2026-01-04T10:00:00Z', null, '3:30 pm'],
  ['2026-01-05T18:29:59Z', null, '11:59 pm'],
  ['2026-01-05T19:00:00Z', 'tomorrow', '12:30 am'],
  ['2026-01-10T18:30:00Z', 'Sun, 11 Jan', '12:00 am'],
])('a deadline at %s is India’s %s, %s', (endsAt, day, clock) => {
  expect(replyDayLabel(replyDeadline(endsAt, now), dmState.replyDays)).toBe(day);
  expect(indiaClock(endsAt)).toBe(clock);
});

test.each([
  ['2026-01-05T23:29:00.000Z', '2026-01-05T23:30:00Z', { by: 'lapse', hours: 24 }],
  ['2026-01-05T23:28:59.999Z', '2026-01-05T23:30:00Z', { by: 'creator' }],
  ['2026-01-05T23:29:00.000Z', null, { by: 'creator' }],
])('a refund at %s of a window until %s', (refundedAt, replyWindowEndsAt, refund) => {
  expect(refundOf({ createdAt: '2026-01-05T00:00:00Z', refundedAt, replyWindowEndsAt })).toEqual(refund);
});

const open = {
  blocked: false,
  mutedUntil: null,
  whyNot: null,
  freeLeftToday: 2,
  freeSince: null,
  settings: {},
};
const used = { freeLeftToday: 0, freeSince: '2026-01-05T06:00:00Z' };
const mutedUntil = '2026-01-07T00:00:00Z';

test.each([
  [{}, null, undefined],
  [{ blocked: true, mutedUntil }, null, 'blocked'],
  [{ mutedUntil, whyNot: 'No' }, null, 'muted'],
  [{ mutedUntil: '2026-01-01T00:00:00Z' }, null, undefined],
  [{ whyNot: 'No', settings: { whoCanMessage: 'premium' } }, null, 'paidOnly'],
  [{ whyNot: 'No' }, null, 'groupsFirst'],
  [{ whyNot: 'No', hasLeft: true }, null, 'left'],
  [{ ...used, settings: { freeEnabled: false, priorityEnabled: false } }, 'priority', 'off'],
  [used, null, 'used'],
  [used, 'priority', undefined],
  [{ ...used, settings: { priorityEnabled: false } }, 'priority', 'used'],
  [{ ...used, settings: { freeEnabled: false } }, null, undefined],
  [{ ...used, freeSince: '2026-01-04T06:00:00Z' }, null, undefined],
] as const)('%j with the lane %s gives the card %s', (facts, chosen, card) => {
  const chat = { ...open, ...facts };
  // A failed refresh of a saved chat shows no card.
  expect(dmStateOf(chat, new Error(), laneOf(chosen, chat.settings), now)?.is).toBe(card);
});

test('a failed first read gives its card, and whoever has left hears that', () => {
  expect(dmStateOf(undefined, new Error(), 'free', now)).toEqual({ is: 'failed' });
  const left = new ApiError('membership.required', 'No', 403);
  expect(dmStateOf(open, left, 'free', now)).toEqual({ is: 'left' });
});
