/** @jest-environment node */
import { readCsvRows } from '@/contract/agreed/csv';
import type { LedgerLine } from '@/contract/earnings';
import type { CommunityOrder } from '@/contract/teamOrders';
import { callerAs } from '@/scripts/lib/callerAs';

import { demoId } from '../frame/ids';
import { type RunningService, startService } from '../startService';
import { communityBy, personBy } from '../world/access';
import { personId } from '../world/people';
import { couponsOf, OPEN_COUPON } from './coupons';
import { earnCredits } from './earnCredits';
import { ledgerOf } from './ledger';
import { refundOrder } from './refundOrder';
import { settleOrder } from './settleOrder';

let platform: RunningService;
// The tests share this service and its ledger, so lines that one test adds are still there for the
// next. Several tests therefore compare with a value read just before, or look only at the newest
// rows.
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

test('what was earned in 30 days is the same in both reads, and never more than in a year', async () => {
  const creator = await callerAs(platform.url, 'creator');
  // `limit=1` cuts only the list of lines; the sum still covers the whole window.
  const earnedIn = async (window: string) =>
    (await creator(`GET /v1/me/earnings/statement?window=${window}&type=all&limit=1`)).earnedPaise;
  const { earnedLast30Paise } = await creator('GET /v1/me/earnings');
  expect(await earnedIn('30d')).toBe(earnedLast30Paise);
  expect(await earnedIn('year')).toBeGreaterThanOrEqual(earnedLast30Paise);
});

test('money that goes back is money out, though it was still held', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const C = `/v1/communities/${demoId('community riverside')}`;
  const { orders } = await creator(`GET ${C}/orders?status=paid`);
  const { id } = orders.find(({ items }: CommunityOrder) => items[0]!.name === 'Club cap');
  // No amount is sent, only a reason.
  await creator(`POST ${C}/orders/${id}/refund`, { reason: 'Wrong colour' });
  // The statement runs from newest to oldest, so with a limit of 1 its single line is the latest
  // of that type.
  const newest = async (type: string): Promise<LedgerLine> =>
    (await creator(`GET /v1/me/earnings/statement?type=${type}&limit=1`)).lines[0];
  // The refund takes nothing from what is available, as the money was still held. It counts as out
  // because available and held are added before the sign is looked at.
  expect(await newest('out')).toMatchObject({ kind: 'refund', orderId: id, availablePaise: 0 });
  expect(await newest('in')).not.toMatchObject({ kind: 'refund' });
});

test('every payout adds up to its lines, also after a refund of what went out long ago', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const { world } = platform.service;
  // `paidBy` marks a sale that a payout has already covered, and `ofOrder` is needed to refund it.
  const old = ledgerOf(world).find(({ kind, paidBy, ofOrder }) => kind === 'sale' && paidBy && ofOrder)!;
  const by = personBy(world, communityBy(world, old.communityId!).creatorId);
  // Only 100 paise, one rupee, go back, so the refund is a line of its own beside a sale that was
  // paid out before.
  refundOrder(world, old.ofOrder!, { paise: 100, reason: 'Late', by });
  const { payouts } = await creator('GET /v1/me/payouts?limit=50');
  for (const { id, amountPaise } of payouts) {
    const { lines } = await creator(`GET /v1/me/payouts/${id}/statement`);
    const sum = lines.reduce((paise: number, line: { amountPaise: number }) => paise + line.amountPaise, 0);
    // The id is compared along with the sum, so that a failure names the payout that does not add
    // up.
    expect([id, sum]).toEqual([id, amountPaise]);
  }
});

test('a parcel counts among the sales of a payout once it has arrived', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const sales = async () => {
    // The first payout in the list is the one still being gathered; it is read anew on each call,
    // so both counts come from the same place.
    const [next] = (await creator('GET /v1/me/payouts')).payouts;
    return (await creator(`GET /v1/me/payouts/${next.id}/statement`)).sales;
  };
  const before = await sales();
  const orders = `/v1/communities/${demoId('community riverside')}/market/manage/orders`;
  // Delivery is what frees the held money of this parcel, and with it the sale moves into the
  // coming payout.
  await creator(`POST ${orders}/${demoId('order riverside shipped')}/status`, { status: 'delivered' });
  expect(await sales()).toBe(before + 1);
});

test('a sale just after midnight in India stands on its own day in the report', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const { world } = platform.service;
  const C = `/v1/communities/${demoId('community riverside')}`;
  // The stored line itself is changed below, not a copy, so the report reads the new moment.
  const sale = ledgerOf(world).findLast(
    ({ kind, communityId }) => kind === 'sale' && communityId === demoId('community riverside'),
  )!;
  // 20:00 UTC plus 5:30 hours is 01:30 on the next day in India, which here also falls in the next
  // year.
  sale.occurredAt = '2026-12-31T20:00:00.000Z';
  const { csv } = await creator(`GET ${C}/insights/export?report=sales`);
  // The leading line break ties the match to the start of a row, and the date is the first column.
  expect(csv).toContain('\n2027-01-01T01:30:00+05:30,sale,');
});

