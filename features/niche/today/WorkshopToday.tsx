import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { byText } from '@/core/format/byText';
import { clockFull } from '@/core/format/clockFull';
import { INDIA, weekdayDay } from '@/core/format/dates/dayWords';
import { inIndia } from '@/core/format/inIndia';
import { seatsLeftToShow } from '@/core/format/seats';
import { useStrings } from '@/core/locale/useStrings';
import { eventsQuery } from '@/core/queries/events';
import { useNow } from '@/kit/useNow';
import { saveEventToCalendar } from '@/media/calendar/saveEventToCalendar';
import { toHref } from '@/shell/toHref';

import { TodayCard } from './TodayCard';

/** The next workshop that is not over, by the running clock. */
export function WorkshopToday({ communityId }: { communityId: string }) {
  const strings = useStrings();
  const texts = strings.nicheB.today;
  const router = useRouter();
  const now = useNow();
  const workshop = useQuery(eventsQuery(communityId))
    .data?.filter(
      ({ status, kind, startsAt, endsAt }) =>
        status === 'published' && kind === 'workshop' && Date.parse(endsAt ?? startsAt) > now,
    )
    .toSorted((a, b) => byText(a.startsAt, b.startsAt))[0];
  if (!workshop) return null;

  const { id, title, startsAt, endsAt, location, seats } = workshop;
  const left = seatsLeftToShow(workshop);
  const when = `${weekdayDay(startsAt, INDIA)}, ${clockFull(startsAt).replace(':00', '')}`;
  const places = seats && left !== null ? { taken: seats - left, seats } : undefined;
  return (
    <TodayCard
      icon="palette"
      kick={inIndia(texts.workshopKick(when), strings)}
      title={title}
      meta={location}
      bar={places && places.taken / places.seats}
      barScarce
      barLine={places && texts.seatsTaken(places.taken, places.seats)}
      actions={[
        {
          title: texts.seeWorkshop,
          onPress: () => router.push(toHref(`/community/${communityId}/events/${id}`)),
        },
        {
          title: texts.addToCalendar,
          icon: 'cal',
          onPress: () => saveEventToCalendar({ id, title, startsAt, endsAt: endsAt ?? startsAt, location }),
        },
      ]}
    />
  );
}
