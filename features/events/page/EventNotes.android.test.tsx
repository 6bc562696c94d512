/*
 * Renders EventNotes with hand-made events and checks the words a guest reads. One test covers a
 * held seat that must be paid for, the other a live evening that has ended before its planned
 * time.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { render, screen } from '@testing-library/react-native';

import { EventNotes } from './EventNotes';

/**
 * The casts let a test give just the fields its case needs. An infinite `gcTime` sets no clean-up
 * timer, which could otherwise keep the test run open.
 */
async function draw(event: object) {
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  await render(
    <QueryClientProvider client={client}>
      <EventNotes event={event as never} booking={{ error: null } as never} now={Date.now()} />
    </QueryClientProvider>,
  );
}

test('whoever waited for a room, and is given a ticket without one, reads so beside the button to pay', async () => {
  const startsAt = '2031-01-30T01:00:00Z';
  const nextDue = { amountPaise: 150_000, dueAt: '2031-01-04T04:00:00Z' };
  const myTicket = { id: 't', status: 'pending', tierName: 'Day guest', instalments: [], nextDue };
  // Two tiers are needed, because the note names the ticket's tier only when there is more than
  // one.
  const event = { communityId: 'c', status: 'published', startsAt, tiers: [{}, {}], myTicket };
  await draw(event);
  expect(screen.getByText(/^Day guest · Pay by /)).toBeTruthy();
});

test('a guest who looks for the door of a live evening reads that its host has ended it', async () => {
  // 1,200,000 ms is 20 minutes ahead, so the clock alone can't make the event over.
  const endsAt = new Date(Date.now() + 1_200_000).toISOString();
  const live = {
    kind: 'online',
    delivery: 'live',
    status: 'published',
    startsAt: endsAt,
    endsAt,
    tiers: [{}],
  };
  const myTicket = { id: 't', status: 'confirmed', pricePaise: 49_900, instalments: [], nextDue: null };
  await draw({ ...live, myTicket, callSessionId: 'session' });
  expect(screen.queryByText('This event is over.')).toBeNull();
  // Only `callSessionId` differs from the first drawing, so the null is what brings up the note.
  await draw({ ...live, myTicket, callSessionId: null });
  expect(screen.getByText('This event is over.')).toBeTruthy();
});
