/*
 * Tells until when the money comes back and, if the event takes a deposit, adds the trip terms.
 */
import type { Event, TicketTier } from '@/contract/event';

import { TripTerms } from '../trip-look/TripTerms';
import { termsOf } from './bookingRules';
import { RefundNote } from './RefundNote';

interface BookingTermsProps {
  event: Event;
  host: string;
  tier: TicketTier | null;
  toPayPaise: number;
  now: number;
}

/** What a paying member agrees to. */
export function BookingTerms({ event, host, tier, toPayPaise, now }: BookingTermsProps) {
  const terms = termsOf(event, now, tier);
  // pricePaise comes after both spreads, so that the amount to pay wins over a price of the same
  // name in them.
  return (
    <>
      <RefundNote until={terms.refundUntil} host={host} now={now} />
      {event.depositPaise === null ? null : <TripTerms {...event} {...terms} pricePaise={toPayPaise} />}
    </>
  );
}
