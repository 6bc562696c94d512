/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';
import { demoId } from '../frame/ids';
import { earnCredits } from '../money/earnCredits';
import { ledgerOf } from '../money/ledger';
import { startService } from '../startService';
import { moment } from '../world/clock';
import { personId } from '../world/people';

test('what members pay with credits is among the sales of a week, and a chat of many minutes is one order', async () => {
  const platform = await startService();
  const { world } = platform.service;
  const communityId = demoId('community riverside');
  const creator = await callerAs(platform.url, 'creator');
  const stats = async () => (await creator(`GET /v1/communities/${communityId}/summaries/numbers`)).stats;
  const before = await stats();
  for (const consultSessionId of ['chat', 'chat', undefined]) {
    earnCredits(world, {
      communityId,
      payerId: personId('arjun'),
      kind: 'credit_spend',
      credits: 20,
      consultSessionId,
    });
    ledgerOf(world).at(-1)!.occurredAt = moment('1d 12:00');
  }
  expect(await stats()).toEqual({
    ...before,
    orders: before.orders + 2,
    salesPaise: before.salesPaise + 6000,
  });
  await platform.stop();
});
