import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { render, screen } from '@testing-library/react-native';

import { EventNotes } from './EventNotes';

test('whoever waited for a room, and is given a ticket without one, reads so beside the button to pay', async () => {
  const startsAt = '2031-01-30T01:00:00Z';
  const nextDue = { amountPaise: 150_000, dueAt: '2031-01-04T04:00:00Z' };
  const myTicket = { id: 't', status: 'pending', tierName: 'Day guest', instalments: [], nextDue };
  const event = { communityId: 'c', status: 'published', startsAt, tiers: [{}, {}], myTicket };
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  await render(
    <QueryClientProvider client={client}>
      <EventNotes event={event as never} booking={{ error: null } as never} now={Date.now()} />
    </QueryClientProvider>,
  );
  expect(screen.getByText(/^Day guest · Pay by /)).toBeTruthy();
});
