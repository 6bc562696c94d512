/*
 * Shows the check-in form once MyProgressLoader calls its child function. The loader supplies
 * program, progress and context, while the community id comes from the route.
 */
import { CheckinForm } from '@/features/programs/checkins/CheckinForm';
import { MyProgressLoader } from '@/features/programs/checkins/MyProgressLoader';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function CheckinScreen() {
  const { id, programId = '' } = useCommunityParams();
  return (
    <MyProgressLoader communityId={id} programId={programId} page="checkin">
      {(program, progress, context) => (
        <CheckinForm communityId={id} program={program} progress={progress} context={context} />
      )}
    </MyProgressLoader>
  );
}
