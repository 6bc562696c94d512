/*
 * Shows the check-in review inside CoachOnly, which supplies the community name through its render
 * function, so the review is built when that function is called.
 */
import { CheckinReview } from '@/features/programs/checkins/Inbox';
import { CoachOnly } from '@/features/programs/manage/CoachOnly';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function CheckinReviewScreen() {
  const { id } = useCommunityParams();
  return (
    <CoachOnly communityId={id}>
      {({ communityName }) => <CheckinReview communityId={id} communityName={communityName} />}
    </CoachOnly>
  );
}
