/** @jest-environment node */
import 'fake-indexeddb/auto';

import { signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';
import { type RunningService, startService } from '@/service/startService';

/**
 * The service derives its ids from names, so the community is known here before anything has
 * started.
 */
const communityId = demoId('community riverside');
const path = { communityId };

let platform: RunningService;
// The address exists only once the service runs. The app's modules are therefore imported inside
// the test, after it has been set.
beforeAll(async () => {
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
});
afterAll(() => platform.stop());

test('a batch that goes on sale later brings its projects, also over a line that breaks', async () => {
  const { api } = await import('@/core/api/api');
  const { useAuth } = await import('@/core/session/useAuth');
  const { fetchTasks } = await import('@/core/queries/tasks');
  const { publishHeldBatch } = await import('./publishHeldBatch');
  const { phone, password } = signInOf('creator');
  const { data } = await api.POST('/v1/auth/login', { body: { phone: phone!, password } });
  await useAuth.getState().setSession(data!);

  const { data: batch } = await api.POST('/v1/communities/{communityId}/batches', {
    params: { path },
    body: { name: 'Five weeks', schedule: { days: ['MO'], time: '19:00' }, startsOn: '2030-01-07' },
  });
  // Left unpublished, so that the project has no `publishedAt` and publishing the batch has to
  // bring it along.
  await api.POST('/v1/communities/{communityId}/tasks', {
    params: { path },
    body: { kind: 'project', title: 'A map', accepts: ['link'], batchId: batch!.id, publish: false },
  });

  // Only the first change of a task loses its line. The error is passed on before the batch is
  // opened, so it is still a draft and the second call can go through. Had it been opened already,
  // that call would answer null and not the name.
  platform.service.rules.push({ method: 'PATCH', path: '*/tasks/*', drop: true, times: 1 });
  await expect(publishHeldBatch(communityId, batch!.id)).rejects.toMatchObject({ status: 0 });
  expect(await publishHeldBatch(communityId, batch!.id)).toBe('Five weeks');
  expect(await fetchTasks(communityId, { batchId: batch!.id })).toMatchObject([
    { publishedAt: expect.any(String) },
  ]);
});
