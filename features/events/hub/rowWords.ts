/*
 * Builds the short texts of an event row: its price, its seats and the meta line that joins them.
 * rowMeta picks one of three forms, for online events, for lists of stays and for the rest, and
 * uses the other two functions for the parts.
 */
import { asInIndia } from '@/contract/agreed/indiaDates';
import type { Event } from '@/contract/event';
import { dateRange } from '@/core/format/dateRange';
import { dotted } from '@/core/format/dotted';
import { seatsLeftToShow } from '@/core/format/seats';
import type { Strings } from '@/strings/Strings';

import { sessionWhen } from '../eventWhen';
import { eventPrice } from '../tiers/tierWords';
import { tripDayCount } from '../trip';

export const priceWords = (event: Event, strings: Strings) =>
  event.fromPricePaise > 0 ? eventPrice(event, strings) : strings.events.tiers.free;

/** Nothing without a limit, or while the creator keeps the count back. */
export function seatsWords(event: Event, { eventsHub }: Strings) {
  // A count of 0 is dropped here just as null is, so no row says that 0 are left.
  const left = seatsLeftToShow(event);
  return left ? eventsHub.left(left) : null;
}

/** `inDays`: a list of stays says how long each is, not where. */
export function rowMeta(event: Event, inDays: boolean, strings: Strings) {
  const { startsAt, endsAt, location } = event;
  if (event.kind === 'online')
    return dotted(
      sessionWhen(startsAt),
      event.fromPricePaise > 0 ? eventPrice(event, strings) : strings.eventsHub.freeForMembers,
    );
  // Online events have returned by now, so their line never mentions seats.
  const seats = seatsWords(event, strings);
  if (inDays)
    return dotted(strings.eventsHub.days(tripDayCount(startsAt, endsAt)), priceWords(event, strings), seats);
  // Without an end the range starts and ends on the same day.
  return dotted(location, dateRange(asInIndia(startsAt), asInIndia(endsAt ?? startsAt)), seats);
}
