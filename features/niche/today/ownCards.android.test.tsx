/*
 * Checks the today cards and their hooks against a running service, over real HTTP, as a signed-in
 * person. The service starts once; before each test its world is reset, a fresh query client is
 * made and the member logs in. Tests change the service's records directly in memory, then
 * invalidate the client's queries so that the card or hook reads the changed world. Only the
 * router's push and the reduced-motion setting are mocked.
 */
import { runInThisContext } from 'node:vm';

import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { configure, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import type { NicheKey } from '@/contract/niche';
import { demoId } from '@/service/frame/ids';
import { batchesOf } from '@/service/batches/storedBatches';
import { programsOf } from '@/service/programs/storedPrograms';
import { type RunningService, startService } from '@/service/startService';
import { moment } from '@/service/world/clock';
import { personId } from '@/service/world/people';
import { type PersonName, signInOf } from '@/scripts/lib/people';

/**
 * Jest lifts the mock calls above this line, and lets a factory name an outer variable only when
 * its name begins with mock. It is read when useRouter is called, by which time it is set.
 */
const mockPush = jest.fn();
jest.mock('expo-router', () => ({ useRouter: () => ({ push: mockPush }) }));
jest.mock('@/kit/motion/reducedMotion', () => ({
  prefersReducedMotion: () => true,
  useReducedMotion: () => true,
}));

// The first card loads the kit's code.
configure({ asyncUtilTimeout: 15_000 });

let platform: RunningService;
let client: QueryClient;
const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
);
const [chalk, riverside] = [demoId('community chalk'), demoId('community riverside')];
const community = (id: string) => platform.service.world.communities.find((each) => each.id === id)!;
const bank = () => batchesOf(community(chalk))[0]!;
/**
 * For checks that something is absent: while a query is still fetching, a missing button or
 * request may just be late.
 */
const settled = () => waitFor(() => expect(client.isFetching()).toBe(0));

/**
 * The imports sit inside the function so that they run after beforeAll has put Node's fetch and
 * the service's address in place. The session is set after hydrate, so the one from this login is
 * written last.
 */
async function signIn(who: PersonName) {
  const { useAuth } = await import('@/core/session/useAuth');
  await useAuth.getState().hydrate();
  const { api } = await import('@/core/api/api');
  await useAuth.getState().setSession((await api.POST('/v1/auth/login', { body: signInOf(who) })).data!);
}

async function show(communityId: string, niche: NicheKey) {
  await (await import('@/shell/niche/usePreset')).loadPresets('en');
  const { ChatsToday } = await import('./ChatsToday');
  await render(<ChatsToday communityId={communityId} niche={niche} />, { wrapper });
}

/**
 * Gives the target of the latest push, or undefined if nothing has been pushed.
 */
async function press(name: RegExp) {
  await fireEvent.press(await screen.findByRole('button', { name }));
  return mockPush.mock.lastCall?.[0];
}

beforeAll(async () => {
  // The phone's own network is native code: Node's takes its place.
  Object.assign(globalThis, runInThisContext('({ fetch, Request, Response, Headers, AbortController })'));
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
});
beforeEach(async () => {
  platform.service.reset();
  // Without retries a failed read shows at once. An infinite gcTime sets no clean-up timer, which
  // could keep Jest waiting after the last test.
  client = new QueryClient({
    defaultOptions: { queries: { retry: false, gcTime: Infinity }, mutations: { gcTime: Infinity } },
  });
  await signIn('member');
});
afterAll(async () => {
  // The app's shared query client is a different one from the client made for each test, so it is
  // emptied separately, before the service stops.
  (await import('@/core/cache/queryClient')).queryClient.clear();
  await platform.stop();
});

