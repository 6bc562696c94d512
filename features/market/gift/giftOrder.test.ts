/*
 * Checks how the gift form becomes an order: whom it goes to, when it arrives, which lengths are
 * offered and what they cost.
 */
import type { GiftPlanOption } from '@/contract/market';

import { asIndian, giftOrder, giftPaise, monthChoices, recipientOf } from './giftOrder';

const plan: GiftPlanOption = {
  productId: 'squad',
  name: 'Squad',
  groupName: null,
  pricePaise: 129_900,
  interval: 'quarter',
};

// The first text has 10 digits and counts as a phone number; the second has 7, one short of the 8
// needed.
test.each([
  [' +91 98-100 003 ', { toPhone: '+91 98-100 003' }],
  [' Runner 1234567 ', { toAlias: 'Runner 1234567' }],
])('"%s" is sent as %j', (text, recipient) => expect(recipientOf(text)).toEqual(recipient));

test.each([
  ['647 555 0134', '+91 64755 50134'],
  ['098100-00006', '+91 98100 00006'],
  ['+1 647 555 0134', null],
  ['416 555 0177', null],
  ['Neha 12', null],
])('"%s" without a country is read in India as %s', (text, whole) => expect(asIndian(text)).toBe(whole));

test('a gift for a day arrives at nine in India, without a blank message', () => {
  expect(giftOrder({ plan, months: 3, recipient: 'Neha', message: '  ', date: '2027-01-05' }).gift).toEqual({
    toAlias: 'Neha',
    deliverAt: '2027-01-05T03:30:00.000Z',
  });
});

test('a plan by the quarter is given in whole quarters', () => {
  expect(monthChoices(plan).map((months) => [months, giftPaise(plan, months)])).toEqual([
    [3, 129_900],
    [6, 259_800],
    [12, 519_600],
  ]);
});

// Twelve months from 5 January would outlast 1 August. When the end is a week away, 3 still stays,
// as the shortest choice.
test('nobody gives months for which the group is no longer there', () => {
  expect(monthChoices(plan, '2027-01-05', '2027-08-01')).toEqual([3, 6]);
  expect(monthChoices(plan, '2027-01-05', '2027-01-12')).toEqual([3]);
});
