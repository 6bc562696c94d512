import { asInIndia } from '@/contract/agreed/indiaDates';
import type { Event } from '@/contract/event';
import { dayMonth, INDIA } from '@/core/format/dates/dayWords';
import { dotted } from '@/core/format/dotted';
import { rupees } from '@/core/format/rupees';
import { filled, seatsLeftToShow } from '@/core/format/seats';
import { clockInIndia } from '@/features/batches/dateWords';
import { tripDayCount } from '@/features/events/trip';
import type { Strings } from '@/strings/Strings';

import { amountOf, priceOf } from '../buyWords';
import { ArtRow, CoverRow, DateRow, SeatCard } from '../rows/artRows';
import { type Builder, newRow, redrawn, withRows } from './Dressing';
import type { DressGiven } from './useDressReads';

type Build = Builder<DressGiven>;

const DAY_MS = 86_400_000;

/** A trip is sold by its days, a retreat by its nights. */
export function stayLine(
  { startsAt, endsAt, fromPricePaise }: Pick<Event, 'startsAt' | 'endsAt' | 'fromPricePaise'>,
  niche: 'wellness' | 'travel',
  strings: Strings,
) {
  const words = strings.nicheB.buyRows;
  const days = endsAt ? tripDayCount(startsAt, endsAt) : 0;
  if (niche === 'wellness')
    return dotted(days > 1 && words.nights(days - 1), priceOf(fromPricePaise, strings));
  const amount = amountOf(fromPricePaise);
  return dotted(days > 0 && words.days(days), amount ? words.from(amount) : strings.courses.free);
}

export const events: Build = (section, { niche, dress, data, now, strings }) => {
  if (niche !== 'wellness' && niche !== 'travel') return section;
  // The section shows one row: what people travel for, before a free evening online.
  const isTrip = ({ kind, startsAt }: Event) => Number(kind === 'trip' && Date.parse(startsAt) > now);
  const tripsFirst = data.upcoming.toSorted((a, b) => isTrip(b) - isTrip(a));
  const rows = redrawn(section, tripsFirst, (event, { onPress, onPressIn }) => {
    const left = seatsLeftToShow(event);
    return (
      <SeatCard
        iso={event.startsAt}
        tone={dress.date ?? 'teal'}
        title={event.title}
        meta={stayLine(event, niche, strings)}
        {...(left !== null && { left: strings.nicheB.buyRows.left(left), taken: filled(event) })}
        onPress={onPress}
        onPressIn={onPressIn}
      />
    );
  });
  return withRows(section, rows, { onAll: 1 });
};

export const live: Build = (section, { niche, live: sessions, strings }) => {
  if (niche !== 'fitness' && niche !== 'cooking' && niche !== 'trading_finance') return section;
  const rows = sessions.map(({ id, title, scheduledAt, createdAt }) =>
    newRow(section, id, title, section.open, (row) => (
      <DateRow
        {...row}
        iso={asInIndia(scheduledAt ?? createdAt)}
        meta={clockInIndia(scheduledAt ?? createdAt, strings)}
        mini={strings.community.buy.verbs.open}
      />
    )),
  );
  const heading = strings.nicheB.buyRows[niche === 'fitness' ? 'liveWeek' : 'cookAlong'];
  return withRows(section, rows, { heading, count: rows.length, onAll: 1 });
};

export const recipes: Build = (section, { recipes: posts, cover, now, strings, go }) => {
  const words = strings.nicheB.buyRows;
  const rows = posts.map(({ id, groupId, title, at, minutes, serves }, place) =>
    newRow(
      section,
      id,
      title,
      () => go(`recipe/${id}?groupId=${groupId}`),
      (row) => (
        <CoverRow
          {...row}
          uri={cover}
          icon="utensils"
          meta={dotted(
            minutes ? words.minutes(minutes) : null,
            serves ? words.serves(serves) : null,
            place === 0 && now - Date.parse(at) < DAY_MS && words.today,
          )}
          mini={words.cook}
        />
      ),
    ),
  );
  return withRows(section, rows, { count: rows.length, seeAll: true, onAll: 2 });
};

export const itineraries: Build = (section, { itineraries: posts, cover, strings, go }) => {
  const rows = posts.map(({ id, groupId, title }) =>
    newRow(
      section,
      id,
      title,
      () => go(`itinerary/${id}?groupId=${groupId}`),
      (row) => (
        <CoverRow
          {...row}
          uri={cover}
          icon="map"
          meta={strings.courses.free}
          mini={strings.community.buy.verbs.open}
        />
      ),
    ),
  );
  return withRows(section, rows, { count: rows.length, seeAll: true, onAll: 1 });
};

export function closingWord(endsAt: string | null, now: number, { nicheB }: Strings) {
  const left = Date.parse(endsAt ?? '') - now;
  if (!endsAt || Number.isNaN(left)) return null;
  if (left < DAY_MS) return nicheB.buyRows.closesToday;
  return left < 2 * DAY_MS ? nicheB.buyRows.closesTomorrow : nicheB.buyRows.closesOn(dayMonth(endsAt, INDIA));
}

export const alerts: Build = (section, { niche, alerts: posts, now, strings, go }) => {
  if (niche !== 'gadgets_tech') return section;
  const deals = posts.flatMap(({ messageId, deal }) => (deal ? { ...deal, messageId } : []));
  const rows = deals.map(({ messageId, product, pricePaise, endsAt, adLabel }, at) =>
    newRow(
      section,
      messageId,
      dotted(product, rupees(pricePaise)),
      () => go(`alerts/${messageId}`),
      (row) => (
        <ArtRow
          {...row}
          icon={at % 2 ? 'zap' : 'devices'}
          art={at % 2 ? 'green' : 'blue'}
          meta={dotted(closingWord(endsAt, now, strings), adLabel && strings.nicheB.buyRows.affiliate)}
          mini={strings.community.buy.verbs.view}
        />
      ),
    ),
  );
  return withRows(section, rows, { count: rows.length, seeAll: true, onAll: 2 });
};
