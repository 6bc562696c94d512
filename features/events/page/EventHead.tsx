/*
 * Shows the top of an event page: title, host, time, place and how many seats are left. When turns
 * start and end into one of three calendar rows, while EventHead puts the other facts under it in
 * the same card. The clock times and days are those of India, wherever the reader is.
 */
import { StyleSheet, View } from 'react-native';

import { asInIndia, lastDayOf } from '@/contract/agreed/indiaDates';
import type { Event } from '@/contract/event';
import { seatsLeftToShow } from '@/core/format/seats';
import { inIndia } from '@/core/format/inIndia';
import { indiaClock } from '@/core/format/indiaClock';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { Text } from '@/kit/text/Text';

import { dayWords } from '../calls/callWords';
import { FactCard, FactRow } from '../facts/FactRow';
import { dayRange } from '../finish/dayRange';
import { SeatsBar } from '../tiers/SeatsBar';
import { tripDayCount } from '../trip';
import { workshopWhen } from '../trip-look/workshopWhen';
import type { ShownEvent } from './ShownEvent';

/**
 * The cases run from the widest to the plainest: several days, an English workshop within one day,
 * then day and hours. A missing end skips the first two, since both need it.
 */
function When({ event: { kind, startsAt, endsAt } }: { event: Event }) {
  const locale = useLocale();
  const strings = useStrings();
  const last = lastDayOf(startsAt, endsAt ?? startsAt);
  // Counts up to the `last` that lastDayOf gives, not to the raw end, so that the count agrees
  // with the range in the title.
  const days = tripDayCount(startsAt, last);
  // Over several days the title holds the dates, and the line below gives the number of days and
  // the starting time; the closing time isn't shown.
  if (endsAt && days > 1)
    return (
      <FactRow
        icon="calendar"
        title={dayRange(asInIndia(startsAt), asInIndia(last))}
        meta={inIndia(strings.eventBooking.days(days, indiaClock(startsAt)), strings)}
      />
    );
  // workshopWhen is used in English only; a workshop in another language falls through to the row
  // below.
  if (endsAt && kind === 'workshop' && locale === 'en') {
    const when = workshopWhen(asInIndia(startsAt), asInIndia(endsAt), locale);
    return <FactRow icon="calendar" title={inIndia(when, strings)} />;
  }
  // With an end both times are joined by a dash, otherwise the start stands alone.
  const hours = endsAt ? `${indiaClock(startsAt)} – ${indiaClock(endsAt)}` : indiaClock(startsAt);
  return <FactRow icon="calendar" title={dayWords(startsAt)} meta={inIndia(hours, strings)} />;
}

/** What it is, when and where, and how full. */
export function EventHead({ event, look, booking }: ShownEvent) {
  const { events, eventBooking: words } = useStrings();
  // Asked only while booking is open and seats remain; in other cases the number would invite
  // people to something they can't book.
  const left = booking.open && !booking.soldOut ? seatsLeftToShow(event) : null;
  // Tests for null and not for falsy, so a count of 0 would still get its words here, unlike in
  // the hub's rows.
  const seats = left === null ? null : words.seatsLeft(left);
  return (
    <>
      <View style={styles.words}>
        <Text role="heading" variant="heading">
          {event.title}
        </Text>
        {look.host ? <Text variant="m">{words.hostedBy(look.host)}</Text> : null}
      </View>
      <FactCard>
        <When event={event} />
        {event.kind === 'online' ? <FactRow icon="video" title={events.kinds.online} /> : null}
        {event.location ? <FactRow icon="map-pin" title={event.location} /> : null}
        {seats ? (
          <View style={styles.seats}>
            <View style={styles.bar}>
              <SeatsBar event={event} label={seats} />
            </View>
            <Text variant="m">{seats}</Text>
          </View>
        ) : null}
      </FactCard>
    </>
  );
}

/**
 * `bar` takes the width that the words beside it leave over.
 */
const styles = StyleSheet.create({
  words: { gap: 2 },
  seats: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  bar: { flex: 1 },
});
