import type { Event, TicketTier } from '@/contract/event';
import { shortDateTimeInIndia } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';

import { TripTerms } from '../trip-look/TripTerms';
import { termsOf } from './bookingRules';

interface BookingTermsProps {
  event: Event;
  host: string;
  tier: TicketTier | null;
  toPayPaise: number;
  now: number;
}

/** What a paying member agrees to. */
export function BookingTerms({ event, host, tier, toPayPaise, now }: BookingTermsProps) {
  const strings = useStrings();
  const words = strings.eventBooking;
  const terms = termsOf(event, now, tier);
  const { refundUntil } = terms;
  return (
    <>
      <Note
        tone="meta"
        icon="info"
        text={
          refundUntil
            ? words.refundNote(shortDateTimeInIndia(refundUntil, strings), host)
            : words.noRefundNote(host)
        }
      />
      {event.depositPaise === null ? null : <TripTerms {...event} {...terms} pricePaise={toPayPaise} />}
    </>
  );
}
