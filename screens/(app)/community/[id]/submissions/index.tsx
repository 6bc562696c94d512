/*
 * Shows the queue of submissions to review in a community.
 */
import { ReviewQueue } from '@/features/tasks/review/ReviewQueue';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function SubmissionsScreen() {
  return <ReviewQueue communityId={useCommunityParams().id} />;
}
