/*
 * These tests cover how typed numbers and rupee amounts are read, how paise are written, and the
 * shares and sums worked out from them. Amounts are held in paise, while forms and labels speak in
 * rupees. Text that is no amount is expected to give null, or an empty text from `typedNumber`.
 */
import { gstinLooksRight, gstinStateCode } from './gstin';
import {
  feeShare,
  fromPaise,
  heldForVerification,
  keptPaise,
  percentOff,
  shortRupees,
  toPaise,
  typedPaise,
  wholeRupees,
} from './money';
import { typedNumber } from './typedNumber';

// "70,000" fits the grouping layout and loses its comma; "0,125" starts with a zero, so its comma
// becomes a decimal point.
test.each([
  ['12,5', 12.5],
  ['0,125', 0.125],
  ['70,000', 70_000],
  ['1,20,000.50', 120_000.5],
  ['12,', 12],
  ['1e3', ''],
  ['abc', ''],
  [' ', ''],
])('"%s" typed as a number is %p', (typed, value) => {
  expect(typedNumber(typed)).toBe(value);
});

// Twenty nines look like an amount but exceed the safe integers, so they give null too.
test.each<readonly [string, number | null]>([
  ['₹ 1,499.50', 149950],
  ['Rs. 1,499.5', 149950],
  ['19.99', 1999],
  ['inr 0', 0],
  ['1 2 3', 12300],
  ['5.05', 505],
  ...['12.345', '-5', '5.', '.5', '1,2a', '', '5 rs', '9'.repeat(20)].map((text) => [text, null] as const),
])('"%s" is %s paise', (text, paise) => {
  expect(toPaise(text)).toBe(paise);
  // A form must read back what it shows; null becomes an empty text and then null again.
  expect(toPaise(fromPaise(paise))).toBe(paise);
});

test.each([
  ['1,500', 150_000],
  ['₹1,499.50', 149_950],
  ['499.', 49_900],
  ['.5', 50],
  ['.', null],
  ['1.2.3', null],
])('while it is typed, "%s" is %p paise', (text, paise) => expect(typedPaise(text)).toBe(paise));

// 99,600 in place of 100,000 is 0.4 per cent less, which rounds to 0, while 12.5 rounds up to 13.
test.each([
  [8_900, 20_000, 56],
  [49_900, 99_900, 50],
  [875, 1_000, 13],
  [99_600, 100_000, 0],
  [0, 1_000, 100],
  [500, 400, 0],
  [500, 0, 0],
  [500, null, 0],
])('%i paise in place of %p is %i per cent off', (price, was, off) =>
  expect(percentOff(price, was)).toBe(off),
);

// Rounding to rupees comes first: −150 paise become −₹1, and −40 lose their sign. ₹99,950 is below
// a lakh, so it rounds to ₹100k and not to 1L.
test.each([
  [-40, '₹0', '₹0'],
  [-150, '−₹1', '−₹1'],
  [99900, '₹999', '₹999'],
  [205000, '₹2,050', '₹2.1k'],
  [-250000, '−₹2,500', '−₹2.5k'],
  [9995000, '₹99,950', '₹100k'],
  [123450000, '₹12,34,500', '₹12.35L'],
])('%i paise read %s, or %s', (paise, whole, short) => {
  expect([wholeRupees(paise), shortRupees(paise)]).toEqual([whole, short]);
});

test('shares and sums hold at their edges', () => {
  expect([feeShare(1, 3), feeShare(0, 10), feeShare(0, 0), feeShare(-1, 10)]).toEqual([33.3, 0, null, null]);
  expect(keptPaise({ collectedPaise: 5, refundedPaise: 9 })).toBe(0);
  expect(
    heldForVerification([
      { reason: 'parcel', count: 9 },
      { reason: 'unverified', count: 2 },
    ]),
  ).toEqual({ count: 2, amountPaise: 0 });
});

test('a GST number is known by its layout', () => {
  expect(gstinStateCode(' 27aapfu0939f1zv ')).toBe('27');
  // Each differs from a number of the right layout in one place: 0 for 1, Y for Z, a blank for a
  // digit, the last character gone.
  expect(
    ['27AAPFU0939F0ZV', '27AAPFU0939F1YV', '27AAPFU 939F1ZV', '27AAPFU0939F1Z'].filter(gstinLooksRight),
  ).toEqual([]);
});
