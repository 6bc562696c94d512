/*
 * Creates a tournament, or passes edit on as editId; tournamentId travels separately and may be
 * absent.
 */
import { NewOnPhone } from '@/features/tournaments/run/NewOnPhone';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function NewTournament() {
  const { id, edit, tournamentId } = useCommunityParams();
  return <NewOnPhone communityId={id} editId={edit} tournamentId={tournamentId} />;
}
