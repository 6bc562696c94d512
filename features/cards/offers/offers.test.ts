/*
 * Covers the plain functions behind offers in chat: price words, coupon expiry, links and the
 * reading of a post's payload. Most cases lay a few changes over one sample course, so a row shows
 * just what makes the difference. No screen is rendered and no request is made.
 */
import type { OfferCardData } from '@/contract/offers';
import { sampleOffers } from '@/features/gallery/sampleOffers';
import { en } from '@/strings/en';

import { hubPrice, hubWas } from '../kit/actions/offerPrice';
import { promisedToAll } from '../kit/v8/promisedToAll';
import { offerHref } from './offerHref';
import { asOf, priceWords } from './priceWords';
import { readOffer } from './readOffer';

const sample = (kind: string) => sampleOffers.find((offer) => offer.kind === kind)!;
/**
 * Noon on 12 January of the current year, by the clock of the machine that runs the tests. The day
 * may well have passed: `couponWords` goes by `valid` alone, and `asOf` is told the time.
 */
const validTill = new Date(new Date().getFullYear(), 0, 12, 12).toISOString();
const coupon = { code: 'CHAT20', type: 'percent', value: 20, valid: true, validTill };
/**
 * 20% off 49,900 paise is 9,980, which leaves 39,920: the ₹99.80 and ₹399.20 expected below.
 */
const course: OfferCardData = {
  ...sample('course'),
  pricePaise: 49_900,
  finalPaise: 39_920,
  mrpPaise: 69_900,
  coupon,
};
const from = { ...sample('event').event!, priceFrom: true };

// The three expected words are the price to pay, the price struck through and the whole line in
// chat. A final price of 0 reads as free even for an event with several tickets, without a "From"
// before it.
test.each<[string, Partial<OfferCardData>, (string | null)[]]>([
  [
    'a coupon that ends within a day strikes the price',
    {},
    ['₹399.20', '₹499', '₹399.20 · ₹99.80 off till 12 Jan, 12:00 pm'],
  ],
  [
    'one that ends with its day',
    { coupon: { ...coupon, validTill: `${validTill.slice(0, 10)}T23:59:59+05:30` } },
    ['₹399.20', '₹499', '₹399.20 · ₹99.80 off till 12 Jan'],
  ],
  [
    'one without an end',
    { coupon: { ...coupon, validTill: null } },
    ['₹399.20', '₹499', '₹399.20 · ₹99.80 off'],
  ],
  ['no coupon strikes the MRP', { finalPaise: null, coupon: null }, ['₹499', '₹699', '₹499']],
  ['an MRP that is not higher', { finalPaise: 49_900, mrpPaise: 49_900 }, ['₹499', null, '₹499']],
  ['nothing left to pay', { finalPaise: 0, event: from }, ['Free', '₹499', 'Free']],
  ['the cheapest ticket', { finalPaise: null, event: from }, ['₹499', '₹699', 'From ₹499']],
  ['no price', { pricePaise: null }, [null, null, null]],
])('prices: %s', (_, changes, words) => {
  const card = { ...course, ...changes };
  expect([hubPrice(card, 'Free'), hubWas(card), priceWords(card, en)]).toEqual(words);
});

// One ticket without a kit is enough to withdraw the promise for the whole card. The rows with a
// shipping date expect 0 free days, the others keep their 3.
test.each([
  ['one ticket is without the kit', [false, true], '2027-01-08', null, [false, 0]],
  ['the kits have gone', [true], '2027-01-08', 'ship_by', [false, 0]],
  ['all have a kit that is handed out there', [true, true], null, null, [true, 3]],
  ['there is no kit', [false], null, null, [false, 3]],
] as const)(
  'the card of an event promises a kit and free days: %s',
  (_, kits, kitShipBy, kitClosed, promises) => {
    const tiers = kits.map((kit) => ({ kit, state: 'on_sale' as const }));
    const event = { tiers, kitIncluded: kits.some(Boolean), kitShipBy, kitClosed, cancellationDays: 3 };
    const { kitIncluded, cancellationDays } = promisedToAll(event);
    expect([kitIncluded, cancellationDays]).toEqual(promises);
  },
);

test('a coupon is shown and handed on until it runs out', () => {
  // One millisecond before the end and the end itself. `asOf` keeps a coupon only while its end is
  // later than now, so at that very moment it has run out: the link loses the code and the price
  // is back at ₹499.
  const [before, after] = [-1, 0].map((ms) => asOf(course, Date.parse(validTill) + ms));
  expect(offerHref(before!, 'c')?.params).toEqual({ id: 'c', courseId: course.id, coupon: 'CHAT20' });
  expect(offerHref(after!, 'c')?.params).toEqual({ id: 'c', courseId: course.id });
  expect(priceWords(after!, en)).toBe('₹499');
});

// The sample challenge names no group, and without one `offerHref` has no page to give.
test.each([
  ['call', { id: 'c', type: 'kit-call' }],
  ['work', { id: 'c', tab: 'work' }],
  ['challenge', undefined],
])('the page of an offer of kind %s', (kind, params) => {
  expect(offerHref(sample(kind), 'c')?.params).toEqual(params);
});

// An id that is no string becomes null, while an unknown kind, even one off by a capital letter,
// rejects the offer. `toStrictEqual` matters here: it tells a `couponCode` that is left out from
// one that is undefined.
test.each([
  [
    { offer: { kind: 'course', id: 7 }, couponCode: '' },
    { offer: { kind: 'course', id: null }, couponCode: '' },
  ],
  [{ offer: { kind: 'pick', id: 'p' }, couponCode: null }, { offer: { kind: 'pick', id: 'p' } }],
  [{ offer: { kind: 'Course', id: 'c' } }, null],
  [{ offer: 'course' }, null],
  [null, null],
])('the offer of %j', (payload, offer) => expect(readOffer(payload)).toStrictEqual(offer));
