/*
 * Renders the social page, scoped to the route's community.
 */
import { SocialPage } from '@/features/growth/social/SocialPage';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function SocialRoute() {
  return <SocialPage communityId={useCommunityParams().id} />;
}