// Twelve marks less one excused and one null leave 10 held; less the one absent, 9 attended, since
// late counts as coming. The slice from index 4 is the newest eight, with the unmarked class among
// them as null.
test('of twelve classes this month those count that were marked and not excused, and the newest eight show', async () => {
  const batch = bank();
  const { placeId } = batch.places[0]!;
  const marks = ['late', 'late', 'late', 'excused', 'absent', ...Array(5).fill('present'), null, 'late'];
  batch.classes = marks.map((mark, at) => {
    // Class 0 began 12 seconds ago and class 11 one second ago. Each ends as it starts, so all are
    // over, listed from oldest to newest.
    const startsAt = new Date(Date.now() - (12 - at) * 1000).toISOString();
    return {
      ...batch.classes[0]!,
      id: `class ${at}`,
      startsAt,
      endsAt: startsAt,
      marks: new Map([[placeId, { mark, source: 'creator' }]]),
    };
  });
  const { useBatchWidget } = await import('../widgets/useBatchWidget');
  const { result } = await renderHook(() => useBatchWidget(chalk), { wrapper });
  await waitFor(() =>
    expect(result.current).toMatchObject({ held: 10, got: 9, marks: marks.slice(4), toldNext: false }),
  );
});

test('a class is nobody’s own who waits for a seat in it', async () => {
  const [place] = bank().places.filter(({ personId: who }) => who === personId('arjun'));
  const { useBatchWidget } = await import('../widgets/useBatchWidget');
  const { result } = await renderHook(() => useBatchWidget(chalk), { wrapper });
  // Seen as joined first, so that the false below comes from the changed status and not from an
  // early read.
  await waitFor(() => expect(result.current).toMatchObject({ joined: true }));
  place!.status = 'waitlisted';
  await client.invalidateQueries();
  await waitFor(() => expect(result.current).toMatchObject({ joined: false }));
});

test('of the classes that a family is in, the one that begins next is shown', async () => {
  const classAt = (when: string) => ({ ...bank().classes[0]!, startsAt: moment(when), endsAt: moment(when) });
  // The copy is shallow and shares the first batch's places, so the family is in both. It is
  // pushed last, so it cannot be chosen for standing first in the list.
  const sisters = { ...bank(), id: 'sisters', classes: [classAt('+1d 18:00')] };
  bank().classes = [classAt('+2d 18:00')];
  batchesOf(community(chalk)).push(sisters);
  const { useBatchWidget } = await import('../widgets/useBatchWidget');
  const { result } = await renderHook(() => useBatchWidget(chalk), { wrapper });
  await waitFor(() => expect(result.current?.batch.id).toBe('sisters'));
});

test('a child who misses the next class hides no brother or sister who comes to it', async () => {
  const [ira] = bank().places.filter(({ personId: who }) => who === personId('arjun'));
  // Same person, another placeId: marks are kept by place, so each child can have a different
  // answer for one class.
  bank().places.push({ ...ira!, placeId: 'ved', participantName: 'Ved' });
  const next = bank().classes.find(({ endsAt }) => Date.parse(endsAt) > Date.now())!;
  const miss = (placeId: string) => next.marks.set(placeId, { mark: null, source: 'member' });
  miss(ira!.placeId);
  const { useBatchWidget } = await import('../widgets/useBatchWidget');
  const { result } = await renderHook(() => useBatchWidget(chalk), { wrapper });
  await waitFor(() => expect(result.current).toMatchObject({ participantName: 'Ved', toldNext: false }));
  miss('ved');
  await client.invalidateQueries();
  await waitFor(() => expect(result.current).toMatchObject({ toldNext: true }));
});

