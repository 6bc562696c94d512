/*
 * Starts a new program behind CoachOnly, which supplies the community name. The optional kind from
 * the route becomes the starting kind.
 */
import { CoachOnly } from '@/features/programs/manage/CoachOnly';
import { NewProgram } from '@/features/programs/manage/NewProgram';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function NewProgramScreen() {
  const { id, kind } = useCommunityParams();
  return (
    <CoachOnly communityId={id}>
      {({ communityName }) => <NewProgram communityId={id} communityName={communityName} startKind={kind} />}
    </CoachOnly>
  );
}
