/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';

import { demoId } from '../frame/ids';
import { type RunningService, startService } from '../startService';

const C = `/v1/communities/${demoId('community riverside')}`;

let platform: RunningService;
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

test('whoever joins is told the welcome message', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const newcomer = await callerAs(platform.url, 'newcomer');
  await creator(`PATCH ${C}`, { welcomeMessage: 'Come to the bridge at six' });
  await newcomer(`POST ${C}/join`, { acceptRules: true });
  const { notifications } = await newcomer('GET /v1/me/notifications');
  expect(notifications[0]).toMatchObject({ type: 'community.welcome', body: 'Come to the bridge at six' });
});
