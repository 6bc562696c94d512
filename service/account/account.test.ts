/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';

import { subscriptionsOf } from '../money/storedSubscriptions';
import { type RunningService, startService } from '../startService';
import { personId } from '../world/people';

let platform: RunningService;
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

test('a choice of channels is kept until it is the type’s own again; creators have theirs', async () => {
  const member = await callerAs(platform.url, 'member');
  const path = '/v1/me/notification-preferences';
  const { preferences } = await member(`GET ${path}`);
  expect(preferences.map(({ audience }: { audience: string }) => audience)).not.toContain('creator');
  expect(await member(`PUT ${path}/dm.reply`, { channels: ['sms', 'push'] })).toMatchObject({
    channels: ['push', 'sms'],
    customised: true,
  });
  expect(await member(`PUT ${path}/dm.reply`, { channels: ['pigeon'] })).toMatchObject({
    code: 'validation.failed',
  });
  expect(await member(`PUT ${path}/dm.reply`, { channels: ['push'] })).toMatchObject({ customised: false });
  expect(await member(`PUT ${path}/payout.failed`, { channels: [] })).toMatchObject({
    code: 'preference.not_found',
  });
});

test('an account goes once nothing stands in its way, and signing in takes that back', async () => {
  const { world } = platform.service;
  const member = await callerAs(platform.url, 'member');
  expect(Object.keys(await member('GET /v1/me/export'))).toContain('messages');
  const { blockers } = await member('GET /v1/me/deletion-blockers');
  expect(blockers[0]).toMatchObject({ kind: 'plan' });
  expect(await member('DELETE /v1/me')).toMatchObject({ code: 'account.deletion_blocked' });
  for (const plan of subscriptionsOf(world))
    if (plan.buyerId === personId('arjun')) plan.cancelAtPeriodEnd = true;
  expect((await member('DELETE /v1/me')).purgeAfter).toBeDefined();
  expect(await member('GET /v1/me')).toMatchObject({ code: 'auth.session_revoked' });
  expect(await (await callerAs(platform.url, 'member'))('GET /v1/me')).toMatchObject({
    displayName: 'Arjun Patel',
  });
});
