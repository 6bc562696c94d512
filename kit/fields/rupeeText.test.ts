/*
 * Pins how typed rupee amounts are cleaned and shown, how a sale is split into fee and rest, and
 * which fee a plan gets. In the table the second step is fed the expected clean value, not the
 * typing, so a failing row tells which of the two steps went wrong.
 */
import { feeBpsFor, rupeesDown, saleExample } from '@/core/format/fees';

import { cleanRupees, shownRupees } from './rupeeText';

test.each([
  ['1,23,456.789', false, '123456.78', '1,23,456.78'],
  ['₹ 1.2.3', false, '1.23', '1.23'],
  ['Rs. 499', false, '499', '499'],
  ['.5', false, '.5', '0.5'],
  ['.', false, '.', '0.'],
  ['007', false, '007', '7'],
  ['12.5', true, '125', '125'],
  ['12345678901234567891', true, '12345678901234567891', '1,23,45,67,89,01,23,45,67,891'],
  ['abc', false, '', ''],
])('typing %j (whole: %p) gives %j and shows %j', (typed, wholeOnly, value, shown) => {
  expect(cleanRupees(typed, wholeOnly)).toBe(value);
  expect(shownRupees(value, wholeOnly)).toBe(shown);
});

test('what a creator keeps of a typed price', () => {
  // 250 basis points of 100 are 2.5, expected as a fee of 2 with 98 kept; 500 of 199 are 9.95,
  // expected as 10 with 189 kept. In both, fee and net add up to the price.
  expect([saleExample(100, 250), saleExample(199, 500)]).toEqual([
    { fee: 2, net: 98 },
    { fee: 10, net: 189 },
  ]);
  // 150,099 paise are ₹1,500.99 and lose the part below a rupee; a negative amount shows as zero.
  expect([150_099, -5].map(rupeesDown)).toEqual(['₹1,500', '₹0']);
  const fees = [{ kind: 'course', freeBps: 1000, proBps: 0 }];
  // The custom plan takes the `proBps` rate, here 0. That differs from null, which stands for no
  // fee found: an empty list or no plan at all.
  const plans = [{ plan: 'free', fees }, { plan: 'custom', fees }, { plan: 'pro', fees: [] }, null] as const;
  expect(plans.map((plan) => feeBpsFor(plan && { ...plan, fees: [...plan.fees] }, 'course'))).toEqual([
    1000,
    0,
    null,
    null,
  ]);
});
