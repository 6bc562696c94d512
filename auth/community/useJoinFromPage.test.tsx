import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { myCommunitiesKey } from '@/core/queries/keys';
import { myCommunitiesQuery } from '@/core/queries/myCommunities';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useJoinFromPage } from './useJoinFromPage';

const mockReplace = jest.fn();
jest.mock('@/shell/useRouterHere', () => ({ useRouterHere: () => ({ replace: mockReplace }) }));

test('whoever joins while their first list of communities is under way goes in as a member', async () => {
  const response = { ok: true, status: 200 };
  let joined: { id: string }[] = [];
  let arrive = () => {};
  spyOnApi('GET').mockImplementation(async () => {
    const data = { joined };
    // The first answer is from before the press, and comes after it.
    if (joined.length === 0) await new Promise<void>((resolve) => (arrive = resolve));
    return { data, response };
  });
  spyOnApi('POST').mockImplementation(async () => {
    joined = [{ id: 'c' }];
    setTimeout(arrive, 20);
    return { data: { outcome: 'joined' }, response };
  });
  const client = new QueryClient();
  const known: unknown[] = [];
  mockReplace.mockImplementation(() => known.push(client.getQueryData(myCommunitiesKey)?.joined));
  const { result } = await renderHook(
    () => {
      useQuery(myCommunitiesQuery());
      return useJoinFromPage(undefined, { handle: 'h' });
    },
    { wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider> },
  );
  await act(async () => result.current.mutate('c'));
  await waitFor(() => expect(known).toEqual([[{ id: 'c' }]]));
  client.clear();
});
