import { NewTournament } from '@/features/tournaments/run/TournamentForm';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { TeamPage } from '@/shell/frame/TeamOnly';

export default function NewTournamentScreen() {
  const { id, edit } = useCommunityParams();
  return (
    <TeamPage communityId={id}>
      <NewTournament communityId={id} editId={edit} />
    </TeamPage>
  );
}
