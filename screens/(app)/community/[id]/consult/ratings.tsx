/*
 * Shows the staff view of consult ratings for the community in the route.
 */
import { StaffRatings } from '@/features/consults/manage/StaffRatings';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ConsultRatings() {
  return <StaffRatings communityId={useCommunityParams().id} />;
}
