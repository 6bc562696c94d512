/*
 * Pins down what a member is told and offered at each point of a request, by running the rules on
 * made-up requests. `request` supplies delivered file work that is half paid, and each case
 * overrides just the fields it is about. Titles and sentences are compared with the real English
 * strings, so a change of wording there can fail these tests as well as a change of rule.
 */
import type { WorkRequest } from '@/contract/workRequests';
import { stringsFor } from '@/strings/stringsFor';

import { stepOf } from '../thread/workStatus';
import {
  doneKindOf,
  downloadsAtOnce,
  earlierFiles,
  memberAction,
  memberCopy,
  memberMay,
  piecePhotos,
} from './requestRules';

const strings = stringsFor('en');

/**
 * The sums fit together: of 150,000 paise, 75,000 are paid and held and 75,000 are still due. The
 * merge is shallow: a `quote` or `can` that is passed in replaces the whole object. The cast lets
 * fields be left out, and those read as undefined.
 */
const request = (own: Partial<WorkRequest>) =>
  ({
    viewer: 'member',
    type: 'custom',
    status: 'delivered',
    delivery: 'file',
    can: {},
    quote: { pricePaise: 150_000, depositPaise: null, revisions: 1 },
    shipment: null,
    deliveredAt: '2026-03-02T10:00:00Z',
    balanceUnpaid: false,
    balanceDuePaise: 75_000,
    heldPaise: 75_000,
    paidPaise: 75_000,
    refundedPaise: 0,
    releasedPaise: 0,
    revisionsUsed: 0,
    disputeTicketId: null,
    events: [],
    ...own,
  }) as WorkRequest;

/**
 * A locked file means that the member doesn't have all yet, which decides between opening the
 * files and releasing the money.
 */
const files = (locked: boolean) => ({ files: [{ locked }] }) as WorkRequest['latestDelivery'];
const deposit = { pricePaise: 150_000, depositPaise: 75_000 } as WorkRequest['quote'];

// Approving takes precedence over paying the rest, and that over accepting. With a deposit of
// 75,000 paise the first payment is ₹750, without one the full ₹1,500. When the quote is null,
// approving is skipped, nothing else is allowed, and the action is null, hence the undefined
// title.
test.each<[string, Partial<WorkRequest>, string | undefined]>([
  ['a price', { can: { approve: true } }, 'Approve and pay ₹1,500'],
  ['a deposit', { can: { approve: true }, quote: deposit }, 'Approve and pay ₹750'],
  ['a fixed price', { can: { approve: true }, payFirst: true }, 'Pay ₹1,500'],
  ['a replaced quote without a new one', { can: { approve: true }, quote: null }, undefined],
  [
    'the rest after photos',
    { can: { payBalance: true }, status: 'proof_sent', delivery: 'parcel' },
    'Approve and pay ₹750',
  ],
  ['the rest of files', { can: { payBalance: true } }, 'Pay ₹750 and open the files'],
  ['the rest later', { can: { payBalance: true }, status: 'accepted' }, 'Pay the rest: ₹750'],
  ['a parcel', { can: { accept: true }, delivery: 'parcel' }, 'It has arrived'],
  [
    'a parcel with a problem',
    { can: { accept: true }, delivery: 'parcel', status: 'disputed' },
    'Accept and release ₹750',
  ],
  [
    'files with a problem',
    { can: { accept: true }, status: 'disputed', latestDelivery: files(true) },
    'Accept and open the files',
  ],
  [
    'files with a problem, once the rest is paid',
    { can: { accept: true }, status: 'disputed', latestDelivery: files(false) },
    'Accept and release ₹750',
  ],
  ['a brand’s deal', { can: { accept: true }, type: 'brand_deal' }, 'Accept and release ₹750'],
])('the member’s next step for %s', (_, own, title) => {
  expect(memberAction(strings, request(own))?.title).toBe(title);
});

// A parcel counts as shipped once it has a shipment, even an empty object; accepted work with an
// unpaid balance is not done yet.
test.each<[Partial<WorkRequest>, string | null]>([
  [{}, 'files'],
  [{ viewer: 'creator' }, null],
  [{ delivery: 'parcel' }, null],
  [{ delivery: 'parcel', shipment: {} as WorkRequest['shipment'] }, 'shipped'],
  [{ status: 'accepted' }, 'done'],
  [{ status: 'accepted', balanceUnpaid: true }, null],
])('finished work %# has its page', (own, kind) => {
  expect(doneKindOf(request(own))).toBe(kind);
});

test('an answer to a problem names the day until which the member can write back', () => {
  const own = { status: 'disputed', closeReason: null } as const;
  // 18:29:59 UTC is 23:59:59 in India, the last second of 9 March there. A slip in the time zone
  // in one direction would name the 10th.
  const copy = memberCopy(strings, request({ ...own, settlesAt: '2026-03-09T18:29:59Z' }), 'Meera');
  expect(copy).toMatchObject({ title: 'Meera says it is settled', tag: strings.work.word.needs });
  expect(copy.meaning).toMatch(/^Not settled\?.* 9 Mar( 2026)?\./);
  // With a day to answer by and a part refund, the sentence about the 45,000 paise, ₹450, goes
  // before the question.
  const half = { ...own, settlesAt: '2026-03-09T10:00:00Z', refundedPaise: 45_000 };
  expect(memberCopy(strings, request(half), 'Meera').meaning).toMatch(
    /^₹450 went back to you\. Not settled\?/,
  );
  // Without `settlesAt` there is no day to name, and `problemAnswered` alone decides between the
  // two titles.
  expect(memberCopy(strings, request(own), 'Meera').title).toBe('You reported a problem');
  const replied = memberCopy(strings, request({ ...own, problemAnswered: true }), 'Meera');
  expect(replied.title).toBe('Meera has answered');
  // Only what is there and paid in full ends with it.
  const unpaid = request({ ...own, settlesAt: '2026-03-09T10:00:00Z', disputedFrom: 'delivered' });
  // 75,000 paise are still due here, so silence lets the work go on; with nothing due, the same
  // delivered work ends.
  expect(memberCopy(strings, unpaid, 'Meera').meaning).toContain('the work goes on');
  expect(memberCopy(strings, { ...unpaid, balanceDuePaise: 0 }, 'Meera').meaning).toContain('gets the money');
});

