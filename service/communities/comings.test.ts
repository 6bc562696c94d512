/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';
import { demoId } from '../frame/ids';
import { type RunningService, startService } from '../startService';

let platform: RunningService;
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

test('who has left or was taken out was a member until then, and came like everybody else', async () => {
  const C = `/v1/communities/${demoId('community riverside')}`;
  const creator = await callerAs(platform.url, 'creator');
  const newcomer = await callerAs(platform.url, 'newcomer');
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
  const old = members.filter(({ role }: { role: string }) => role === 'member').at(-1);
  await creator(`PATCH ${C}/members/${old.membershipId}`, { action: 'remove' });
  await newcomer(`POST ${C}/join`, { acceptRules: true });
  await newcomer(`POST ${C}/leave`);
  expect(await figures()).toEqual({
    now: before.now - 1,
    joined: before.joined + 1,
    newcomers: before.newcomers + 1,
    joinsToday: before.joinsToday + 1,
    first: before.first,
    last: before.last - 1,
  });
});
