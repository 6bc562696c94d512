import type { MarketOrder, OrderReturn } from '@/contract/marketOrders';
import { stringsFor } from '@/strings/stringsFor';

import { statusLine } from './orderHead';
import { orderStateOf } from './orderStateOf';
import { planStateOf } from './planStateOf';
import { returnSteps } from './returnSteps';

const NOW = Date.parse('2027-01-05T12:00:00Z');

test.each([
  ['pending', 24 * 60 - 1, undefined, null],
  ['pending', 24 * 60, undefined, 'closed'],
  ['failed', 1, undefined, 'closed'],
  ['cancelled', 1, 'rejected', 'cancelled'],
  ['delivered', 9000, 'rejected', 'declined'],
  ['refunded', 9000, 'refunded', 'return'],
  ['delivered', 9000, undefined, null],
] as const)('a %s order of %i minutes with the return %s is %s', (status, minutes, back, state) => {
  const createdAt = new Date(NOW - minutes * 60_000).toISOString();
  expect(orderStateOf({ status, createdAt, return: back && { status: back } }, NOW)).toBe(state);
});

test.each([
  [{ status: 'expired', route: 'store' }, 'ended'],
  [{ status: 'past_due', route: 'store' }, 'store'],
  [{ status: 'past_due', imported: true }, 'imported'],
  [{ status: 'past_due' }, 'failed'],
  [{ status: 'paused', cancelAtPeriodEnd: true }, 'paused'],
  [{ status: 'trialing', cancelAtPeriodEnd: true }, 'ending'],
  [{ status: 'trialing' }, 'trial'],
  [{ status: 'active' }, 'plain'],
] as const)('the plan %j is %s', (plan, state) => {
  expect(planStateOf({ imported: false, cancelAtPeriodEnd: false, ...plan })).toBe(state);
});

test('the last step of a return names the day on which the money went back', () => {
  const texts = stringsFor('en').community.orders.state;
  const refundOf = (own: Partial<OrderReturn>, status = 'returned') => {
    const back = { status: 'approved', receivedAt: null, refundPaise: 100, ...own } as OrderReturn;
    const order = { events: [{ status, at: '2027-01-23T10:00:00Z' }] } as MarketOrder;
    return returnSteps(order, back, 'Meera', texts).steps[2]!.meta;
  };
  expect(refundOf({ status: 'refunded' })).toMatch(/^23 Jan.* · The way you paid$/);
  expect(refundOf({})).toBe('The way you paid');
});

test('what its seller has yet to send is not called the buyer’s', () => {
  const items = (hasFile: boolean) => [{ file: hasFile ? {} : null }] as MarketOrder['items'];
  const line = (order: Partial<MarketOrder>) =>
    statusLine({ physical: false, ...order } as MarketOrder, 'Meera', stringsFor('en'));
  expect(line({ status: 'paid', items: items(true) })).toBe('It is yours');
  expect(line({ status: 'paid', items: items(false) })).toMatch(/^Meera sends it/);
  expect(line({ status: 'delivered', items: items(false) })).toBe('Delivered');
});
