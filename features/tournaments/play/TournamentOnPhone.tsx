/*
 * Loads one tournament and hands it to the view for running it or to the one for everybody else.
 * The top bar is built once, before the data is there, and every branch puts the same one on its
 * screen.
 */
import { useMay } from '@/core/communities/useMay';
import { useMine } from '@/core/communities/useMine';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { SubTop } from '@/kit/top/SubTop';
import { LoadFailed } from '@/shell/LoadFailed';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { usePaneBack } from '@/shell/usePaneBack';

import { TournamentRun } from '../run/TournamentRun';
import { useShareTournament } from '../useShareTournament';
import { TournamentPhone } from './TournamentPhone';
import { useTournament } from './useTournament';

interface TournamentOnPhoneProps {
  communityId: string;
  tournamentId: string;
}

/** A tournament: to enter, to play and to look back at. Its creator runs it here. */
export function TournamentOnPhone({ communityId, tournamentId }: TournamentOnPhoneProps) {
  const back = usePaneBack();
  const mine = useMine(communityId);
  const runsIt = useMay(communityId)('creator');
  const words = useStrings().tournaments;
  const share = useShareTournament(communityId);
  const { data: t, error, refetch } = useTournament(communityId, tournamentId);
  // Whoever does not run a completed cup gets "results" as the heading, and the cup's own title
  // moves to the subtitle in place of the game. False while nothing is loaded.
  const showsResults = t?.status === 'completed' && !runsIt;
  // Must cope with a missing `t`: the title falls back to the general word and the share button
  // stays away, as it does for a cancelled cup.
  const top = (
    <SubTop
      title={showsResults ? words.results : (t?.title ?? words.title)}
      pageName={t?.title}
      subtitle={dotted(showsResults ? t.title : t?.game, mine?.name)}
      onBack={back}
      right={
        t && t.status !== 'cancelled' ? (
          <TopButton kitIcon="shareArrow" label={words.share} onPress={() => void share(t)} />
        ) : null
      }
    />
  );
  // Data is asked for before the error, so a failed later read does not replace a page that can
  // still be shown.
  if (!t)
    return (
      <ProgramActionScreen top={top}>
        {error ? (
          <LoadFailed error={error} onBack={back} onRetry={() => void refetch()} />
        ) : (
          <SkeletonList variant="row" count={4} />
        )}
      </ProgramActionScreen>
    );
  return runsIt ? (
    <TournamentRun communityId={communityId} t={t} top={top} />
  ) : (
    <TournamentPhone communityId={communityId} t={t} top={top} />
  );
}
