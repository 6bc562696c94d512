import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import type { MyCommunitiesPayload } from '@/contract/community';
import type { NicheKey } from '@/contract/niche';
import { myCommunitiesKey } from '@/core/queries/keys';

import { useNicheCreateItems } from '../create/useNicheCreateItems';
import type { HubPlaceKey } from './HubPlaceKey';
import { useNicheHas, useNicheHubOrder } from './nicheHub';
import { loadPresets } from './usePreset';

const mockPush = jest.fn();
jest.mock('expo-router', () => ({ useRouter: () => ({ push: mockPush }) }));

const client = new QueryClient({ defaultOptions: { queries: { staleTime: Infinity, gcTime: Infinity } } });
const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
);
const resultOf = async <T,>(hook: () => T) => (await renderHook(hook, { wrapper })).result.current;

beforeAll(async () => {
  client.setQueryData(myCommunitiesKey, { running: [{ id: 'c', name: 'C' }] } as MyCommunitiesPayload);
  await loadPresets('en');
});

test('tiles take the order and the names of the niche, also when they are spoken', async () => {
  const tiles: { key: HubPlaceKey; label: string; a11y?: string }[] = [
    { key: 'tests', label: 'Tests' },
    { key: 'shop', label: 'Shop', a11y: 'Open the shop' },
    { key: 'batches', label: 'Batches' },
    { key: 'events', label: 'Events', a11y: 'Events, 2 coming' },
  ];
  expect(await resultOf(() => useNicheHubOrder(tiles, 'travel'))).toEqual([
    { key: 'events', label: 'Trips', a11y: 'Trips, 2 coming' },
    { key: 'shop', label: 'Guides and gear', a11y: 'Guides and gear, Open the shop' },
    tiles[0],
    tiles[2],
  ]);
  expect(await resultOf(() => useNicheHubOrder(tiles, null))).toBe(tiles);
});

test.each<[NicheKey | null, HubPlaceKey, boolean]>([
  ['fitness', 'consult', true],
  ['gaming', 'consult', false],
  ['languages', 'events', true],
  [null, 'tests', true],
])('%s has %s: %p', async (niche, place, has) =>
  expect((await resultOf(() => useNicheHas(niche)))(place)).toBe(has),
);

test.each<[NicheKey, string, string, object]>([
  ['cooking', 'course', '/courses/new', { flow: '1' }],
  ['fitness', 'course', '/courses/new', {}],
  ['cooking', 'live', '/events/manage/new', { kind: 'online' }],
  ['travel', 'call', '/events/manage/bookings', { title: 'Trip planning' }],
  ['travel', 'event', '/events/manage/new', { kind: 'trip' }],
  ['languages', 'live_class', '/events/manage/new', { kind: 'online', title: 'Live class' }],
  ['gaming', 'stream_alert', '/streams/new', { groupId: 'streams' }],
])('in %s, %s opens %s with %j', async (niche, kind, path, params) => {
  client.setQueryData(
    ['communities', 'c', 'groups'],
    [
      { id: 'news', name: 'News', type: 'broadcast' },
      { id: 'old', name: 'Streams 2025', type: 'broadcast', archivedAt: '2026-01-01' },
      { id: 'streams', name: 'Live Streams', type: 'public' },
    ],
  );
  const close = jest.fn();
  const { items, compact } = await resultOf(() => useNicheCreateItems('c', niche, close));
  [...items, ...compact].find((item) => item.kind === kind)!.onPress();
  expect(close).toHaveBeenCalled();
  expect(mockPush).toHaveBeenLastCalledWith({
    pathname: `/(app)/community/[id]${path}`,
    params: { id: 'c', ...params },
  });
});
