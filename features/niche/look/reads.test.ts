/** @jest-environment node */
import 'fake-indexeddb/auto';

import { signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';
import { type RunningService, startService } from '@/service/startService';

// The app counts as active throughout, and nothing is ever told of a change.
jest.mock('@/device/appState', () => ({ appStateNow: () => 'active', onAppState: () => () => undefined }));

let platform: RunningService;
const dhaaga = demoId('community dhaaga');

// Starts one service for the whole file and signs in as the moderator; the tests below share that
// session.
beforeAll(async () => {
  platform = await startService();
  // Set before the app's modules are imported, which is why they are imported dynamically here and
  // in the tests.
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  const { useAuth } = await import('@/core/session/useAuth');
  await useAuth.getState().hydrate();
  const { api } = await import('@/core/api/api');
  const { phone, password } = signInOf('moderator');
  const { data } = await api.POST('/v1/auth/login', { body: { phone: phone!, password } });
  await useAuth.getState().setSession(data!);
});
afterAll(async () => {
  (await import('@/core/cache/queryClient')).queryClient.clear();
  await platform.stop();
});

test('looks are gathered past a group that cannot be read', async () => {
  const { fetchLookPosts } = await import('./useLookPosts');
  // The unreadable group adds nothing and does not fail the rest. Of the three pieces the cheapest
  // costs 49,900 paise, or ₹499.
  expect(await fetchLookPosts(dhaaga, ['gone', demoId('group dhaaga looks')])).toMatchObject([
    { title: 'Indigo for a long office day', pieces: 3, fromPaise: 49_900 },
  ]);
});

test('a pick opens its own address; when it is gone the tag’s; when the platform fails, nothing', async () => {
  const { pieceUrl } = await import('./useOpenPiece');
  const tag = {
    x: 0,
    y: 0,
    product: 'Sandals',
    url: 'https://old.example',
    pickId: demoId('pick dhaaga Tan leather sandals'),
  };
  // The tag's own address does not contain this text, so a match proves that the pick's address
  // was used.
  expect(await pieceUrl(dhaaga, tag)).toContain('example.com');
  // An answer without data but below 500 falls back on the tag's url.
  expect(await pieceUrl(dhaaga, { ...tag, pickId: 'gone' })).toBe(tag.url);
  // Added after the two calls that must succeed, because clicks answer 503 from here on.
  platform.service.rules.push({ path: '*/click', status: 503 });
  await expect(pieceUrl(dhaaga, tag)).rejects.toMatchObject({ status: 503 });
});

test('only whoever asked may take the mark off a fix', async () => {
  const { api } = await import('@/core/api/api');
  const path = {
    communityId: demoId('community promptly'),
    groupId: demoId('group promptly clinic'),
    messageId: demoId('post promptly fix'),
  };
  // The moderator did not ask the question, and that role alone is not enough.
  const { error } = await api.DELETE(
    '/v1/communities/{communityId}/groups/{groupId}/posts/{messageId}/fixed',
    { params: { path } },
  );
  expect(JSON.stringify(error)).toContain('fix.not_asker');
});
