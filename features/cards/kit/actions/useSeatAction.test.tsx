/*
 * Renders useSeatAction alone and compares the title and closed flag it returns. The first test
 * covers a completed event that still has a call session, and the table covers which of the
 * card's, event's and ticket's statuses wins when they disagree.
 */
import { renderHook } from '@testing-library/react-native';

import type { Event } from '@/contract/event';
import type { OfferCardData } from '@/contract/offers';

import { useSeatAction } from './useSeatAction';

type Ticket = NonNullable<Event['myTicket']>['status'];

test('a stream that goes on after its planned end is open to its guests alone', async () => {
  const event = { status: 'completed', callSessionId: 'live' } as Event;
  for (const [owned, title] of [
    [true, 'Open'],
    [false, 'Ended'],
  ] as const) {
    // A guest keeps the live event from counting as over and gets the open text; anyone else gets
    // the ended one.
    const texts = { owned, book: 'Book', open: 'Open' };
    const { result } = await renderHook(() => useSeatAction({ status: 'ended' }, event, texts));
    expect(result.current).toMatchObject({ title, closed: !owned });
  }
});

// Columns: card status, event status, ticket status, expected title, expected closed. An unpaid or
// waiting ticket reopens a sold-out card, but a completed or cancelled event outranks it.
test.each<[OfferCardData['status'], Event['status'], Ticket | null, string, boolean]>([
  ['available', 'published', null, 'Book', false],
  ['sold_out', 'published', null, 'Sold out', true],
  ['sold_out', 'published', 'pending', 'Pay for your seat', false],
  // Only the sale has ended.
  ['ended', 'published', 'pending', 'Pay for your seat', false],
  ['ended', 'published', 'waitlisted', 'See your place', false],
  ['ended', 'published', 'confirmed', 'Open', false],
  ['ended', 'completed', 'confirmed', 'Ended', true],
  ['ended', 'cancelled', 'pending', 'Ended', true],
])(
  'a card that is %s, of an event that is %s, for a ticket that is %s',
  async (status, stands, mine, title, closed) => {
    const event = { status: stands, myTicket: mine && { status: mine } } as Event;
    const texts = { owned: mine === 'confirmed', book: 'Book', open: 'Open' };
    const { result } = await renderHook(() => useSeatAction({ status }, event, texts));
    expect(result.current).toMatchObject({ title, closed });
  },
);
