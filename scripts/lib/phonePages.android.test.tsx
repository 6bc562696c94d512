import { runInThisContext } from 'node:vm';

import { type QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { configure, render, screen, waitFor } from '@testing-library/react-native';
import { type ComponentType, useEffect as mockEffect } from 'react';
import { View as MockView } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import type { EventTicket } from '@/contract/event';
import { passesKey } from '@/core/queries/keys';
import { demoId } from '@/service/frame/ids';
import { demoProductId } from '@/service/market/demoProductList';
import { type RunningService, startService } from '@/service/startService';

import { type PersonName, signInOf } from './people';

let mockParams: Record<string, string>;
jest.mock('expo-router', () => {
  const nothing = () => undefined;
  const navigation = { addListener: () => nothing, getState: () => ({ routes: [] }), isFocused: () => true };
  return {
    useRouter: () => ({ canGoBack: () => true, push: nothing, prefetch: nothing }),
    usePathname: () => '/',
    useLocalSearchParams: () => mockParams,
    useFocusEffect: (effect: () => void) => mockEffect(effect, [effect]),
    useIsFocused: () => true,
    useNavigation: () => navigation,
    useNavigationContainerRef: () => ({ current: null }),
    usePreventRemove: nothing,
    Stack: { Screen: () => null },
  };
});
// The phone's own part of it is native code.
jest.mock('@/device/notifications', () => ({}));
jest.mock('@/kit/motion/reducedMotion', () => ({
  prefersReducedMotion: () => true,
  useReducedMotion: () => true,
}));

/** The three that keep a field above the keyboard, marked so that they can be told from plain views. */
const mockMark = (name: string) => {
  const Real: ComponentType = jest.requireActual(`@/device/window/${name}`)[name];
  const Marked = (props: object) => (
    <MockView testID="above the keyboard">
      <Real {...props} />
    </MockView>
  );
  return { [name]: Marked };
};
jest.mock('@/device/window/FormScrollView', () => mockMark('FormScrollView'));
jest.mock('@/device/window/KeyboardAvoiding', () => mockMark('KeyboardAvoiding'));
jest.mock('@/device/window/KeyboardPadded', () => mockMark('KeyboardPadded'));

configure({ asyncUtilTimeout: 30_000 });
jest.setTimeout(180_000);

let platform: RunningService;
let client: QueryClient;
const id = demoId('community riverside');
const groupId = demoId('group riverside crew');
const insets = { top: 24, bottom: 16, left: 0, right: 0 };
const metrics = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets };

beforeAll(async () => {
  // Pages go on drawing while they wait for the platform.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  // The phone's own network is native code: Node's takes its place.
  Object.assign(globalThis, runInThisContext('({ fetch, Request, Response, Headers, AbortController })'));
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  client = (await import('@/core/cache/queryClient')).queryClient;
  client.setDefaultOptions({ queries: { retry: false, gcTime: Infinity }, mutations: { gcTime: Infinity } });
});
afterAll(async () => {
  client.clear();
  await platform.stop();
});

async function signIn(who: PersonName) {
  const { useAuth } = await import('@/core/session/useAuth');
  const { api } = await import('@/core/api/api');
  client.clear();
  await useAuth.getState().setSession((await api.POST('/v1/auth/login', { body: signInOf(who) })).data!);
}

async function fillBag() {
  const { useBag } = await import('@/features/market/bag/useBag');
  useBag.getState().add({
    communityId: id,
    productId: demoProductId('riverside', 'bottle'),
    variantId: null,
    name: 'Bottle',
    variantLabel: null,
    unitPricePaise: 44_900,
    mrpPaise: null,
    photo: null,
    quantity: 1,
    physical: true,
  });
}

async function draw({ default: Page }: { default: ComponentType }) {
  await render(
    <SafeAreaProvider initialMetrics={metrics}>
      <QueryClientProvider client={client}>
        <Page />
      </QueryClientProvider>
    </SafeAreaProvider>,
  );
}

// What this drawing refuses ends the app on a phone: words outside a `Text`, or a view that is none of its own.
test.each<[string, PersonName | null, () => Promise<{ default: ComponentType }>, object?]>([
  ['the way in', null, () => import('@/screens/(auth)/sign-in')],
  ['a chat', 'member', () => import('@/screens/(app)/community/[id]/groups/[groupId]')],
  ['a new poll', 'creator', () => import('@/screens/(app)/community/[id]/groups/[groupId]/poll')],
  ['a bundle', 'creator', () => import('@/screens/(app)/community/[id]/market/manage/new-bundle')],
  [
    'a request for help',
    'member',
    () => import('@/screens/(app)/help/[ticketId]'),
    { ticketId: demoId('ticket plan-video') },
  ],
  ['a new request for help', 'member', () => import('@/screens/(app)/help/new')],
  ['where payouts go', 'creator', () => import('@/screens/(app)/community/[id]/earnings/account')],
  ['the profile', 'creator', () => import('@/screens/(app)/profile')],
  ['the page of links', 'creator', () => import('@/screens/(app)/growth/my-page')],
  [
    'the address of an order',
    'member',
    () => import('@/screens/(app)/community/[id]/market/checkout'),
    { step: 'address' },
  ],
])('%s can be drawn by the phone, its fields above the keyboard', async (_, who, load, params = {}) => {
  if (who) await signIn(who);
  await fillBag();
  mockParams = { id, groupId, ...params };
  await draw(await load());
  const fields = () => screen.container.queryAll(({ type }) => type === 'TextInput');
  await waitFor(() => expect(fields()).not.toHaveLength(0));
  await waitFor(() => expect(client.isFetching()).toBe(0));
  const covered = fields().filter((field) => {
    let above = field.parent;
    while (above && above.props.testID !== 'above the keyboard') above = above.parent;
    return !above;
  });
  expect(covered.map(({ props }) => props['aria-label'])).toEqual([]);
});

test('a ticket opens at a door without a network for whoever has looked at no more than its event', async () => {
  await signIn('member');
  const { tickets } = (await (await import('@/core/api/api')).api.GET('/v1/me/event-tickets')).data!;
  const isNext = ({ status, event }: EventTicket) =>
    status === 'confirmed' && event.status === 'published' && event.kind !== 'online';
  const { id: ticketId, code, event } = tickets.find(isNext)!;
  mockParams = { id, eventId: event.id, ticketId };
  await draw(await import('@/screens/(app)/community/[id]/events/[eventId]'));
  await screen.findByText('Show ticket');
  await waitFor(() => expect(client.getQueryData(passesKey)).toBeDefined());
  await screen.unmount();
  platform.service.rules.push({ path: '/v1/me/event-tickets/*', drop: true });
  await draw(await import('@/screens/(app)/community/[id]/events/tickets/[ticketId]'));
  await screen.findByText(code);
});
