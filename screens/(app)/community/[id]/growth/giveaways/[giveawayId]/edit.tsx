/*
 * Edits one giveaway, remounting for each giveaway id; a missing id is passed as an empty string.
 */
import { EditGiveaway } from '@/features/growth/community/giveaways/EditGiveaway';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function EditGiveawayRoute() {
  const { id, giveawayId = '' } = useCommunityParams();
  return <EditGiveaway key={giveawayId} communityId={id} giveawayId={giveawayId} />;
}
