/*
 * Shows the requests to join the community named in the route.
 */
import { JoinRequests } from '@/features/members/requests/JoinRequests';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function JoinRequestsRoute() {
  return <JoinRequests communityId={useCommunityParams().id} />;
}
