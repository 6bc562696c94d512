/*
 * Shows the staff consult rates for the community in the route.
 */
import { StaffRates } from '@/features/consults/manage/StaffRates';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ConsultRates() {
  return <StaffRates communityId={useCommunityParams().id} />;
}
