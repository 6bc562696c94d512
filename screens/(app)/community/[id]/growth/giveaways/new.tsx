/*
 * Starts a new giveaway, forwarding the optional 'at' value from the link.
 */
import { NewGiveaway } from '@/features/growth/community/giveaways/NewGiveaway';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function NewGiveawayRoute() {
  const { id, at } = useCommunityParams();
  return <NewGiveaway communityId={id} at={at} />;
}
