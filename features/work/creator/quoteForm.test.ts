/*
 * Checks how a quote travels from a request to form text and on to the body that is sent, and
 * which usual values and problems come up on the way. Days are counted from today with `istDay`,
 * so the cases hold on any date.
 */
import type { WorkDeliveryKind } from '@/contract/work';
import type { WorkRequest } from '@/contract/workRequests';
import { stringsFor } from '@/strings/stringsFor';

import { istDay } from '../workDays';
import { quoteBody, quoteProblem, quoteTextOf, usualChanges, usualDay } from './quoteForm';

/**
 * The cast lets four fields pass for a whole request; anything else read from it is `undefined`.
 */
const asked = { type: 'custom', delivery: 'file', quote: null, neededBy: null } as WorkRequest;
const words = stringsFor('en').work.handOver;
const typed = {
  ...quoteTextOf(asked),
  price: '1500',
  deliverBy: istDay(7),
  revisions: 1,
  expiresInDays: 7,
};
/**
 * What every body below holds, whatever else changes: 1500 rupees are 150,000 paise.
 */
const always = { pricePaise: 150_000, revisions: 1, deliverBy: istDay(7), expiresInDays: 7 };

// Half of 150,000 is 75,000, and '500.5' becomes 50,050. Paying all at once gives a deposit of 0,
// which is left out. A delivery is sent only where it differs from that of the request.
test.each([
  ['half of it first, unless told otherwise', {}, asked, { depositPaise: 75_000 }],
  ['all at once, and blank words left out', { first: 'all', note: '  ', includes: ' ' }, asked, {}],
  [
    'another amount, a parcel, and words',
    { first: 'other', deposit: '500.5', delivery: 'parcel', note: ' Soon ' },
    asked,
    { depositPaise: 50_050, delivery: 'parcel', note: 'Soon' },
  ],
  ['no terms for a brand', { delivery: 'parcel' }, { ...asked, type: 'brand_deal' }, {}],
] as const)('a quote: %s', (_, change, request, more) => {
  expect(quoteBody({ ...typed, ...change }, request)).toEqual({ ...always, ...more });
});

// A last quote with 0 free changes has to stay at 0 and not fall back to what is usual. With
// neither style nor setting, 2 is left.
test('free changes begin with the last price, then the style, then the settings', () => {
  expect(quoteTextOf({ ...asked, quote: { revisions: 0 } } as WorkRequest).revisions).toBe(0);
  expect(usualChanges({ revisions: 3 }, { revisionsIncluded: 1 })).toBe(3);
  expect(usualChanges(undefined, { revisionsIncluded: 1 })).toBe(1);
  expect(usualChanges(undefined, { revisionsIncluded: null })).toBe(2);
});

// A parcel needed in 30 days gives up 7 for the post: 23, later than the 21 of its style. Needed
// in 25 it comes to 18, so the 21 win. Needed in 5 it gives up half, rounded down to 2, and leaves
// 3.
test.each([
  ['a week, where nothing is known', null, undefined, 7],
  ['the day by which it is needed', 3, undefined, 3],
  ['as long as its style takes', null, 21, 21],
  ['not before its style can be ready', 10, 21, 21],
  ['the day by which it is needed, if that is later', 30, 21, 30],
  ['a day that has passed is needed no more', -1, undefined, 7],
  ['a week before a parcel is needed', 30, 21, 23, 'parcel'],
  ['not before its style can be ready, also by post', 25, 21, 21, 'parcel'],
  ['half of the time left, where a parcel is needed soon', 5, undefined, 3, 'parcel'],
  ['at once, where a parcel is needed today', 0, undefined, 0, 'parcel'],
  ['the birthday itself, where it is a cake', 8, 2, 8, 'parcel', 'cooking'],
] as const)(
  'ready by: %s',
  (_, needed, readyDays, days, delivery: WorkDeliveryKind = 'file', niche?: string) => {
    const neededBy = needed === null ? null : istDay(needed);
    expect(usualDay({ neededBy }, readyDays ? { readyDays } : undefined, delivery, niche)).toBe(istDay(days));
  },
);

// These sit on the edges: 0.99 is 99 paise, one below the least, and 1500.01 is one paisa above
// the price. A deposit equal to the price passes, hence the `null`.
test.each([
  [{ price: '' }, words.noPrice],
  [{ price: '0.99' }, words.noPrice],
  [{ first: 'other', deposit: '1500.01' }, words.noDeposit],
  [{ first: 'other', deposit: '' }, words.noDeposit],
  [{ deliverBy: istDay(-1) }, words.noDay],
  [{ first: 'other', deposit: '1500' }, null],
] as const)('%j cannot be sent: %s', (change, problem) => {
  expect(quoteProblem({ ...typed, ...change }, words)).toBe(problem);
});