test('a cohort offers the week’s problems before a task, and outsiders only the way in', async () => {
  await show(chalk, 'coding_skills');
  expect(await press(/Problems: 0 of 2/)).toBe(`/community/${chalk}/batches/${bank().id}/problems?week=3`);
  bank().problems = [];
  await waitFor(() => client.invalidateQueries());
  expect(await press(/^Submit/)).toMatch(/\/tasks\//);

  await show(riverside, 'coding_skills');
  await screen.findByText('Join the cohort');
  await settled();
  expect(screen.getAllByRole('button')).toHaveLength(1);
  // Hiding the tasks is not enough: the service's log must show that an outsider's card never
  // asked for them.
  expect(platform.service.log.filter(({ path }) => path.includes(`${riverside}/tasks`))).toEqual([]);
});

// Six days ahead, a weekday's name is still clear. Seven days ahead falls on today's own weekday,
// so the day and month are expected instead.
test.each([
  [6, /^Live class [A-Z][a-z]{2}, 7 pm$/],
  [7, /^Live class \d+ [A-Z][a-z]{2}, 7 pm$/],
])('a cohort’s next class in %d days is told in words that fit no other day', async (days, told) => {
  const [startsAt, endsAt] = [moment(`+${days}d 19:00`), moment(`+${days}d 20:00`)];
  Object.assign(bank(), { problems: [], classes: [{ ...bank().classes[0]!, startsAt, endsAt }] });
  await show(chalk, 'coding_skills');
  expect(await screen.findByText(told)).toBeTruthy();
});

test('a workout is no meal plan; a meal plan names the day of its check-in', async () => {
  await show(riverside, 'health_nutrition');
  // Before the first read begins nothing is fetching, so settled alone could pass too soon. More
  // than two queries in the cache show that the reads are under way.
  await waitFor(() => expect(client.getQueryCache().getAll().length).toBeGreaterThan(2));
  await settled();
  expect(screen.toJSON()).toBeNull();

  const plate = programsOf(community(riverside))[1]!;
  plate.checkinWeekday = 3;
  // The member is given the very run of another person, which is what puts the card on day 3 of
  // 14.
  plate.runs.set(personId('arjun'), plate.runs.get(personId('neha'))!);
  await waitFor(() => client.invalidateQueries());
  await screen.findByText('Day 3 of 14');
  await screen.findByText('Poha with peanuts');
  expect(await press(/Wed/)).toBe(`/community/${riverside}/programs/${plate.id}/checkin`);
});

test('a mastermind comes before other groups by application, and says when it closed', async () => {
  const table = community(chalk).groups.find(({ mastermind }) => mastermind)!;
  table.joinMode = 'approval';
  table.access.listedOnProfile = true;
  // A date long past gives the closed wording whenever the test runs. The button is still expected
  // to lead to the join page.
  table.settings = { ...table.settings, place: ' Pune ', applyBy: '2020-03-09' };
  await show(chalk, 'business');
  await screen.findByText(/members · Meets in Pune · Applications closed on 9 Mar/);
  expect(await press(/Apply now/)).toBe(`/community/${chalk}/groups/${table.id}/join`);
});

test('the card steps aside when the community chooses another', async () => {
  await show(riverside, 'arts_crafts');
  await screen.findByText('Running form clinic');
  await screen.findByText(/^Next workshop · .*, 7 am$/);
  community(riverside).homeWidget = 'none';
  await waitFor(() => client.invalidateQueries());
  await waitFor(() => expect(screen.toJSON()).toBeNull());
});

test('the team is told of today’s class until somebody has a mark in it', async () => {
  await signIn('creator');
  const startsAt = new Date(Date.now() - 1000).toISOString();
  const last = { ...bank().classes[0]!, startsAt, endsAt: startsAt, marks: new Map() };
  bank().classes = [last];
  const { useNicheNextStep } = await import('./useNicheNextStep');
  const { result } = await renderHook(() => useNicheNextStep(chalk, true), { wrapper });
  await waitFor(() => expect(result.current).toMatchObject({ batchId: bank().id, last: { id: last.id } }));
  // One mark on one place is enough: the class then counts as marked and the step goes away.
  last.marks.set(bank().places[0]!.placeId, { mark: 'late', source: 'creator' });
  await waitFor(() => client.invalidateQueries());
  await waitFor(() => expect(result.current).toBeNull());
});
