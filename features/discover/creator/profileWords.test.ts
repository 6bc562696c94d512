/*
 * Pins down how a creator's name, the monthly price of a community and a star rating are worded.
 * The prices use the real English strings, so a change to their wording can fail these tests too.
 */
import type { PlanInterval } from '@/contract/subscriptions';
import { creatorProfile } from '@/strings/en/creatorProfile';

import { communityPrice, shortName, starsOf } from './profileWords';

test.each([
  ['Dr. Asha Rao', 'Dr. Asha'],
  ['Meera Joshi', 'Meera'],
  ['Ravi and Anu Nair', 'Ravi and Anu Nair'],
  ['Prof', 'Prof'],
  ['', ''],
])('%s is called %s', (name, short) => expect(shortName(name)).toBe(short));

/**
 * Amounts are in paise: 120_000 a year is ₹1,200, so ₹100 a month, and 60_000 a quarter is ₹200 a
 * month, which beats ₹500.
 */
const paid = (pricePaise: number | null, interval: PlanInterval) => ({
  type: 'premium',
  pricePaise,
  interval,
});
const open = { type: 'public', pricePaise: null, interval: null };

test.each([
  [[paid(120_000, 'year')], '₹100/mo'],
  [[paid(50_000, 'month'), paid(60_000, 'quarter')], '₹200/mo'],
  [[paid(50_000, 'month'), open], 'Free'],
  [[paid(null, 'month')], 'Free'],
  [[], 'Free'],
])('%j costs %s', (groups, price) =>
  expect(communityPrice(creatorProfile, { price: null, groups })).toBe(price),
);

// The community's own price is looked at before its groups, so a public group does not make it
// free.
test('nothing is free behind a door that costs', () => {
  const price = { pricePaise: 14_900, interval: 'month' as const };
  expect(communityPrice(creatorProfile, { price, groups: [open] })).toBe('₹149/mo');
});

// Too many stars are capped, part of a star is cut off and not rounded, and a negative rating
// shows none.
test.each([
  [7, 5],
  [3.6, 3],
  [-1, 0],
])('a rating of %d shows %d stars', (stars, shown) => expect(starsOf(stars)).toHaveLength(shown));
