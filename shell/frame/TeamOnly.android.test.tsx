import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import type { MyCommunitiesPayload } from '@/contract/community';
import { myCommunitiesKey } from '@/core/queries/keys';
import { markUnsaved } from '@/kit/layout/leaveAskers';

import { pathOfRoute } from './pathOfRoute';
import { TeamOnly } from './TeamOnly';

const mine = {
  running: [{ id: 'a', name: 'A' }],
  joined: [{ id: 'b', name: 'B', status: 'active' }],
  staffing: [{ id: 'c', name: 'C', staffRole: 'content_manager', staffPermissions: ['members.manage'] }],
} as unknown as MyCommunitiesPayload;

const open = (name: string, id: string) => pathOfRoute(`community/[id]/${name}`, { id, giveawayId: 'g1' });

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

test.each([
  ['members/index', 'a', true],
  ['members/index', 'c', true],
  ['orders', 'c', false],
  ['members/index', 'b', false],
  ['members/index', 'd', false],
  ['growth/photos', 'b', true],
  ['growth/giveaways/[giveawayId]', 'b', true],
  ['intake/answer', 'b', true],
])('%s of community %s opens: %p', async (name, id, expected) => {
  const client = new QueryClient({ defaultOptions: { queries: { staleTime: Infinity, gcTime: Infinity } } });
  client.setQueryData(myCommunitiesKey, mine);
  await render(
    <QueryClientProvider client={client}>
      <SafeAreaProvider initialMetrics={metrics}>
        <TeamOnly path={open(name, id)}>
          <Text>the tool</Text>
        </TeamOnly>
      </SafeAreaProvider>
    </QueryClientProvider>,
  );
  expect(screen.queryByText('the tool') !== null).toBe(expected);
});

test.each([true, false])(
  'a page whose right is taken away stays until the unsaved words are left: %p',
  async (writes) => {
    const client = new QueryClient({
      defaultOptions: { queries: { staleTime: Infinity, gcTime: Infinity } },
    });
    client.setQueryData(myCommunitiesKey, mine);
    await render(
      <QueryClientProvider client={client}>
        <SafeAreaProvider initialMetrics={metrics}>
          <TeamOnly path={open('members/index', 'c')}>
            <Text>the tool</Text>
          </TeamOnly>
        </SafeAreaProvider>
      </QueryClientProvider>,
    );
    let leave = () => undefined as void;
    if (writes) await act(async () => void (leave = markUnsaved()));
    await act(async () => client.setQueryData(myCommunitiesKey, { ...mine, staffing: [] }));
    await waitFor(() => expect(screen.queryByText('the tool') !== null).toBe(writes));
    await act(async () => leave());
    await waitFor(() => expect(screen.queryByText('the tool')).toBeNull());
  },
);