test('what a code has brought is counted in the report, without what went back', async () => {
  const [creator, buyer] = [
    await callerAs(platform.url, 'creator'),
    await callerAs(platform.url, 'newcomer'),
  ];
  const { world } = platform.service;
  const C = `/v1/communities/${demoId('community riverside')}`;
  // The newcomer has to be a member before buying the course with a code.
  await buyer(`POST ${C}/join`, { acceptRules: true });
  const productId = demoId('course riverside five-weeks');
  const { orderId } = await buyer('POST /v1/orders', { productId, couponCode: 'RUN10' });
  // Settling the order directly takes the place of the bank's word that it was paid.
  const { totalPaise } = settleOrder(world, orderId);
  refundOrder(world, orderId, { paise: 10_000, reason: '', by: personBy(world, personId('meera')) });
  const brought = async (code: string) => {
    // The first row holds the column names, and cells are found by name, so a new column in the
    // report does not break this test.
    const [head, ...rows] = readCsvRows((await creator(`GET ${C}/insights/export?report=sales`)).csv);
    return rows
      .filter((cells) => cells[head!.indexOf('coupon')] === code)
      .map((cells) => Number(cells[head!.indexOf('paid_inr')]) * 100);
  };
  // The newest row comes first, so the refund of 10000 paise stands before the sale. It carries
  // the code as well, because its line points to the same order.
  expect(await brought('RUN10')).toEqual([-10_000, totalPaise]);

  const trip = demoId('event riverside monsoon-trek');
  const offer = { ...OPEN_COUPON, id: 'trip', code: 'TRIP', discountType: 'amount', value: 50_000 } as const;
  // `onlyFor` ties this code to the trip, so it cannot change the sums of other sales here.
  couponsOf(communityBy(world, demoId('community riverside'))).push({ ...offer, onlyFor: trip });
  // Each call buys and settles the next part of the same ticket; only the first call sends the
  // code.
  const payPart = async (query = '') => {
    const { checkout } = await buyer(`POST ${C}/events/${trip}/tickets${query}`);
    return settleOrder(world, checkout.orderId).totalPaise;
  };
  // The parts have to be paid in this order. The second order has no code of its own, and the
  // report finds it through the ticket that both share.
  const parts = [await payPart('?couponCode=TRIP'), await payPart()];
  expect(await brought('TRIP')).toEqual(parts.toReversed());
});

test('a paid chat is one row of the report and of its payout, and one that was paid back is none', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const communityId = demoId('community riverside');
  const earned = { communityId, payerId: personId('arjun'), kind: 'credit_spend' } as const;
  const { world } = platform.service;
  // Three minutes with one session id become one row: 75.00 paid, 3.75 fee, 71.25 earned.
  for (const credits of [25, 25, 25]) earnCredits(world, { ...earned, credits, consultSessionId: 'had' });
  // These two minutes add up to zero, and a row with a gross sum of zero is left out of the
  // report.
  for (const credits of [25, -25]) earnCredits(world, { ...earned, credits, consultSessionId: 'none' });
  // Without a session id the same kind of line is called a paid question and is never joined with
  // another.
  earnCredits(world, { ...earned, credits: 20 });
  earnCredits(world, { ...earned, credits: 50, kind: 'tip' });
  const { csv } = await creator(`GET /v1/communities/${communityId}/insights/export?report=sales`);
  const [, ...rows] = readCsvRows(csv);
  // The date is dropped before comparing. A tip has no item, hence the double space, and the four
  // spaces at the end are the empty order, invoice, GST number and coupon.
  expect(rows.slice(0, 3).map(([, ...cells]) => cells.join(' '))).toEqual([
    'tip  Arjun Patel 50.00 0.00 50.00    ',
    'credit_spend Paid question Arjun Patel 20.00 0.00 20.00    ',
    'credit_spend Paid chat Arjun Patel 75.00 3.75 71.25    ',
  ]);
  // The row after these three is something else, so neither a separate minute nor the chat that
  // was paid back has slipped in.
  expect(rows[3]![1]).not.toBe('credit_spend');
  const [next] = (await creator('GET /v1/me/payouts')).payouts;
  const { lines } = await creator(`GET /v1/me/payouts/${next.id}/statement`);
  const chats = lines.filter(({ kind }: LedgerLine) => kind === 'credit_spend');
  // The payout runs oldest first, unlike the report. 7125 paise is the chat after its fee. The
  // list must match in length too, so the chat that was paid back is missing here as well.
  expect(chats).toMatchObject([
    { description: 'Arjun Patel', amountPaise: 7125 },
    { description: 'Arjun Patel', amountPaise: 2000 },
  ]);
});
