/** @jest-environment node */
import type { LedgerLine } from '@/contract/earnings';
import type { CommunityOrder } from '@/contract/teamOrders';
import { callerAs } from '@/scripts/lib/callerAs';

import { demoId } from '../frame/ids';
import { type RunningService, startService } from '../startService';

let platform: RunningService;
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

test('what was earned in 30 days is the same in both reads, and never more than in a year', async () => {
  const creator = await callerAs(platform.url, 'creator');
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
  await creator(`POST ${C}/orders/${id}/refund`, { reason: 'Wrong colour' });
  const newest = async (type: string): Promise<LedgerLine> =>
    (await creator(`GET /v1/me/earnings/statement?type=${type}&limit=1`)).lines[0];
  expect(await newest('out')).toMatchObject({ kind: 'refund', orderId: id, availablePaise: 0 });
  expect(await newest('in')).not.toMatchObject({ kind: 'refund' });
});
