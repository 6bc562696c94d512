/*
 * Checks the rules of the plans without rendering anything: how a typed offer is sent, what a plan
 * earns, how a subscriber reads on screen and in the saved file, which renewals list a
 * subscription stands in, and how the plan form treats perks. Most cases start from
 * `subscription`, an active monthly one, and change the fields that matter. Texts are compared in
 * English.
 */
import type { CommunitySubscription } from '@/contract/teamSubscriptions';
import { stringsFor } from '@/strings/stringsFor';

import { invoiceFileName } from './Invoices';
import { figuresOf, isPlan, overdueOf, type PlanGroup, renewalTabOf } from './planFigures';
import { hasTooMany, planBody } from './planForm';
import { draftOf, type OfferDraft, saveOfferBody } from './saveOffer';
import { subscriberLines, subscriberTone } from './SubscriberCard';
import { subscriberCsvLine, subscriberMeta, type SubscriberStatus } from './subscribers';

const strings = stringsFor('en');
/**
 * Dates in this year are expected without it, as in "3 Jun", and others with it, as in "31 Mar
 * 2100". A fixed year in the dates below would break the expected texts once that year is over.
 */
const year = new Date().getFullYear();

/**
 * The change is spread last and one level deep, so a case that alters the product, group or member
 * has to give that whole object.
 */
const subscription = (change: Partial<CommunitySubscription> = {}): CommunitySubscription => ({
  id: 's1',
  status: 'active',
  product: { name: 'Sprint', pricePaise: 19_900, interval: 'month' },
  group: { id: 'g1', name: 'Sprint' },
  currentPeriodStart: `${year}-05-03T10:00:00Z`,
  currentPeriodEnd: `${year}-06-03T10:00:00Z`,
  cancelAtPeriodEnd: false,
  imported: false,
  member: { membershipId: 'm1', displayName: 'Arjun', alias: 'Quick fox', avatarKey: null },
  ...change,
});
const every = (interval: 'quarter' | 'year', pricePaise: number) => ({
  product: { name: 'Sprint', pricePaise, interval },
});

// Typed text becomes a number within bounds: empty months and '0' percent are raised to 1, 7
// months are cut to 3 and 150 percent to 90, while 36 cycles pass. Fields that a case leaves out
// come from draftOf(null).
test.each<[Partial<OfferDraft>, object | null]>([
  [{ kind: 'none' }, null],
  [
    { kind: 'pause', months: '' },
    { kind: 'pause', months: 1 },
  ],
  [
    { kind: 'pause', months: '7' },
    { kind: 'pause', months: 3 },
  ],
  [
    { kind: 'discount', percent: '0', cycles: '' },
    { kind: 'discount', percent: 1, cycles: 1 },
  ],
  [
    { kind: 'discount', percent: '150', cycles: '36' },
    { kind: 'discount', percent: 90, cycles: 36 },
  ],
])('the offer %j is sent as %j', (typed, offer) =>
  expect(saveOfferBody({ ...draftOf(null), ...typed })).toEqual(offer),
);

test('a plan’s month counts what is paid here or should be, and not who tries it', () => {
  const subs = [
    subscription(every('year', 119_900)),
    subscription({ ...every('quarter', 29_900), status: 'grace' }),
    subscription({ status: 'trialing' }),
    subscription({ imported: true }),
    subscription({ group: { id: 'g2', name: 'Other' } }),
  ];
  // The yearly, the late and the imported subscription make three. 119,900 / 12 rounds to 9,992
  // and 29,900 / 3 to 9,967, each before they are added; rounding the sum would give one paisa
  // less. The imported one adds nothing, and the trial and the other group are left out
  // altogether.
  expect(figuresOf({ id: 'g1' } as PlanGroup, subs)).toEqual({
    paying: 3,
    monthPaise: 9992 + 9967,
    overdue: 1,
  });
});

test.each([
  [{}, true],
  [{ productId: null }, false],
  [{ archivedAt: `${year}-05-03T10:00:00Z` }, false],
])('a paid group with %j brings in money: %s', (change, expected) =>
  expect(isPlan({ type: 'premium', productId: 'p1', archivedAt: null, ...change } as PlanGroup)).toBe(
    expected,
  ),
);

test('the latest failure comes first', () => {
  // Listed from the earliest, so an order left as it came would fail.
  const late = ['2026-05-01', '2026-05-09'].map((currentPeriodEnd) =>
    subscription({ status: 'past_due', currentPeriodEnd }),
  );
  // The active subscription at the end has to be dropped. toReversed copies, so the input keeps
  // its order.
  expect(overdueOf([...late, subscription()])).toEqual(late.toReversed());
});

/**
 * A period that has already ended, so a paused line has no paid time left to mention; the case in
 * 2100 covers the other side.
 */
