import { NewOnPhone } from '@/features/tournaments/run/NewOnPhone';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { TeamPage } from '@/shell/frame/TeamOnly';

export default function NewTournament() {
  const { id, edit } = useCommunityParams();
  return (
    <TeamPage communityId={id}>
      <NewOnPhone communityId={id} editId={edit} />
    </TeamPage>
  );
}
