/** @jest-environment node */
import 'fake-indexeddb/auto';

import { batchesOf } from '@/service/batches/storedBatches';
import { challengesOf } from '@/service/challenges/storedChallenges';
import { signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';
import { type RunningService, startService } from '@/service/startService';
import { en } from '@/strings/en';

// Stands in for the device module, so the app counts as active and nothing listens for changes.
jest.mock('@/device/appState', () => ({ appStateNow: () => 'active', onAppState: () => () => undefined }));

let platform: RunningService;
const riverside = demoId('community riverside');

// The order matters: the service must run before its address is known, and the address is set
// before the API module is imported. The session comes last, as it needs the answer to the login.
beforeAll(async () => {
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  const { useAuth } = await import('@/core/session/useAuth');
  await useAuth.getState().hydrate();
  const { api } = await import('@/core/api/api');
  const { data } = await api.POST('/v1/auth/login', { body: signInOf('creator') });
  await useAuth.getState().setSession(data!);
});
// Clears the query cache before the service stops.
afterAll(async () => {
  (await import('@/core/cache/queryClient')).queryClient.clear();
  await platform.stop();
});

test('classes and challenges that are over are no longer there to share', async () => {
  const { catalogueReads } = await import('./catalogue');
  // This is the service's own object, so a change to its batches or challenges shows in the next
  // answer.
  const community = platform.service.world.communities.find(({ id }) => id === riverside)!;
  const reads = catalogueReads(riverside, en.growth.sharePage.item, {
    courses: en.courses,
    managesProducts: true,
  });
  // Reads both lists anew at each call, with no query cache in between.
  const shown = async () => [...(await reads.batch()), ...(await reads.challenge())].map(({ id }) => id);
  const batch = batchesOf(community).find(({ draft }) => !draft)!;
  // A weekly challenge would not do here, because the catalogue keeps it whatever its day.
  const challenge = challengesOf(community).find(
    ({ status, repeatWeekly }) => status === 'published' && !repeatWeekly,
  )!;
  // Shows that both were listed at first, so their absence later comes from the moved dates.
  expect(await shown()).toEqual(expect.arrayContaining([batch.id, challenge.id]));

  // Both days move into the past and the classes go, so none is left to come.
  Object.assign(batch, { startsOn: '2025-01-06', endsOn: '2025-01-06', classes: [] });
  challenge.startsAt = '2025-01-05T18:30:00.000Z';
  const now = await shown();
  expect(now).not.toContain(batch.id);
  expect(now).not.toContain(challenge.id);
});