const over = { currentPeriodEnd: '2020-01-31T10:00:00Z' };
// The subscription itself stays 'active' in all these cases. The status beside it picks the line,
// which is why the same empty change reads "renews" as active and "Group closes" as grace.
test.each<[SubscriberStatus, Partial<CommunitySubscription>, string]>([
  ['active', {}, '₹199 a month · renews 3 Jun'],
  ['active', { cancelAtPeriodEnd: true }, '₹199 a month · ends 3 Jun'],
  ['active', { imported: true }, 'Paid outside zelmora · ends 3 Jun'],
  ['active', every('quarter', 29_900), '₹299 / 3 months · renews 3 Jun'],
  ['trialing', { trialEndsAt: `${year}-05-07T10:00:00Z` }, 'First payment 7 May'],
  ['grace', {}, 'Group closes 3 Jun'],
  ['paused', { ...over, pausedUntil: `${year}-08-01T10:00:00Z` }, 'Back on 1 Aug'],
  [
    'paused',
    { currentPeriodEnd: '2100-01-31T10:00:00Z', pausedUntil: '2100-03-31T10:00:00Z' },
    'Back on 31 Mar 2100 · paid until 31 Jan 2100',
  ],
  ['paused', over, 'Until they start it again'],
])('%s with %j reads "%s"', (status, change, line) =>
  expect(subscriberMeta({ sub: subscription(change), status }, strings)).toBe(line),
);

test('names keep their quotes in the file, and are never formulas', () => {
  // With no display name, the alias becomes the name in the file.
  const member = { membershipId: null, displayName: null, alias: '=HYPERLINK("x")', avatarKey: null };
  const sub = subscription({
    member,
    product: { name: 'Sprint, "fast"', pricePaise: 19_950, interval: 'month' },
    currentPeriodEnd: '2026-11-30T18:30:00Z',
  });
  // The leading apostrophe makes a spreadsheet read the name as text. Fields with quotes or commas
  // are wrapped and their quotes doubled, and 19,950 paise become 199.5. The day is the one in
  // UTC: at 18:30 UTC it is already 1 December in India.
  expect(subscriberCsvLine({ sub, status: 'past_due' })).toBe(
    `"'=HYPERLINK(""x"")",past_due,"Sprint, ""fast""",199.5,2026-11-30`,
  );
});

// The slash and the run of two spaces each turn into a single hyphen, and the hyphen already there
// stays.
test('an invoice’s number makes a safe file name', () =>
  expect(invoiceFileName('INV/24-25  007')).toBe('invoice-INV-24-25-007.pdf'));

test('a subscriber’s card tells what applies', () => {
  expect(subscriberLines(subscription(), strings)).toEqual([
    'Quick fox',
    'Sprint · ₹199/month',
    'Renews 3 Jun',
    '3 May → 3 Jun',
  ]);
  const more = { discount: { percent: 25, cyclesLeft: 2 }, route: 'store', cancelAtPeriodEnd: true };
  // The first two lines, alias and price, are the same as above and are skipped.
  expect(subscriberLines(subscription(more), strings).slice(2)).toEqual([
    'Ends 3 Jun',
    '3 May → 3 Jun',
    '25% off, 2 payments left',
    'Billed by Google Play',
  ]);
  expect(['trialing', 'expired', 'grace'].map(subscriberTone)).toEqual(['mint', 'danger', 'soft']);
});

/**
 * Handed to renewalTabOf as its clock, so these cases do not depend on the day they run.
 */
const now = Date.parse('2026-06-01T10:00:00Z');
const renews = (day: string) => ({ currentPeriodEnd: `2026-06-${day}T10:00:00Z` });
// The order of the checks shows here: a failed payment wins over a discount, and a discount over a
// near date. A trial is due even 19 days ahead. The window includes its edge: 8 June at the same
// hour is exactly 7 days away and due, while 9 June is not.
test.each<[Partial<CommunitySubscription>, string | null]>([
  [{ status: 'past_due', discount: { percent: 20, cyclesLeft: 1 } }, 'failed'],
  [{ status: 'paused' }, 'saved'],
  [{ ...renews('05'), discount: { percent: 20, cyclesLeft: 1 } }, 'saved'],
  [{ ...renews('20'), status: 'trialing' }, 'due'],
  [renews('08'), 'due'],
  [renews('09'), null],
  [{ ...renews('05'), cancelAtPeriodEnd: true }, null],
  [{ ...renews('05'), imported: true }, null],
])('%j stands in the list "%s"', (change, tab) => expect(renewalTabOf(subscription(change), now)).toBe(tab));

test('perks that nobody touched are sent as they are stored, typed ones cut to three', () => {
  // Five perks, more than the three that the form lists, to show that an untouched list is not
  // cut.
  const stored = ['a', 'b', 'c', 'd', 'e'];
  const group = { name: 'Sprint', settings: { inside: stored } } as unknown as PlanGroup;
  expect(planBody({ name: ' New ' }, group)).toEqual({ name: 'New', settings: { inside: stored } });
  // Four lines are left once blanks are dropped and edges trimmed, so the last one is cut.
  const inside = ' one \n\n two\nthree\n four ';
  expect(planBody({ inside }, group).settings.inside).toEqual(['one', 'two', 'three']);
  const changed = { ...group, settings: { ...group.settings, inside: ['a', 'b', 'theirs'] } };
  // The form opened with a and b. Typing took b out and put "mine" in, while "theirs" was stored
  // by someone else meanwhile and is kept after the typed lines.
  expect(planBody({ inside: 'a\nmine', opened: ['a', 'b'] }, changed).settings.inside).toEqual([
    'a',
    'mine',
    'theirs',
  ]);
  // Blank lines do not count: the first text has four real lines and the second exactly three,
  // which is still allowed.
  expect([inside, 'a\n\nb\nc\n'].map(hasTooMany)).toEqual([true, false]);
});
