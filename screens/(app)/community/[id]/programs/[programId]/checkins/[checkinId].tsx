/*
 * Shows one check-in by its id. The programId in the path is not passed on.
 */
import { MemberCheckin } from '@/features/programs/checkins/MemberCheckin';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function MyCheckinScreen() {
  const { id, checkinId = '' } = useCommunityParams();
  return <MemberCheckin communityId={id} checkinId={checkinId} />;
}
