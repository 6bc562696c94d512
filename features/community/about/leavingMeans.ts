import type { Subscription } from '@/contract/subscriptions';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import type { Strings } from '@/strings/Strings';

/** What becomes of all that a person has in a community. Until their plans are read, there may be some. */
export function leavingMeans(
  words: Strings['communityAbout']['leave'],
  { id, role }: Pick<MyCommunity, 'id' | 'role'>,
  plans?: Pick<Subscription, 'communityId' | 'route'>[],
) {
  const mayHavePlan = (isStore: boolean) =>
    !plans || plans.some((plan) => plan.communityId === id && (plan.route === 'store') === isStore);
  return [
    role !== 'member' && words.team,
    words.body,
    mayHavePlan(false) && words.plans,
    mayHavePlan(true) && words.storePlan,
    words.stays,
  ]
    .filter(Boolean)
    .join(' ');
}
