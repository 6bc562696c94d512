/*
 * Shows the social queue belonging to the community in the route.
 */
import { SocialQueue } from '@/features/growth/social/SocialQueue';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function SocialQueueRoute() {
  return <SocialQueue communityId={useCommunityParams().id} />;
}
