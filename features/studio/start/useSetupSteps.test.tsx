/*
 * Runs the real hook against a running service instead of mocked answers. One service and one
 * query client serve the whole file: `signIn` sets the session, `openSteps` renders the hook and
 * returns the keys still open, and the tests change the service's world directly between two
 * readings. Because the cache outlives a reading, it has to be cleared after such a change.
 */
import { runInThisContext } from 'node:vm';

import { type QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import type { NewCommunity } from '@/contract/community';
import { type PersonName, signInOf } from '@/scripts/lib/people';
import { payoutAccountOf } from '@/service/money/payouts/payoutAccount';
import { type RunningService, startService } from '@/service/startService';
import { personBy } from '@/service/world/access';

// Starting the service and importing the app's modules count against this limit too, so it is set
// well above Jest's default.
jest.setTimeout(60_000);

let platform: RunningService;
let client: QueryClient;

beforeAll(async () => {
  // The test’s window has no network of its own: Node’s takes its place.
  Object.assign(globalThis, runInThisContext('({ fetch, Request, Response, Headers, AbortController })'));
  // The order matters: the service has to run before its address is known, and the app's modules
  // are imported only once the address is set. A static import at the top would load them too
  // early.
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  client = (await import('@/core/cache/queryClient')).queryClient;
  // Without retries a failed read shows at once. The endless `gcTime` sets no clean-up timers that
  // could outlast the tests.
  client.setDefaultOptions({ queries: { retry: false, gcTime: Infinity } });
});
afterEach(() => client.clear());
afterAll(() => platform.stop());

async function signIn(who: PersonName) {
  const { useAuth } = await import('@/core/session/useAuth');
  // The stored session is loaded first, so that it cannot replace the one set after the login.
  await useAuth.getState().hydrate();
  const { api } = await import('@/core/api/api');
  await useAuth.getState().setSession((await api.POST('/v1/auth/login', { body: signInOf(who) })).data!);
  return api;
}

/**
 * Reads `client` when it renders, by which time `beforeAll` has filled it.
 */
const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
);

/** The keys of the steps that are left. */
async function openSteps(communityId: string) {
  const { useSetupSteps } = await import('./useSetupSteps');
  const { result, unmount } = await renderHook(() => useSetupSteps(communityId), { wrapper });
  // The steps are undefined while their reads run; filtering before that would fail.
  await waitFor(() => expect(result.current.steps).toBeDefined());
  const open = result.current.steps!.filter(({ done }) => !done).map(({ key }) => key);
  // Unmounting ends the hook's hold on its queries, so nothing still watches them when the cache
  // is cleared.
  await unmount();
  return open;
}

test('a new community lacks a plan, and a group where its members talk; an old one has decided', async () => {
  const api = await signIn('newcomer');
  // `skipGroups` names the starter groups to leave out; an empty list keeps them all.
  const create = async (handle: string, skipGroups: string[]) => {
    const body: NewCommunity = {
      name: 'Night Walkers',
      handle,
      niche: 'arts_crafts',
      theme: 'pink',
      starterKit: { language: 'en', skipGroups, groupPrices: [] },
    };
    return (await api.POST('/v1/communities', { body })).data!.id;
  };
  // The group for news is none for talk.
  const walkers = await create('walkers', ['everyone']);
  expect(await openSteps(walkers)).toEqual(expect.arrayContaining(['group', 'plan']));
  expect(await openSteps(await create('strollers', []))).not.toContain('group');

  // This is the service's own record, not a copy from an answer, so the new date reaches the next
  // read.
  const stored = platform.service.world.communities.find(({ id }) => id === walkers)!;
  // 14 days of 86,400,000 milliseconds each. The age alone closes the plan step; the missing group
  // stays open.
  stored.createdAt = new Date(Date.now() - 14 * 86_400_000).toISOString();
  client.clear();
  const left = await openSteps(walkers);
  expect(left).toContain('group');
  expect(left).not.toContain('plan');
});

test('an account that the bank does not know is no place for the money', async () => {
  await signIn('creator');
  const { world } = platform.service;
  const { id, creatorId } = world.communities[0]!;
  // The account is changed in place below, so this must be the object that the service itself
  // reads.
  const { account } = payoutAccountOf(personBy(world, creatorId));
  // Checked before the change too, so that the later result can only come from the failed status.
  expect(await openSteps(id)).not.toContain('payments');
  account!.status = 'failed';
  client.clear();
  expect(await openSteps(id)).toContain('payments');
});
