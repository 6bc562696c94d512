/** @jest-environment node */
import type { JoinFunnel } from '@/contract/insights';
import { callerAs } from '@/scripts/lib/callerAs';
import { demoId } from '../frame/ids';
import { orderPlan } from '../money/groupPlans';
import { settleOrder } from '../money/settleOrder';
import { type RunningService, startService } from '../startService';
import { communityBy, personBy } from '../world/access';
import { personId } from '../world/people';

let platform: RunningService;
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

test('who has left or was taken out was a member until then, and came like everybody else', async () => {
  const C = `/v1/communities/${demoId('community riverside')}`;
  const creator = await callerAs(platform.url, 'creator');
  const newcomer = await callerAs(platform.url, 'newcomer');
  // Reads the same people from three reports, so that the test notices if one of them counts
  // differently from the others.
  const figures = async () => {
    const { totals, joined, points } = await creator(`GET ${C}/insights/members?days=30`);
    const { steps } = await creator(`GET ${C}/insights/funnel?days=30`);
    const { joinsToday } = await creator(`GET ${C}/insights/today`);
    return {
      now: totals.active,
      joined,
      newcomers: steps[0].count,
      joinsToday,
      first: points[0],
      last: points.at(-1),
    };
  };
  const before = await figures();
  const { members } = await creator(`GET ${C}/members?limit=200`);
  // Plain members only, so that neither the creator nor staff is taken out.
  const old = members.filter(({ role }: { role: string }) => role === 'member').at(-1);
  await creator(`PATCH ${C}/members/${old.membershipId}`, { action: 'remove' });
  await newcomer(`POST ${C}/join`, { acceptRules: true });
  await newcomer(`POST ${C}/leave`);
  // The removed member lowers the present size and the last point, but not the first, since they
  // were a member then. The newcomer came and left, which adds one to each figure of arrivals and
  // nothing to the size.
  expect(await figures()).toEqual({
    now: before.now - 1,
    joined: before.joined + 1,
    newcomers: before.newcomers + 1,
    joinsToday: before.joinsToday + 1,
    first: before.first,
    last: before.last - 1,
  });
});

test('whoever pays to come in came the way on which they pressed “Join”', async () => {
  const { world } = platform.service;
  const riverside = communityBy(world, demoId('community riverside'));
  const C = `/v1/communities/${riverside.id}`;
  const [creator, vikram] = [
    await callerAs(platform.url, 'creator'),
    await callerAs(platform.url, 'creator2'),
  ];
  const bySearch = async () => {
    const { bySource }: JoinFunnel = await creator(`GET ${C}/insights/funnel?days=1`);
    // A source may be missing from the list, which counts as no joins.
    return bySource.find(({ source }) => source === 'search')?.joins ?? 0;
  };
  const before = await bySearch();
  // Set in the store, so that the join below answers with a product to pay for.
  riverside.entry = 'payment';
  // The channel is sent here and not again with the order, so the funnel can know it at the end
  // only if it was kept from this request.
  const wish = { acceptRules: true, sourceChannel: 'search' };
  const { productId } = await vikram(`POST ${C}/join`, wish);
  // Orders and settles on the world directly, without a request, and completes the join that was
  // begun above.
  settleOrder(world, orderPlan(world, personBy(world, personId('vikram')), productId).order.id);
  expect(await bySearch()).toBe(before + 1);
});
