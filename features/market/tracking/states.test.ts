import { orderStateOf } from './orderStateOf';
import { planStateOf } from './planStateOf';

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