test('what is missing of the price is named, not what came back of it', () => {
  // For accepted, unpaid work the refund of ₹100 is passed over and the ₹750 due is named. In
  // other states a refund would come first.
  const unpaid = request({ status: 'accepted', closeReason: null, refundedPaise: 10_000 });
  expect(memberCopy(strings, unpaid, 'Meera').meaning).toContain('Pay ₹750,');
});

test('of late work its member reads what to do, and nothing of money that is not held', () => {
  // The late text needs three things: work in progress or with its photos sent, at least one late
  // day, and a report that is still possible. The cases below take these away one by one, and the
  // usual text for the status returns.
  const late = request({ status: 'in_progress', closeReason: null, lateDays: 20 });
  const meaning = (own: Partial<WorkRequest>) => memberCopy(strings, { ...late, ...own }, 'Pooja').meaning;
  expect(meaning({})).toMatch(/^Ask Pooja about it\..* menu above\. Your money stays safe/);
  expect(meaning({ heldPaise: 0 })).not.toContain('money');
  expect(meaning({ status: 'proof_sent', balanceDuePaise: 0 })).toMatch(/photos below\. .* Ask Pooja\./);
  expect(meaning({ lateDays: 0 })).not.toContain('Ask Pooja');
  expect(meaning({ status: 'paid' })).toContain('call it off');
  // The report is there already.
  expect(meaning({ disputeTicketId: 't' })).not.toContain('report a problem');
});

test('work that is reported before it is made does not count as made', () => {
  // A dispute takes its step from `disputedFrom`, not from its own status.
  expect(stepOf(request({ status: 'disputed', disputedFrom: 'paid' }))).toBe(
    stepOf(request({ status: 'paid' })),
  );
  expect(stepOf(request({ status: 'disputed', disputedFrom: 'delivered' }))).toBe(5);
});

test('a problem is reported once, and work that has begun is not called off', () => {
  expect(memberMay(request({ disputeTicketId: 't' })).report).toBe(false);
  // Work in progress is past the stages that can be freely called off, so the refund below is what
  // makes the difference.
  expect(memberMay(request({ status: 'in_progress' })).callOff).toBe(false);
  // A part came back: both may have agreed to stop.
  expect(memberMay(request({ status: 'in_progress', refundedPaise: 100 })).callOff).toBe(true);
  // One revision is included and one used: 1 < 1 is false.
  expect(memberMay(request({ revisionsUsed: 1 })).hasChangesLeft).toBe(false);
});

// The order of events counts, not just the status: paying the rest closes the changes, and a later
// revision with new photos opens them again.
test.each([
  ['its photos are new', ['proof_sent'], true],
  ['the rest was paid for its photos', ['proof_sent', 'balance_paid'], false],
  ['there are photos of a new one', ['proof_sent', 'balance_paid', 'revision', 'proof_sent'], true],
])('a finished piece, when %s', (_, kinds, takesChanges) => {
  const events = kinds.map((kind) => ({ kind })) as WorkRequest['events'];
  expect(memberMay(request({ status: 'proof_sent', delivery: 'parcel', events })).askChange).toBe(
    takesChanges,
  );
});

test('a piece that was sent back is no photo of the finished one', () => {
  // The ids are the places in the list. The last photos are at 2, so 0 is dropped as an older
  // showing, and the parcel at 3 stays because it comes after them.
  const events = (['proof_sent', 'revision', 'proof_sent', 'shipped'] as const).map((kind, at) => ({
    kind,
    files: [{ id: `${at}` }],
  }));
  expect(piecePhotos({ events } as unknown as WorkRequest)).toEqual(['2', '3']);
});

test('whoever gets only the changed pictures anew still finds the others', () => {
  const handOver = (...names: string[]) => ({ kind: 'delivered', files: names.map((name) => ({ name })) });
  // Read from the newest back: "4" is the latest and left out, "2" has not come again since, and
  // of the first three files "2" has, which leaves "1" and "3".
  const events = [handOver('1', '2', '3'), { kind: 'revision', files: [] }, handOver('2'), handOver('4')];
  expect(earlierFiles({ events } as unknown as WorkRequest).map(({ name }) => name)).toEqual(['2', '1', '3']);
});

// One press is offered for one or two files, as long as no earlier file is left out. After "1 2"
// and then "2", the first file would be missed; after both came again, nothing is.
test.each([
  ['nothing', [], false],
  ['two files', ['1 2'], true],
  ['three files', ['1 2 3'], false],
  ['two files, then a changed one', ['1 2', '2'], false],
  ['two files, then both changed', ['1 2', '1 2'], true],
])('whether one press offers all that was handed over: %s', (_, handed, isOffered) => {
  const events = handed.map((names) => ({
    kind: 'delivered',
    files: names.split(' ').map((name) => ({ name })),
  }));
  // The latest delivery is the last event itself, or null when nothing was handed over, which
  // counts as no files.
  const latestDelivery = events.at(-1) ?? null;
  expect(downloadsAtOnce({ events, latestDelivery } as unknown as WorkRequest)).toBe(isOffered);
});
