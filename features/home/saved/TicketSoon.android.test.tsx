import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { render, screen } from '@testing-library/react-native';

import type { Pass } from '@/contract/event';
import { passesQuery } from '@/core/queries/events';

import { TicketSoon } from './TicketSoon';

jest.mock('expo-router', () => ({ useRouter: () => ({ push: jest.fn() }) }));

test('who goes to two events today has both tickets at the door, without a network', async () => {
  const hours = (n: number) => new Date(Date.now() + n * 3_600_000).toISOString();
  const pass = (title: string, from: number, to: number): Pass => ({
    id: title,
    code: null,
    title,
    place: null,
    startsAt: hours(from),
    endsAt: hours(to),
    communityId: 'c',
    communityName: 'Riverside',
  });
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  const passes = [pass('Winter fair', -20, 20), pass('Concert', 0.5, 3), pass('Next week', 170, 172)];
  client.setQueryData(passesQuery().queryKey, { passes });
  await render(
    <QueryClientProvider client={client}>
      <TicketSoon />
    </QueryClientProvider>,
  );
  expect(screen.getAllByText(/^(Winter fair|Concert|Next week)$/)).toHaveLength(2);
  screen.getByText('Concert');
  client.clear();
});
