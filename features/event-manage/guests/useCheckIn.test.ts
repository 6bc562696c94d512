/** @jest-environment node */
import 'fake-indexeddb/auto';

import { signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';
import { type RunningService, startService } from '@/service/startService';

const path = { communityId: demoId('community riverside'), eventId: demoId('event riverside river-10k') };

let platform: RunningService;
// The address is set before the test imports the app's modules, so one that reads it on loading
// finds it.
beforeAll(async () => {
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
});
afterAll(() => platform.stop());

test('a guest whose scan was not answered is let in by the next one, and whoever shows the ticket after them is not', async () => {
  // Imported inside the test because static imports would run before `beforeAll`.
  const { api } = await import('@/core/api/api');
  const { useAuth } = await import('@/core/session/useAuth');
  const { checkIn } = await import('./useCheckIn');
  await useAuth
    .getState()
    .setSession((await api.POST('/v1/auth/login', { body: signInOf('creator') })).data!);
  // Applies to one request only, so the first check-in loses its answer and the two after it are
  // answered.
  platform.service.rules.push({ method: 'POST', path: '*/check-in', lose: true, times: 1 });
  await expect(checkIn(path, { code: 'RUN-7K2' })).rejects.toMatchObject({ status: 0 });
  // The repeat must still count as the moment of entry, or the host would turn away a guest who
  // was never let in. The third call shows that this holds only once.
  expect(await checkIn(path, { code: 'RUN-7K2' })).toMatchObject({ checkedInNow: true });
  expect(await checkIn(path, { code: 'RUN-7K2' })).toMatchObject({ checkedInNow: false });
});
