/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';
import { demoId } from '../frame/ids';
import { earnCredits } from '../money/earnCredits';
import { ledgerOf } from '../money/ledger';
import { refundOrder } from '../money/refundOrder';
import { ordersOf } from '../money/storedOrders';
import { type RunningService, startService } from '../startService';
import { communityBy, personBy } from '../world/access';
import { moment } from '../world/clock';
import { personId } from '../world/people';

/**
 * All tests here share one running service and its world, so each reads the numbers before its
 * change and expects a difference, not a fixed total.
 */
let platform: RunningService;
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

test('a post that was planned belongs to the week in which it comes out', async () => {
  const community = communityBy(platform.service.world, demoId('community riverside'));
  const creator = await callerAs(platform.url, 'creator');
  const posts = async () =>
    (await creator(`GET /v1/communities/${community.id}/summaries/numbers`)).stats.posts;
  const before = await posts();
  const { messages } = community.groups.find((group) => group.messages.length > 0)!;
  // Without a parent it counts as a post and not as a comment, and only approved messages count at
  // all.
  const post = { ...messages[0]!, parentId: null, moderationStatus: 'approved' as const };
  // The first was written 20 days ago but came out yesterday, so it counts; the second was written
  // yesterday and is not out yet. Hence one more post, not two.
  messages.push(
    { ...post, id: 'out', createdAt: moment('20d'), publishedAt: moment('1d 12:00') },
    { ...post, id: 'to come', createdAt: moment('1d 12:00'), publishedAt: null },
  );
  expect(await posts()).toBe(before + 1);
});

test('what members pay with credits is among the sales of a week, and a chat of many minutes is one order', async () => {
  const { world } = platform.service;
  const communityId = demoId('community riverside');
  const creator = await callerAs(platform.url, 'creator');
  const stats = async () => (await creator(`GET /v1/communities/${communityId}/summaries/numbers`)).stats;
  const before = await stats();
  // Two spends share a chat and make one order, and the one without a chat makes its own: two
  // orders. Three times 20 credits bring 6000 paise, so a credit counts as 100 paise.
  for (const consultSessionId of ['chat', 'chat', undefined]) {
    earnCredits(world, {
      communityId,
      payerId: personId('arjun'),
      kind: 'credit_spend',
      credits: 20,
      consultSessionId,
    });
    // The week ends at the midnight that began today, so a line from this moment would fall
    // outside it.
    ledgerOf(world).at(-1)!.occurredAt = moment('1d 12:00');
  }
  expect(await stats()).toEqual({
    ...before,
    orders: before.orders + 2,
    salesPaise: before.salesPaise + 6000,
  });
});

test('what went back of the sales of a week is no sale any more', async () => {
  const { world } = platform.service;
  const communityId = demoId('community riverside');
  const creator = await callerAs(platform.url, 'creator');
  const stats = async () => (await creator(`GET /v1/communities/${communityId}/summaries/numbers`)).stats;
  // Both must be worth more than 1000 paise, so that the partial refund below leaves something of
  // its order.
  const [one, other] = ordersOf(world).filter(
    (order) =>
      order.communityId === communityId &&
      order.paidAt &&
      order.totalPaise > 1000 &&
      order.refundedPaise === 0,
  );
  // Moves both sales into the week before the first reading, so that the difference shows the
  // refunds alone.
  for (const line of ledgerOf(world))
    if ([one!.id, other!.id].includes(line.ofOrder!)) line.occurredAt = moment('1d 12:00');
  const before = await stats();
  const by = personBy(world, personId('meera'));
  refundOrder(world, one!.id, { reason: 'Called off', by });
  refundOrder(world, other!.id, { paise: 1000, reason: 'Late', by });
  // The order refunded in full no longer counts, while the other loses 1000 paise and stays an
  // order. The refunds are made after the week's end and still count, because weekNumbers matches
  // them by sale and not by time.
  expect(await stats()).toEqual({
    ...before,
    orders: before.orders - 1,
    salesPaise: before.salesPaise - one!.totalPaise - 1000,
  });
});
