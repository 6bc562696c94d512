/*
 * Lists the summary weeks of the community in the route.
 */
import { SummaryWeeks } from '@/features/growth/community/summary/SummaryWeeks';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function Weeks() {
  return <SummaryWeeks communityId={useCommunityParams().id} />;
}
