/*
 * Shows a tournament. The key resets local state when the route switches to a different
 * tournament.
 */
import { TournamentOnPhone } from '@/features/tournaments/play/TournamentOnPhone';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function TournamentScreen() {
  const { id, tournamentId = '' } = useCommunityParams();
  return <TournamentOnPhone key={tournamentId} communityId={id} tournamentId={tournamentId} />;
}
