import type { Event } from '@/contract/event';
import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';

import { TripTerms } from '../trip-look/TripTerms';
import { partsDueAt } from './bookingRules';

interface BookingTermsProps {
  event: Event;
  host: string;
  toPayPaise: number;
  now: number;
}

/** What a paying member agrees to. A refund whose day has passed is not promised. */
export function BookingTerms({ event, host, toPayPaise, now }: BookingTermsProps) {
  const words = useStrings().eventBooking;
  const refundUntil = event.refundUntil && Date.parse(event.refundUntil) > now ? event.refundUntil : null;
  return (
    <>
      <Note
        tone="meta"
        icon="info"
        text={refundUntil ? words.refundNote(shortDateTime(refundUntil), host) : words.noRefundNote(host)}
      />
      {event.depositPaise === null ? null : (
        <TripTerms
          {...event}
          pricePaise={toPayPaise}
          instalmentDueAts={partsDueAt(event, now)}
          refundUntil={refundUntil}
        />
      )}
    </>
  );
}
