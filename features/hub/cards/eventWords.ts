import { asInIndia } from '@/contract/agreed/indiaDates';
import type { Event } from '@/contract/event';
import { dotted } from '@/core/format/dotted';
import { isSoldOut, seatsLeftToShow } from '@/core/format/seats';
import { eventPrice } from '@/features/events/tiers/tierWords';
import type { Strings } from '@/strings/Strings';

import { weekdayAndDate } from '../live/liveWords';

type Texts = Pick<Strings, 'hub' | 'events' | 'courses'>;

/** "Sat 14 Dec · Goda Park": the day that it is at the place, and online the phone's own. */
export const eventLine = ({ startsAt, kind, location }: Event, { events }: Texts) =>
  kind === 'online'
    ? dotted(weekdayAndDate(startsAt), events.kinds.online)
    : dotted(weekdayAndDate(asInIndia(startsAt)), location);

export const eventPriceWords = ({ currentPricePaise, fromPricePaise, tiers }: Event, strings: Texts) =>
  currentPricePaise > 0
    ? eventPrice({ fromPricePaise: fromPricePaise || currentPricePaise, tiers }, strings)
    : strings.courses.free;

/** Nothing without a limit, or while the creator keeps the count back. */
export function seatWords(event: Event, { hub, events }: Texts) {
  if (isSoldOut(event)) return events.soldOut;
  const left = seatsLeftToShow(event);
  return left === null ? null : hub.seatsLeft(left);
}
