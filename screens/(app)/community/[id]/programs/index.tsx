/*
 * Lists a community's programs. Until useProgramContext reports ready, a skeleton stands in, so
 * ProgramList does not start with an unsettled creator flag or name.
 */
import { useProgramContext } from '@/features/programs/frame/useProgramContext';
import { ProgramList } from '@/features/programs/manage/programLists';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { SubPageSkeleton } from '@/shell/skeletons/SubPageSkeleton';

export default function ProgramsScreen() {
  const { id } = useCommunityParams();
  const { ready, creator, communityName } = useProgramContext();
  if (!ready) return <SubPageSkeleton />;
  return <ProgramList communityId={id} communityName={communityName} creator={creator} />;
}
