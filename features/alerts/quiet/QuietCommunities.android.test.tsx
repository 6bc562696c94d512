/*
 * Runs the quiet hours screen against a real service started in the same process, so a press is
 * checked both on the switch and in what the service has stored. The service starts once; its data
 * and the query cache are emptied before each test. open() signs a person in and renders the
 * screen, and phoneIn() sets the clock offset and is called before it. One test follows a
 * creator's own community, the other a member's first choice.
 */
import { runInThisContext } from 'node:vm';

import { type QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { configure, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { type PersonName, signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';
import { quietHoursOf } from '@/service/people/quietHours';
import { type RunningService, startService } from '@/service/startService';
import { personBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

// No navigator is mounted here, so the router is replaced by the two methods given.
jest.mock('expo-router', () => ({ useRouter: () => ({ canGoBack: () => true, back: jest.fn() }) }));
jest.mock('@/device/pictures/openPicker', () => ({ openPicker: jest.fn() }));
jest.mock('@/kit/motion/reducedMotion', () => ({
  prefersReducedMotion: () => true,
  useReducedMotion: () => true,
}));

// One wait may take up to 15 seconds, and a test 120, which leaves room for several slow waits in
// a row.
configure({ asyncUtilTimeout: 15_000 });
jest.setTimeout(120_000);

let platform: RunningService;
let client: QueryClient;
/** Minutes behind UTC. */
const [INDIA, TORONTO] = [-330, 300];
const riverside = demoId('community riverside');

beforeAll(async () => {
  // The phone's own network is native code: Node's takes its place.
  Object.assign(globalThis, runInThisContext('({ fetch, Request, Response, Headers, AbortController })'));
  // The address is set before the client and the api are imported. Those imports are dynamic for
  // that reason: a static one would load its module before this line runs.
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  client = (await import('@/core/cache/queryClient')).queryClient;
  // Without retries a refused read fails at once, and with an infinite gcTime no clean-up timers
  // are left to keep the run alive.
  client.setDefaultOptions({ queries: { retry: false, gcTime: Infinity }, mutations: { gcTime: Infinity } });
});
beforeEach(() => {
  platform.service.reset();
  client.clear();
});
afterAll(async () => {
  client.clear();
  await platform.stop();
});

async function open(who: PersonName) {
  const { useAuth } = await import('@/core/session/useAuth');
  await useAuth.getState().hydrate();
  const { api } = await import('@/core/api/api');
  // The session has to be in place before the render, as the screen's reads belong to the person
  // signed in.
  await useAuth.getState().setSession((await api.POST('/v1/auth/login', { body: signInOf(who) })).data!);
  const { QuietHoursScreen } = await import('./QuietHoursScreen');
  await render(
    <QueryClientProvider client={client}>
      <SafeAreaInsetsContext.Provider value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
        <QuietHoursScreen />
      </SafeAreaInsetsContext.Provider>
    </QueryClientProvider>,
  );
  return api;
}

const switchOf = (name: RegExp) => screen.findByRole('switch', { name });
const isOn = async (name: RegExp) => (await switchOf(name)).props.accessibilityState.checked;

/**
 * The sign is that of getTimezoneOffset: -330 is five and a half hours ahead of UTC, 300 is five
 * behind. Intl is left alone, so the second test takes its expected zone from there.
 */
const phoneIn = (offset: number) => jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(offset);
afterEach(() => jest.restoreAllMocks());

test('a creator switches the hours of the community itself, and a refusal puts them back', async () => {
  phoneIn(INDIA);
  const api = await open('creator');
  const stored = async () =>
    (await api.GET('/v1/communities/{communityId}', { params: { path: { communityId: riverside } } })).data!
      .quietHours;
  await screen.findByText('For all members: 10 pm to 5 am');
  await fireEvent.press(await switchOf(/Riverside/));
  await waitFor(async () => expect(await stored()).toBeNull());
  await waitFor(async () =>
    expect((await switchOf(/Riverside/)).props.accessibilityState.disabled).toBe(false),
  );

  // Refuses the next PATCH to this community and no more, so the third press goes through.
  platform.service.rules.push({
    method: 'PATCH',
    path: `/v1/communities/${riverside}`,
    status: 403,
    body: { code: 'staff.not_allowed' },
    times: 1,
  });
  await fireEvent.press(await switchOf(/Riverside/));
  // The switch was off before the press too. Waiting until the rule is used up makes sure that the
  // next check sees the state after the refusal.
  await waitFor(() => expect(platform.service.rules).toHaveLength(0));
  await waitFor(async () => expect(await isOn(/Riverside/)).toBe(false));
  await waitFor(async () =>
    expect((await switchOf(/Riverside/)).props.accessibilityState.disabled).toBe(false),
  );

  // The community began with an end at 5 am and now gets 07:00: switching on copies the creator's
  // own hours, not the former ones.
  await fireEvent.press(await switchOf(/Riverside/));
  await waitFor(async () =>
    expect(await stored()).toEqual({ start: '22:00', end: '07:00', tz: 'Asia/Kolkata' }),
  );
  // The creator's own list stays empty, as a community they run is not held through it.
  expect((await api.GET('/v1/me/quiet-hours')).data!.quietHours).toMatchObject({ off: [] });
});

test('the first community that is to wait gives a member hours of their own clock, and the others go on ringing', async () => {
  phoneIn(TORONTO);
  // Without hours nothing waits, so this is the state before any first choice.
  quietHoursOf(personBy(platform.service.world, personId('arjun'))).quietHours = null;
  const api = await open('member');
  await fireEvent.press(await switchOf(/Riverside/));
  await waitFor(async () => expect(await isOn(/Riverside/)).toBe(true));
  await waitFor(() => expect(client.isMutating()).toBe(0));
  const { joined = [] } = (await api.GET('/v1/me/communities')).data!;
  const others = joined.map(({ id }) => id).filter((id) => id !== riverside);
  // Without other communities the last check would compare two empty sets and prove nothing.
  expect(others.length).toBeGreaterThan(0);
  const { quietHours } = (await api.GET('/v1/me/quiet-hours')).data!;
  const { timeZone: tz } = Intl.DateTimeFormat().resolvedOptions();
  expect(quietHours).toMatchObject({ start: '22:00', end: '07:00', tz });
  // Compared as sets, because the order of off has no meaning here.
  expect(new Set(quietHours!.off)).toEqual(new Set(others));
});
