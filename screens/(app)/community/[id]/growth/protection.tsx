/*
 * Opens the protection page for the community in the route.
 */
import { Protection } from '@/features/growth/protection/Protection';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ProtectionRoute() {
  return <Protection communityId={useCommunityParams().id} />;
}
