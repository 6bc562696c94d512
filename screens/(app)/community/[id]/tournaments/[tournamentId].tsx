import { TournamentPage } from '@/features/tournaments/play/TournamentPage';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function TournamentScreen() {
  const { id, tournamentId = '' } = useCommunityParams();
  return <TournamentPage key={tournamentId} communityId={id} tournamentId={tournamentId} />;
}
