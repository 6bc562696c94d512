/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';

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
