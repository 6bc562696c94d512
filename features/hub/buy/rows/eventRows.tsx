import { asInIndia } from '@/contract/agreed/indiaDates';
import type { Event } from '@/contract/event';
import { dotted } from '@/core/format/dotted';
import { hasIndianClock, inIndia } from '@/core/format/inIndia';
import { filled, seatsLeftToShow } from '@/core/format/seats';
import { shortDate } from '@/core/format/shortDate';
import { ticketHolds } from '@/core/format/ticketHolds';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { usePrefetch } from '@/core/prefetch/usePrefetch';
import { eventWhen, slotWord } from '@/features/events/eventWhen';
import { tripDayCount } from '@/features/events/trip';
import { CalendarDate } from '@/kit/figures/CalendarDate';
import { Tag } from '@/kit/marks/Tag';
import type { Strings } from '@/strings/Strings';

import { useHubNav } from '../../useHubNav';
import { amountOf } from '../buyWords';
import { OfferRow, Under } from './OfferRow';

interface EventRowProps {
  communityId: string;
  event: Event;
}

const upTo = (mark: string, text: string) => text.split(mark)[0]?.trim() || text;

/** The date at the start of an event's row, and the way to its page. */
function useEventRow({ communityId, event }: EventRowProps) {
  const nav = useHubNav(communityId, false);
  const prefetch = usePrefetch();
  const day = asInIndia(event.startsAt);
  return {
    leading: <CalendarDate iso={day} />,
    day: shortDate(day),
    onPress: () => nav.event(event),
    onPressIn: () => prefetch(`/community/${communityId}/events/${event.id}`),
  };
}

function verbOf({ myTicket }: Event, { verbs }: Strings['community']['buy'], book = verbs.book) {
  return myTicket && ticketHolds(myTicket) ? verbs.open : book;
}

function seatBar(event: Event, words: (left: number) => string) {
  const left = seatsLeftToShow(event);
  return left === null ? null : (
    <Under scarce value={filled(event)}>
      <Tag tone="gold" label={words(left)} />
    </Under>
  );
}

export function EventRow(props: EventRowProps) {
  const { nicheB, community } = useStrings();
  const { title, startsAt, endsAt, fromPricePaise } = props.event;
  const amount = amountOf(fromPricePaise);
  return (
    <OfferRow
      {...useEventRow(props)}
      title={title}
      cut="meta"
      meta={dotted(
        endsAt && nicheB.buyRows.days(tripDayCount(startsAt, endsAt)),
        amount ? nicheB.buyRows.fromPrice(amount) : nicheB.batch.free,
      )}
      under={seatBar(props.event, nicheB.buyRows.placesLeft)}
      mini={verbOf(props.event, community.buy)}
    />
  );
}

/** `online`: an event without a place says that it is online. */
export function DatedRow({ online = false, ...props }: EventRowProps & { online?: boolean }) {
  const strings = useStrings();
  const { nicheB, community } = strings;
  const when = inIndia(slotWord(props.event.startsAt, useLocale()).replace(' ', ', '), strings);
  const { title, kind, location, fromPricePaise } = props.event;
  const amount = amountOf(fromPricePaise);
  const place = kind === 'online' || !location ? online && nicheB.buyRows.online : upTo(',', location);
  return (
    <OfferRow
      {...useEventRow(props)}
      title={upTo(',', title)}
      meta={dotted(when, place, amount ?? nicheB.batch.free)}
      mini={verbOf(props.event, community.buy, amount ? undefined : nicheB.batch.join)}
    />
  );
}

export function WorkshopRow(props: EventRowProps) {
  const strings = useStrings();
  const { nicheB, community } = strings;
  const { title, startsAt, endsAt, fromPricePaise } = props.event;
  const when = inIndia(eventWhen(startsAt, endsAt, useLocale()), strings);
  return (
    <OfferRow
      {...useEventRow(props)}
      title={upTo(':', title)}
      // Abroad, one line would cut off the price.
      cut={hasIndianClock() ? 'meta' : undefined}
      meta={dotted(when, amountOf(fromPricePaise) ?? nicheB.batch.free)}
      under={seatBar(props.event, nicheB.batch.seatsLeft)}
      mini={verbOf(props.event, community.buy)}
    />
  );
}
