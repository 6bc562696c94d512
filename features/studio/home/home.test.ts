/*
 * Checks the helpers that turn raw numbers into what the studio shows: ledger lines into text, a
 * series into an SVG path, and counts of waiting orders into one summary. They are plain
 * functions, so the tests need neither a service nor rendering. The real English strings are
 * passed in, so a change of wording there shows up here too.
 */
import type { LedgerLine } from '@/contract/earnings';
import type { WorkLaneRow } from '@/contract/workRequests';
import { need } from '@/strings/en/manageTab/need';
import { earnings } from '@/strings/en/earnings';

import { moneyLine } from './moneyLine';
import { ordersNeed } from './ordersNeed';
import { sparkPath } from './sparkPath';

/**
 * A sale that moved nothing, so that a test names just the fields it is about. The cast covers
 * what the literal leaves out.
 */
const line = (more: Partial<LedgerLine>) =>
  ({
    id: '1',
    kind: 'sale',
    availablePaise: 0,
    heldPaise: 0,
    itemName: null,
    description: null,
    payerName: null,
    occurredAt: '2026-10-03T10:00:00Z',
    ...more,
  }) as LedgerLine;
/**
 * The clock is replaced by a fixed `2 h`, which keeps `meta` the same whenever the test runs.
 * `minutes` belongs to grouped chats and is added to the ledger's own fields.
 */
const view = (more: Partial<LedgerLine> & { minutes?: number }) =>
  moneyLine(line(more), earnings, () => '2 h');

// Amounts are shown in whole rupees: 12,345 paise come out as ₹123. A sale that is still held
// counts as +₹0 with the held part in `meta`, while a refund out of held money shows its full
// amount.
test('a line says where its money went, and how much of it is held', () => {
  expect(view({ availablePaise: -12_345, description: 'To your bank' })).toMatchObject({
    dir: 'out',
    amount: '−₹123',
    title: 'To your bank',
    meta: '2 h',
  });
  expect(view({ itemName: 'Map', heldPaise: 50_000 })).toMatchObject({
    amount: '+₹0',
    meta: '2 h · ₹500 held',
  });
  // Somebody who gets their money back before the parcel goes has not bought another map for nothing.
  expect(view({ kind: 'refund', itemName: 'Map', heldPaise: -50_000 })).toMatchObject({
    dir: 'out',
    amount: '−₹500',
    title: 'Refund: Map',
    meta: '2 h',
  });
  // Nor has a question been asked whose credits went back.
  expect(view({ kind: 'credit_spend', heldPaise: -5000 })).toMatchObject({ amount: '−₹50', meta: '2 h' });
  expect(view({ kind: 'release', itemName: 'Map' }).title).toBe('Released: Map');
  expect(view({ kind: 'hold' }).title).toBe('Held');
  expect(view({ minutes: 12, payerName: 'Neha' }).title).toBe('Paid chat · 12 min · Neha');
});

// With values 0 and 10 the range is 10, so y goes from 40 to 40 − 36 = 4. A flat series has range
// 0, which is replaced by 1 and leaves it at 40. One value gives a bare starting point, and none
// an empty path.
test('the line of sales runs from its lowest to its highest value', () => {
  expect(sparkPath([5, 5, 5], 100)).toBe('M0 40 L50 40 L100 40');
  expect(sparkPath([0, 10], 100)).toBe('M0 40 L100 4');
  expect(sparkPath([7], 100)).toBe('M0 40');
  expect(sparkPath([], 100)).toBe('');
});

// The numbers are, in order: to pack, to send, returns, made to order, reports, check-ins,
// reviews, refunds. Those left out are 0.
test.each([
  ['parcels that are packed', [0, 2, 0], { lane: 'to_ship', title: '2 parcels to send', verb: 'Send' }],
  ['a return alone', [0, 0, 1], { lane: 'returns', title: '1 return', verb: 'Answer' }],
  ['all of them', [2, 0, 1], { lane: 'new', title: '3 wait for you', meta: '2 to pack · 1 return' }],
  ['nothing', [0, 0, 0], { count: 0 }],
  ['work that is made to order', [0, 0, 0, 2], { count: 2, lane: 'work', verb: 'See' }],
  ['a parcel and such work', [0, 1, 0, 2], { lane: 'to_ship', meta: '2 made to order · 1 to send' }],
  ['a paid report', [0, 0, 0, 0, 1], { lane: 'reports', title: '1 report to write', verb: 'Write' }],
  ['a paid report and parcels', [2, 0, 0, 0, 1], { lane: 'reports', meta: '1 to write · 2 to pack' }],
  ['check-ins alone', [0, 0, 0, 0, 0, 46], { lane: 'checkins', title: '46 check-ins', verb: 'Answer' }],
  ['check-ins and a parcel', [1, 0, 0, 0, 0, 2], { lane: 'checkins', meta: '2 check-ins · 1 to pack' }],
  ['sent work', [0, 0, 0, 0, 0, 0, 1], { lane: 'reviews', title: '1 to review', verb: 'Review' }],
  ['a guest', [0, 0, 0, 0, 0, 0, 0, 1], { lane: 'refunds', title: '1 asks for a refund', verb: 'Answer' }],
  ['a guest and homework', [0, 0, 0, 0, 0, 0, 59, 1], { lane: 'refunds', meta: '1 refund · 59 to review' }],
] as const)(
  'orders wait for their seller: %s',
  (
    _,
    [packing, sending, returnsToAnswer, made = 0, reports = 0, checkins = 0, reviews = 0, refunds = 0],
    wanted,
  ) => {
    // Settled returns wait for nobody.
    const counts = { new: packing, to_ship: sending, shipped: 4, delivered: 9, returns: 7 };
    // Gives `made` rows that count, the first a proof with nothing left to pay, and one more that
    // must not. With `made` at 2, three rows go in and two are counted.
    const work = [
      ...Array.from({ length: made }, (_row, at) =>
        at ? { status: 'paid' } : { status: 'proof_sent', balanceDuePaise: 0 },
      ),
      // It waits for its buyer to pay the rest.
      { status: 'proof_sent', balanceDuePaise: 500 },
    ] as WorkLaneRow[];
    const parcels = { counts, returnsToAnswer };
    expect(ordersNeed({ parcels, work, reports, reviews, checkins, refunds }, need.orders)).toMatchObject(
      wanted,
    );
  },
);
