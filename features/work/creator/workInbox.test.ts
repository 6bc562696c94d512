/*
 * Checks how work rows are sorted into sections, put into words and ordered. The clock stands
 * still at noon in India on 20 September 2026, so ages, weekdays and dates come out alike on each
 * run. The row helper fills in a plain request, and a case names just the fields it is about.
 * Expected texts are written out in English, so a change of wording in the strings shows up here
 * too.
 */
import type { WorkLaneRow } from '@/contract/workRequests';
import { stringsFor } from '@/strings/stringsFor';

import { agoOf, budgetShort, inOrder, metaOf, sectionOf, whenOf } from './workInbox';

// Dates of this year are told without it.
beforeAll(() => void jest.useFakeTimers({ now: Date.parse('2026-09-20T06:30:00Z') }));
afterAll(() => void jest.useRealTimers());

/**
 * The expected texts below are English, so the language is fixed rather than taken from the
 * device.
 */
const strings = stringsFor('en');
/**
 * The same instant as the faked clock: 12:00 at +05:30 is 06:30 UTC.
 */
const NOW = Date.parse('2026-09-20T12:00:00+05:30');

/**
 * The overrides are spread last, so they win over the defaults. The empty updatedAt is no valid
 * date; a case that has its age told must set a real one.
 */
const row = (own: Partial<WorkLaneRow>): WorkLaneRow => ({
  id: 'r',
  status: 'requested',
  delivery: 'file',
  neededBy: null,
  pricePaise: null,
  budgetMinPaise: null,
  budgetMaxPaise: null,
  settlesAt: null,
  updatedAt: '',
  requesterName: 'Neha Rao',
  title: null,
  ...own,
});

// A missing bound takes the value of the other, but a zero is a value of its own: 0 to 80,000
// paise gives no text at all.
test.each([
  [50_000, 50_000, '₹500'],
  [150_000, null, '₹1.5k'],
  [100_000, 500_000, '₹1–5k'],
  [80_000, 150_000, '₹800–1.5k'],
  [null, 80_000, '₹800'],
  [0, 80_000, null],
  [null, null, null],
])('a budget from %s to %s paise reads %s', (min, max, text) => {
  expect(budgetShort(min, max)).toBe(text);
});

test.each([
  [
    row({ budgetMinPaise: 100_000, budgetMaxPaise: 500_000, neededBy: '2026-09-25' }),
    'new',
    'Neha Rao · ₹1–5k · by 25 Sep',
  ],
  [row({ status: 'changes_requested', pricePaise: 220_000, budgetMinPaise: 1 }), 'new', 'Neha Rao · ₹2,200'],
  [row({ status: 'disputed', pricePaise: 60_000 }), 'problems', 'Neha Rao · ₹600 on hold'],
  [row({ status: 'proof_sent', pricePaise: 60_000 }), 'delivered', 'Neha Rao · Photos sent · ₹600'],
  [
    row({ status: 'proof_sent', pricePaise: 60_000, balanceDuePaise: 0 }),
    'delivered',
    'Neha Rao · Ready to post · ₹600',
  ],
  [
    row({ status: 'delivered', delivery: 'parcel', pricePaise: 60_000 }),
    'delivered',
    'Neha Rao · Shipped · ₹600',
  ],
  [
    row({ status: 'accepted', pricePaise: 250_000, balanceDuePaise: 100_000 }),
    'done',
    'Neha Rao · Rest not paid · ₹1,000',
  ],
  [
    row({ status: 'accepted', pricePaise: 250_000, balanceDuePaise: 0 }),
    'done',
    'Neha Rao · Accepted · ₹2,500',
  ],
  [
    row({ status: 'resolved', pricePaise: 250_000, balanceDuePaise: 0, refundedPaise: 50_000 }),
    'done',
    'Neha Rao · Settled · ₹2,500 · ₹500 refunded',
  ],
  [row({ status: 'declined' }), 'done', 'Neha Rao · Cannot be made'],
])('a row says what counts in its section', (each, section, meta) => {
  expect(sectionOf(each)).toBe(section);
  // The wording for declined work is read from the strings, so the table holds a placeholder for
  // it.
  expect(metaOf(strings, each)).toBe(meta.replace('Cannot be made', strings.work.status.declined));
});

// The same row is read by two people: for harish the maker is named, for deepa, who is the maker,
// the name is left out.
test('work that a colleague has begun isn’t mine to make', () => {
  const begun = row({ status: 'in_progress', pricePaise: 60_000, maker: { id: 'deepa', name: 'Deepa Rao' } });
  expect(metaOf(strings, begun, 'harish')).toBe('Neha Rao · Deepa is making it · ₹600 kept safe');
  expect(metaOf(strings, begun, 'deepa')).toBe('Neha Rao · ₹600 kept safe');
});

// Cases sit near the bounds: 90 minutes is 1.5 hours and rounds up to 2, and 1,439 minutes is
// still told in hours, as 24.
test.each([
  [59, '59 min ago'],
  [90, '2 h ago'],
  [1439, '24 h ago'],
  [30 * 60, 'yesterday'],
  [3 * 1440, 'Thu'],
  [8 * 1440, '12 Sep'],
])('%s minutes ago', (minutes, text) => {
  expect(agoOf(strings, new Date(NOW - minutes * 60_000).toISOString(), NOW)).toBe(text);
});

// The accepted row has the earliest readyBy, yet comes last, because finished work has no due day.
// The finished but unposted piece keeps its day and leads.
test('what is due first stands first, with its day; all else is told by its last step', () => {
  const updatedAt = new Date(NOW - 59 * 60_000).toISOString();
  const rows = inOrder([
    row({ status: 'accepted', readyBy: '2026-09-01', updatedAt }),
    row({ status: 'paid', readyBy: '2026-09-27', updatedAt }),
    row({ status: 'in_progress', readyBy: '2026-09-21', updatedAt: '' }),
    row({ status: 'proof_sent', readyBy: '2026-09-20', balanceDuePaise: 0, updatedAt: '' }),
  ]);
  const told = ['by 20 Sep', 'by 21 Sep', 'by 27 Sep', '59 min ago'];
  expect(rows.map((each) => whenOf(strings, each, NOW))).toEqual(told);
});
