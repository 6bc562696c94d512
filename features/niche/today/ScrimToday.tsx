import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { clockFull } from '@/core/format/clockFull';
import { INDIA, weekdayDay } from '@/core/format/dates/dayWords';
import { inIndia } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { tournamentsQuery } from '@/core/queries/tournaments';
import { nextToPlay, roomOpensAt } from '@/features/tournaments/tournamentRules';
import { useNow } from '@/kit/useNow';
import { toHref } from '@/shell/toHref';

import { TodayCard } from './TodayCard';

/** The next tournament that has not begun. The clock runs: one that is over is no next one. */
export function ScrimToday({ communityId }: { communityId: string }) {
  const strings = useStrings();
  const { today: texts, tournament: words } = strings.nicheB;
  const router = useRouter();
  const now = useNow();
  const all = useQuery(tournamentsQuery(communityId)).data ?? [];
  const scrim = nextToPlay(
    all.filter(
      ({ status, startsAt }) => (status === 'open' || status === 'live') && Date.parse(startsAt) > now,
    ),
    now,
  );
  if (!scrim) return null;

  const { startsAt, squadsRegistered, maxSquads } = scrim;
  const open = () => router.push(toHref(`/community/${communityId}/tournaments/${scrim.id}`));
  return (
    <TodayCard
      icon="game"
      kick={inIndia(texts.scrimKick(`${weekdayDay(startsAt, INDIA)}, ${clockFull(startsAt)}`), strings)}
      title={scrim.title}
      meta={texts.scrimLine(clockFull(roomOpensAt(scrim)))}
      bar={maxSquads > 0 ? squadsRegistered / maxSquads : undefined}
      barLine={texts.squadsIn(squadsRegistered, maxSquads)}
      actions={[
        { title: texts.seeDetails, onPress: open },
        { title: scrim.mySquad ? words.mySquad : texts.registerSquad, onPress: open, primary: true },
      ]}
    />
  );
}
