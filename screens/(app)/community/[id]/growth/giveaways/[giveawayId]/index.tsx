/*
 * Shows a single giveaway, keyed by its id so another giveaway starts with fresh state.
 */
import { GiveawayView } from '@/features/growth/community/giveaways/GiveawayView';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function Giveaway() {
  const { id, giveawayId = '' } = useCommunityParams();
  return <GiveawayView key={giveawayId} communityId={id} giveawayId={giveawayId} />;
}
