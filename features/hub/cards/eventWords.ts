import type { Event } from '@/contract/event';
import { isSoldOut, seatsLeftToShow } from '@/core/format/seats';
import { eventPrice } from '@/features/events/tiers/tierWords';
import type { Strings } from '@/strings/Strings';

import { weekdayAndDate } from '../live/liveWords';

type Texts = Pick<Strings, 'hub' | 'events' | 'courses'>;

/** "Sat 14 Dec · Goda Park", by the phone's own calendar. */
export const eventLine = ({ startsAt, kind, location }: Event, { events }: Texts) =>
  [weekdayAndDate(startsAt), kind === 'online' ? events.kinds.online : location].filter(Boolean).join(' · ');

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
