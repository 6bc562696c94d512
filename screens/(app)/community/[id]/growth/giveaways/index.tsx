/*
 * Renders the giveaways tool for the community in the route.
 */
import { GiveawaysTool } from '@/features/growth/community/giveaways/GiveawaysTool';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function Giveaways() {
  return <GiveawaysTool communityId={useCommunityParams().id} />;
}
