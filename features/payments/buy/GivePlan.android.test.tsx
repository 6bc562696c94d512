import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { render } from '@testing-library/react-native';

import { giftOptionsQuery } from '@/core/queries/market';

import { GivePlan } from './GivePlan';

test.each([
  ['a paid group', 'squad', 1],
  ['the community itself, which nobody can give', 'entry', 0],
])('whoever buys %s is offered to give it only where that is possible', async (_, productId, rows) => {
  const client = new QueryClient({ defaultOptions: { queries: { enabled: false, gcTime: Infinity } } });
  const group = { name: 'Squad', groupName: 'Squad', pricePaise: 49_900, interval: 'month' } as const;
  client.setQueryData(giftOptionsQuery('respawn').queryKey, { plans: [{ productId: 'squad', ...group }] });
  const { queryAllByText } = await render(
    <QueryClientProvider client={client}>
      <GivePlan communityId="respawn" productId={productId} />
    </QueryClientProvider>,
  );
  expect(queryAllByText('Buying for someone else?')).toHaveLength(rows);
});
