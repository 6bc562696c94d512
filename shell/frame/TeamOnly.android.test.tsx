import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import type { MyCommunitiesPayload } from '@/contract/community';
import { myCommunitiesKey } from '@/core/queries/keys';
import { markUnsaved } from '@/kit/layout/leaveAskers';

import { pathOfRoute } from './pathOfRoute';
import { TeamOnly } from './TeamOnly';

/**
 * The person runs a, has joined b and is staff in c with one permission. An id such as d is in
 * none of the lists. The cast lets the entries leave out fields of the payload.
 */
const mine = {
  running: [{ id: 'a', name: 'A' }],
  joined: [{ id: 'b', name: 'B', status: 'active' }],
  staffing: [{ id: 'c', name: 'C', staffRole: 'content_manager', staffPermissions: ['members.manage'] }],
} as unknown as MyCommunitiesPayload;

/**
 * Goes through the same function as the app's own layout, so the guard gets an address of the real
 * form: members/index of a becomes /community/a/members. A route without a giveaway in its name
 * ignores giveawayId.
 */
const open = (name: string, id: string) => pathOfRoute(`community/[id]/${name}`, { id, giveawayId: 'g1' });

/**
 * With metrics given, the provider renders its children at once. Without them it waits for a
 * native measurement.
 */
const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

// The single permission of c opens the members but not the orders. The last three rows are pages
// of a community that a plain member may open too.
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
  // Nothing goes stale, so mounting starts no new reading of the list. A reading under way would
  // make the guard wait instead of refusing.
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
  // Only the absence of the page is checked, so a skeleton counts as closed just as a refusal
  // does.
  expect(screen.queryByText('the tool') !== null).toBe(expected);
});

// Both runs begin with an open page and lose the right to it. With unsaved words the page stays
// until they are left; without them it goes at once.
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
    // Does nothing at first, so the run without unsaved words can make the same call at the end.
    let leave = () => undefined as void;
    // The mark has to stand before the right goes: whether somebody is writing is looked at in the
    // render in which the right changes.
    if (writes) await act(async () => void (leave = markUnsaved()));
    await act(async () => client.setQueryData(myCommunitiesKey, { ...mine, staffing: [] }));
    await waitFor(() => expect(screen.queryByText('the tool') !== null).toBe(writes));
    await act(async () => leave());
    await waitFor(() => expect(screen.queryByText('the tool')).toBeNull());
  },
);

test('whom a saved list knows without the right is turned away by a new one alone', async () => {
  const client = new QueryClient({ defaultOptions: { queries: { staleTime: Infinity, gcTime: Infinity } } });
  client.setQueryData(myCommunitiesKey, mine);
  const { promise, resolve } = Promise.withResolvers<MyCommunitiesPayload>();
  // A stale time of zero makes this read again although the list is cached. Its promise stays
  // open, so the query holds the old list and is fetching at the same time.
  const reading = client.fetchQuery({ queryKey: myCommunitiesKey, queryFn: () => promise, staleTime: 0 });
  await render(
    <QueryClientProvider client={client}>
      <SafeAreaProvider initialMetrics={metrics}>
        <TeamOnly path={open('orders', 'c')}>
          <Text>the tool</Text>
        </TeamOnly>
      </SafeAreaProvider>
    </QueryClientProvider>,
  );
  // Loads the refusal beforehand, so that its absence below comes from the guard's waiting and not
  // from a module that is still on its way.
  await act(async () => void (await import('./NotForYou')));
  expect(screen.queryByText('Your role doesn’t include this')).toBeNull();
  // The new list equals the old one and still lacks the right. Only the end of the reading
  // changes, and that is what lets the refusal appear.
  await act(async () => {
    resolve(mine);
    await reading;
  });
  await waitFor(() => expect(screen.queryByText('Your role doesn’t include this')).not.toBeNull());
});
