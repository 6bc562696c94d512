import type { Test } from '@/contract/tests';
import type { Tournament } from '@/contract/tournaments';
import { useTimely } from '@/core/clock/useTimely';
import { dayMonth, INDIA } from '@/core/format/dates/dayWords';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { clockInIndia } from '@/features/batches/dateWords';
import { isRegistrationOpen } from '@/features/tournaments/tournamentRules';
import { KitTile } from '@/kit/cards/KitTile';
import { Tag } from '@/kit/marks/Tag';

import { amountOf } from '../buyWords';
import { useCommunityPages } from '../useCommunityPages';
import { MetaWords, OfferRow, Under } from './OfferRow';

interface ScrimRowProps {
  communityId: string;
  tournament: Pick<
    Tournament,
    | 'id'
    | 'title'
    | 'game'
    | 'format'
    | 'startsAt'
    | 'registrationClosesAt'
    | 'status'
    | 'entryFeePaise'
    | 'spotsLeft'
    | 'maxSquads'
    | 'squadsRegistered'
    | 'mySquad'
  >;
}

export function ScrimRow({ communityId, tournament }: ScrimRowProps) {
  const strings = useStrings();
  const { nicheB, lightKinds } = strings;
  const go = useCommunityPages(communityId);
  const { id, title, game, format, startsAt, mySquad, maxSquads, squadsRegistered } = tournament;
  const takesSquads = useTimely((now) => isRegistrationOpen(tournament, now));
  const isOpen = !mySquad && takesSquads && tournament.spotsLeft > 0;
  const start = mySquad
    ? `${dayMonth(startsAt, INDIA)}, ${clockInIndia(startsAt, strings)}`
    : dayMonth(startsAt, INDIA);
  const fee = amountOf(tournament.entryFeePaise);
  return (
    <OfferRow
      leading={<KitTile icon={mySquad ? 'game' : 'trophy'} size={44} />}
      title={title}
      cut="meta"
      meta={dotted(game, lightKinds.tournament.format[format], start)}
      under={
        <Under value={maxSquads > 0 ? squadsRegistered / maxSquads : 0}>
          {mySquad ? (
            <Tag tone="mint" label={nicheB.tournament.youreIn} />
          ) : (
            <>
              <MetaWords>{nicheB.buyRows.squads(squadsRegistered, maxSquads)}</MetaWords>
              <Tag tone={fee ? 'plain' : 'mint'} label={fee ?? lightKinds.tournament.freeEntry} />
            </>
          )}
        </Under>
      }
      mini={isOpen ? nicheB.tournament.register : undefined}
      chevron={!isOpen}
      onPress={() => go(`tournaments/${id}`)}
    />
  );
}

interface TestRowProps {
  communityId: string;
  test: Pick<Test, 'id' | 'title' | 'questionCount' | 'durationS' | 'state' | 'attempted'>;
}

export function TestRow({ communityId, test }: TestRowProps) {
  const { nicheB, community } = useStrings();
  const go = useCommunityPages(communityId);
  return (
    <OfferRow
      leading={<KitTile icon="file" size={44} />}
      title={test.title}
      meta={nicheB.buyRows.testLine(test.questionCount, Math.round(test.durationS / 60))}
      mini={community.buy.verbs[test.state === 'open' && !test.attempted ? 'start' : 'open']}
      onPress={() => go(`tests/${test.id}`)}
    />
  );
}
