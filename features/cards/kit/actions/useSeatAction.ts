import type { Event } from '@/contract/event';
import type { OfferCardData } from '@/contract/offers';
import { useStrings } from '@/core/locale/useStrings';

import { useHubAction } from './useHubAction';

/** A card also says "ended" when only the sale of tickets has. */
export const isEventOver = ({ status }: Pick<OfferCardData, 'status'>, event: Event | undefined) =>
  event ? event.status === 'completed' || event.status === 'cancelled' : status === 'ended';

/** What the button of an event says. One's own ticket comes before what can be booked. */
export function useSeatAction(
  card: Pick<OfferCardData, 'status'>,
  event: Event | undefined,
  { owned, book, open }: { owned: boolean; book: string; open: string },
) {
  const { pay, place } = useStrings().offers.event;
  // A stream may go on after its planned end: its guests still get in.
  const isOn = owned && event?.status === 'completed' && !!event.callSessionId;
  const isOver = isEventOver(card, event) && !isOn;
  const state = useHubAction({ status: isOver ? 'ended' : owned ? 'owned' : card.status }, book, open);
  // Whoever waits for a seat, or has not paid for theirs, goes on with it: it is neither free nor sold out to them.
  const mine = isOver ? undefined : event?.myTicket?.status;
  const waits = mine === 'pending' ? pay : mine === 'waitlisted' ? place : null;
  return { title: waits ?? state.title, closed: !waits && state.closed, waits: waits !== null };
}
