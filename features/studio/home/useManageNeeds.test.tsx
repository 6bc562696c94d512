/*
 * Runs `useManageNeeds` against a real service started in this process, over HTTP and with the
 * app's own query client. Tests change the service's stored world directly, sign somebody in,
 * render the hook and wait for `isKnown` before they look at the rows. The service and its world
 * are shared by the tests, so a changed team is put back at the end, and sign-in clears the cache
 * so that no answers of the person before are left.
 */
import { runInThisContext } from 'node:vm';

import { type QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { callerAs } from '@/scripts/lib/callerAs';
import { type PersonName, signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';
import { ticketsOf } from '@/service/help/storedTickets';
import { recordSale } from '@/service/money/bought';
import { type RunningService, startService } from '@/service/startService';
import { tasksOf } from '@/service/tasks/storedTasks';
import { communityBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

// Starting the service and signing in over HTTP may take longer than Jest's five seconds.
jest.setTimeout(60_000);

let platform: RunningService;
let client: QueryClient;

// The order matters: the address is known once the service runs, and the query client is imported
// after it has been set. This is also why the app's modules are imported inside functions here and
// not at the top.
beforeAll(async () => {
  // The test’s window has no network of its own: Node’s takes its place.
  Object.assign(globalThis, runInThisContext('({ fetch, Request, Response, Headers, AbortController })'));
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  client = (await import('@/core/cache/queryClient')).queryClient;
  // Without retries a failed read shows as an error at once, and without an end to `gcTime` no
  // cached answer is dropped between two steps.
  client.setDefaultOptions({ queries: { retry: false, gcTime: Infinity } });
});
afterAll(() => platform.stop());

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
);

const riverside = demoId('community riverside');

/** A member has paid to have their work looked at, and sent it. */
async function sendPaidWork() {
  const tasks = `/v1/communities/${riverside}/tasks`;
  const asked = {
    kind: 'project',
    title: 'My CV',
    accepts: ['link'],
    reviewPricePaise: 19900,
    publish: true,
  };
  const { id, service } = await (await callerAs(platform.url, 'creator'))(`POST ${tasks}`, asked);
  recordSale(communityBy(platform.service.world, riverside), service.productId, personId('arjun'));
  const member = await callerAs(platform.url, 'member');
  await member(`POST ${tasks}/${id}/submissions`, { linkUrl: 'https://example.com/cv' });
}

/**
 * Clears the cache before the session changes, then reads the person's communities, so that these
 * are in the cache before a hook is rendered. Changes to the world that must show on the first
 * read have to be made before this call.
 */
async function signIn(name: PersonName) {
  client.clear();
  const { useAuth } = await import('@/core/session/useAuth');
  await useAuth.getState().hydrate();
  const { api } = await import('@/core/api/api');
  await useAuth.getState().setSession((await api.POST('/v1/auth/login', { body: signInOf(name) })).data!);
  const { myCommunitiesQuery } = await import('@/core/queries/myCommunities');
  await client.fetchQuery(myCommunitiesQuery());
}

// First the helper may manage classes and sees one request, with a link to the class it is for.
// Then that right is swapped for another while the hook stays mounted, and the row has to go
// although the classes are still in the cache.
test('whoever runs classes finds the families who ask for a place in one', async () => {
  const chalk = demoId('community chalk');
  const community = communityBy(platform.service.world, chalk);
  // Kept to be put back at the end, as the later tests use the same world.
  const { team } = community;
  const helper = { personId: personId('arjun'), groupIds: [], since: '' };
  community.team = [{ ...helper, role: 'moderator', permissions: ['courses.manage'] }];
  await signIn('member');
  const { useManageNeeds } = await import('./useManageNeeds');
  const { result, unmount } = await renderHook(() => useManageNeeds(chalk, false), { wrapper });
  await waitFor(() => expect(result.current.isKnown).toBe(true));
  expect(result.current.needs.filter(({ kind }) => kind === 'requests')).toMatchObject([
    { title: '1 request', href: `/(app)/community/${chalk}/batches/${demoId('batch chalk bank')}/manage` },
  ]);
  // The list of classes stays on the phone, but their page is closed to them now.
  community.team = [{ ...helper, role: 'moderator', permissions: ['inbox.manage'] }];
  const { myCommunitiesQuery } = await import('@/core/queries/myCommunities');
  // `staleTime: 0` forces a new read, since the answer from sign-in might still count as fresh.
  // `act` lets the hook render with the new rights before the next check.
  await act(async () => void (await client.fetchQuery({ ...myCommunitiesQuery(), staleTime: 0 })));
  await waitFor(() => expect(result.current.needs.map(({ kind }) => kind)).not.toContain('requests'));
  await unmount();
  community.team = team;
});

// The helper is the person who sent the paid work, so that piece must not be counted for them.
// Neha's copy of it is, which shows that the filter goes by sender and not by task.
test('a helper who reviews work finds what others have sent, paid or not, and not their own', async () => {
  await sendPaidWork();
  const community = communityBy(platform.service.world, riverside);
  const { productId, submissions } = tasksOf(community).find(({ title }) => title === 'My CV')!;
  recordSale(community, productId!, personId('neha'));
  submissions.push({ ...submissions[0]!, id: 'hers', personId: personId('neha') });
  const { team } = community;
  const helper = { personId: personId('arjun'), groupIds: [], since: '' };
  community.team = [{ ...helper, role: 'moderator', permissions: ['submissions.review'] }];
  await signIn('member');
  const { useManageNeeds } = await import('./useManageNeeds');
  const { result, unmount } = await renderHook(() => useManageNeeds(riverside, false), { wrapper });
  await waitFor(() => expect(result.current.isKnown).toBe(true));
  expect(result.current.needs.filter(({ kind }) => kind === 'orders')).toMatchObject([
    { title: '2 to review', href: `/(app)/community/${riverside}/submissions` },
  ]);
  await unmount();
  community.team = team;
  // Takes away Neha's copy, which was pushed last.
  submissions.pop();
});

// The same ticket is counted twice, once with its answer long overdue and once with it far off.
// Being in progress, it counts just in the first case, so the second number is one lower.
test('a request that somebody was on, and forgot, is to do again once its answer is late', async () => {
  const ticket = ticketsOf(platform.service.world).find(({ id }) => id === demoId('ticket warned'))!;
  const { useManageNeeds } = await import('./useManageNeeds');
  const countAt = async (respondBy: string) => {
    // Changed before signing in, which empties the cache: the hook then has to read the ticket
    // anew.
    Object.assign(ticket, { status: 'in_progress', respondBy });
    await signIn('creator');
    const { result, unmount } = await renderHook(() => useManageNeeds(riverside, true), { wrapper });
    await waitFor(() => expect(result.current.isKnown).toBe(true));
    await unmount();
    // A kind with a count of 0 has no row, so this needs another unanswered ticket beside the
    // changed one.
    return result.current.needs.find(({ kind }) => kind === 'memberHelp')!.count;
  };
  const late = await countAt('2020-01-01T00:00:00Z');
  expect(await countAt('2999-01-01T00:00:00Z')).toBe(late - 1);
});

test('what waits is shown all at once, members who need help right behind paid questions', async () => {
  await signIn('creator');

  const { useManageNeeds } = await import('./useManageNeeds');
  // Collects the kinds shown in each render, as one string. A set keeps equal renders once, so a
  // list that grew row by row would leave more than two entries.
  const drawn = new Set<string>();
  const { result } = await renderHook(
    () => {
      const found = useManageNeeds(riverside, true);
      drawn.add(found.needs.map(({ kind }) => kind).join(' '));
      return found;
    },
    { wrapper },
  );
  await waitFor(() => expect(result.current.isKnown).toBe(true));
  // Just two states are allowed: nothing at first, then the whole list in its order.
  expect([...drawn]).toEqual(['', expect.stringMatching(/^priority memberHelp held requests orders/)]);

  // The rows stand through a failure, but without any of them nobody is told that all is done.
  const { needs } = result.current;
  expect(needs.find(({ kind }) => kind === 'orders')?.meta).toMatch(/ · 2 refunds · 2 to review · /);
  // From here on reads fail, after a first full answer. `readAgain` then has to leave the rows
  // equal to those before, while `isKnown` turns false.
  (await import('@/scripts/lib/spyOnApi')).spyOnApi('GET').mockRejectedValue(new Error('No network'));
  result.current.readAgain();
  await waitFor(() => expect(result.current).toMatchObject({ isKnown: false, needs }));
});
