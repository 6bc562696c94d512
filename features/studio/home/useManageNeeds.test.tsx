import { runInThisContext } from 'node:vm';

import { type QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';
import { type RunningService, startService } from '@/service/startService';

jest.setTimeout(60_000);

let platform: RunningService;
let client: QueryClient;

beforeAll(async () => {
  // The test’s window has no network of its own: Node’s takes its place.
  Object.assign(globalThis, runInThisContext('({ fetch, Request, Response, Headers, AbortController })'));
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  client = (await import('@/core/cache/queryClient')).queryClient;
  client.setDefaultOptions({ queries: { retry: false, gcTime: Infinity } });
});
afterAll(() => platform.stop());

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
);

test('what waits is shown all at once, members who need help right behind paid questions', async () => {
  const { useAuth } = await import('@/core/session/useAuth');
  await useAuth.getState().hydrate();
  const { api } = await import('@/core/api/api');
  await useAuth
    .getState()
    .setSession((await api.POST('/v1/auth/login', { body: signInOf('creator') })).data!);
  const { myCommunitiesQuery } = await import('@/core/queries/myCommunities');
  await client.fetchQuery(myCommunitiesQuery());

  const { useManageNeeds } = await import('./useManageNeeds');
  const drawn = new Set<string>();
  const { result } = await renderHook(
    () => {
      const found = useManageNeeds(demoId('community riverside'), true);
      drawn.add(found.needs.map(({ kind }) => kind).join(' '));
      return found;
    },
    { wrapper },
  );
  await waitFor(() => expect(result.current.isKnown).toBe(true));
  expect([...drawn]).toEqual(['', expect.stringMatching(/^priority memberHelp held requests orders/)]);

  // The rows stand through a failure, but without any of them nobody is told that all is done.
  const { needs } = result.current;
  (await import('@/scripts/lib/spyOnApi')).spyOnApi('GET').mockRejectedValue(new Error('No network'));
  result.current.readAgain();
  await waitFor(() => expect(result.current).toMatchObject({ isKnown: false, needs }));
});
