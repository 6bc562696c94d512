import type { Subscription } from '@/contract/subscriptions';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import type { Strings } from '@/strings/Strings';

/** What becomes of all that a person has in a community. Until their plans are read, there may be some. */
export function leavingMeans(
  words: Strings['communityAbout']['leave'],
  { id, role }: Pick<MyCommunity, 'id' | 'role'>,
  plans?: Pick<Subscription, 'communityId'>[],
) {
  const mayHavePlan = !plans || plans.some(({ communityId }) => communityId === id);
  return [role !== 'member' && words.team, words.body, mayHavePlan && words.plans, words.stays]
    .filter(Boolean)
    .join(' ');
}
