/*
 * Runs community screens and hooks against a real service started in this process, with navigation
 * replaced by a mock. Setup starts the service once and points the app at its address; each test
 * then signs in, reads real data and bends it to its case, either by changing the objects or by
 * pushing a rule that answers in the service's place. App modules that depend on the setup are
 * imported inside the functions, after it has run.
 */
import { runInThisContext } from 'node:vm';

import { type QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { configure, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import type { Group } from '@/contract/group';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { type PersonName, signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';
import { type RunningService, startService } from '@/service/startService';

/**
 * Jest lifts jest.mock above the imports and lets its factory refer to outer variables only if
 * their names begin with 'mock'.
 */
const mockPush = jest.fn();
jest.mock('expo-router', () => ({ useRouter: () => ({ push: mockPush }) }));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual<{ default: object }>('react-native-safe-area-context/jest/mock').default,
);
// With reduced motion reported everywhere, no test has to wait for an animation.
jest.mock('@/kit/motion/reducedMotion', () => ({
  prefersReducedMotion: () => true,
  useReducedMotion: () => true,
}));

// The first list loads the kit's code.
configure({ asyncUtilTimeout: 15_000 });
jest.setTimeout(120_000);

/**
 * Both are filled in beforeAll and shared by all tests, which is why beforeEach has to empty them.
 */
let platform: RunningService;
let client: QueryClient;
/**
 * Reads client when it renders, not when it is defined, so it finds the one set in beforeAll.
 */
const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
);
const riverside = demoId('community riverside');
const squad = demoId('group riverside squad');

/**
 * Restores the stored session first and sets the new one after it, so the restored state cannot
 * replace the fresh login.
 */
async function signIn(who: PersonName) {
  const { useAuth } = await import('@/core/session/useAuth');
  await useAuth.getState().hydrate();
  const { api } = await import('@/core/api/api');
  await useAuth.getState().setSession((await api.POST('/v1/auth/login', { body: signInOf(who) })).data!);
}

beforeAll(async () => {
  // The phone's own network is native code: Node's takes its place.
  Object.assign(globalThis, runInThisContext('({ fetch, Request, Response, Headers, AbortController })'));
  // The order matters: the service must run before its address is known, and the address must be
  // set before the app's modules are imported, in case they read it as they load.
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  client = (await import('@/core/cache/queryClient')).queryClient;
  // Without retries a failed read shows at once. An infinite gcTime starts no clean-up timers,
  // which could keep Jest from ending.
  client.setDefaultOptions({ queries: { retry: false, gcTime: Infinity }, mutations: { gcTime: Infinity } });
});
beforeEach(() => {
  platform.service.reset();
  // Empties the array in place, so the service goes on using the same one.
  platform.service.rules.splice(0);
  client.clear();
  mockPush.mockClear();
});
afterAll(async () => {
  client.clear();
  await platform.stop();
});

/**
 * A group that looks open to join and has no product, so the app cannot tell beforehand that it
 * costs money. The join answer decides.
 */
const PREMIUM_BUT_OPEN = { joinMode: 'open', productId: null } as const;

test.each<[string, Partial<Group>, { staff?: boolean; answer?: object }, 'opens' | 'buy' | 'ask']>([
  ['the team reads without joining', {}, { staff: true }, 'opens'],
  ['a paid group', {}, {}, 'buy'],
  ['a request that waits', { joinMode: 'open', membership: 'pending' }, {}, 'ask'],
  ['a group for invited people', { joinMode: 'invite' }, {}, 'ask'],
  ['a price that only the server knows', { productId: null }, {}, 'buy'],
  ['a price without a product', PREMIUM_BUT_OPEN, { answer: { outcome: 'payment_required' } }, 'ask'],
  ['a premium group that lets me in', PREMIUM_BUT_OPEN, { answer: { outcome: 'active' } }, 'opens'],
])('a press on a group: %s', async (_, change, { staff = false, answer }, expected) => {
  await signIn('member');
  const { fetchGroups } = await import('@/core/queries/groups');
  const { ChatsTab } = await import('./groups/ChatsTab');
  const groups = (await fetchGroups(riverside))
    .filter(({ id }) => id === squad)
    .map((group) => ({ ...group, ...change }));
  // Must be in place before the press, since the press may send the join request.
  if (answer) platform.service.rules.push({ path: '*/join', status: 200, body: answer });
  const onShow = jest.fn();
  const list = { groups, staff, onShow, communityId: riverside, niche: null };
  await render(<ChatsTab {...list} flat membershipKnown loading={false} />, { wrapper });
  await fireEvent.press(screen.getByRole('button', { name: /^10K squad/ }));
  // Every outcome lists the calls of onShow first and of push second. 'opens' and 'buy' differ
  // only in the flag handed to onShow. The empty list matters as well: it proves that the other
  // way was not taken.
  const calls = {
    opens: [[[groups[0], false]], []],
    buy: [[[groups[0], true]], []],
    ask: [[], [[expect.stringMatching(`${squad}/join$`)]]],
  };
  await waitFor(() => expect([onShow.mock.calls, mockPush.mock.calls]).toEqual(calls[expected]));
  // Lets a running join finish, so that it cannot write into the cache of the next test.
  await waitFor(() => expect(client.isMutating()).toBe(0));
});

// What counts is both the join mode and whether the group is listed on the profile: an open group
// that is not on show still needs a new invite.
test.each<[string, Partial<Group>, boolean, RegExp]>([
  ['open to all', { joinMode: 'open' }, true, /join this group again from the community page/],
  ['open, and not on show', { joinMode: 'open' }, false, /you need a new invite/],
  ['by a link, and not on show', { joinMode: 'link' }, false, /you need a new invite/],
])('whoever leaves a group reads how they come back: %s', async (_, change, listedOnProfile, way) => {
  await signIn('member');
  const { fetchGroups } = await import('@/core/queries/groups');
  const { LeaveGroup } = await import('./groups/about/LeaveGroup');
  const crew = (await fetchGroups(riverside)).find(({ id }) => id === demoId('group riverside crew'))!;
  const group = { ...crew, ...change, access: { ...crew.access, listedOnProfile } };
  await render(<LeaveGroup group={group} communityName="Riverside Runners" />, { wrapper });
  await fireEvent.press(screen.getByRole('button', { name: /^Leave group/ }));
  expect(await screen.findByText(way)).toBeOnTheScreen();
});

test('the switcher counts posts for members alone, and finds one of many communities', async () => {
  await signIn('member');
  const { useMyCommunities } = await import('@/core/communities/useMyCommunities');
  const { SwitchList } = await import('./switcher/SwitchList');
  const { result } = await renderHook(useMyCommunities, { wrapper });
  await waitFor(() => expect(result.current.all).not.toHaveLength(0));
  // Chosen so that posts tip the total over 99: 3 + 2 = 5 without them, 3 + 2 + 97 = 102 with
  // them.
  const unread = { dm: 3, inbox: 2, posts: 97 };
  // Nine clubs, A to I, copied from one real community. A, B and C have unread counts, and B alone
  // is run by me.
  const communities = [...'ABCDEFGHI'].map((id): MyCommunity => ({
    ...result.current.all[0]!,
    id,
    name: `Club ${id}`,
    role: id === 'B' ? 'creator' : 'member',
    unread: id < 'D' ? unread : undefined,
  }));
  await render(
    <SwitchList
      communities={communities}
      currentId="A"
      small={false}
      onPick={jest.fn()}
      onFind={jest.fn()}
    />,
  );
  for (const name of ['Club A, You’re here', 'Club B, 5 unread', 'Club C, 102 unread', 'Club D'])
    screen.getByRole('button', { name });
  // Only C shows the capped figure: its label still tells the exact 102.
  expect(screen.getAllByText('99+')).toHaveLength(1);
  // The space in front and the small letters must not matter: Club H alone is left.
  await fireEvent.changeText(screen.getByLabelText('Search your communities'), ' club h');
  expect(screen.getAllByRole('button', { name: /^Club/ })).toHaveLength(1);
});

test('a creator’s strip holds published reels alone, the pinned ones first', async () => {
  await signIn('creator');
  const { creatorReelsQuery } = await import('@/core/queries/reels');
  const { useCommunityReelList } = await import('./reels/useCommunityReelList');
  const [sample] = (await client.fetchQuery(creatorReelsQuery(riverside))).reels;
  // The input is deliberately out of order. The pinned draft must vanish in spite of its pin, and
  // the reel without a date checks where a missing publishedAt is sorted.
  const reels = [
    ['new', 'published', false, '2026-09'],
    ['draft', 'draft', true, undefined],
    ['undated', 'published', false, undefined],
    ['old pin', 'published', true, '2025-01'],
    ['pin', 'published', true, '2025-06'],
  ].map(([id, status, pinned, publishedAt]) => ({ ...sample, id, status, pinned, publishedAt }));
  platform.service.rules.push({ path: `*/${riverside}/reels`, status: 200, body: { reels } });
  const { result } = await renderHook(() => useCommunityReelList(riverside, true), { wrapper });
  // Pins lead even when older: 2025-06, then 2025-01. The unpinned follow, newest first, with the
  // undated one last.
  await waitFor(() =>
    expect(result.current.reels.map(({ id }) => id)).toEqual(['pin', 'old pin', 'new', 'undated']),
  );
});
