import { shortDateTimeInIndia } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';

/** Whether the money comes back, also for a seat that is held and not paid yet. */
export function RefundNote({ until, host, now }: { until: string | null; host: string; now: number }) {
  const strings = useStrings();
  const words = strings.eventBooking;
  const text =
    until && Date.parse(until) > now
      ? words.refundNote(shortDateTimeInIndia(until, strings), host)
      : words.noRefundNote(host);
  return <Note tone="meta" icon="info" text={text} />;
}
