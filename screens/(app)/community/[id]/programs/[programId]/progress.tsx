/*
 * Shows a member's progress in a program. Like the check-in route, it waits for MyProgressLoader
 * to hand over program, progress and context, but asks with page set to progress.
 */
import { MyProgressLoader } from '@/features/programs/checkins/MyProgressLoader';
import { ProgressView } from '@/features/programs/progress/ProgressView';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ProgramProgressScreen() {
  const { id, programId = '' } = useCommunityParams();
  return (
    <MyProgressLoader communityId={id} programId={programId} page="progress">
      {(program, progress, context) => (
        <ProgressView communityId={id} program={program} progress={progress} context={context} />
      )}
    </MyProgressLoader>
  );
}
