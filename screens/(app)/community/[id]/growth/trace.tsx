/*
 * Opens the member trace tool for the route's community.
 */
import { MemberTrace } from '@/features/members/trace/MemberTrace';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function MemberTraceRoute() {
  return <MemberTrace communityId={useCommunityParams().id} />;
}
