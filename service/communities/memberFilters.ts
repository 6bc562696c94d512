import type { CommunityMember, MemberFilter } from '@/contract/members';
import { holdsWords } from '@/contract/agreed/holdsWords';
import { isLive, type StoredSubscription, subscriptionsOf } from '../money/storedSubscriptions';
import { quietMembers } from '../team/atRisk';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

const DAY = 86_400_000;

/** When the access of a plan that no longer renews ends. */
const accessEnd = (plan: StoredSubscription) =>
  plan.accessUntil ??
  plan.graceEndsAt ??
  (plan.cancelAtPeriodEnd || plan.imported ? plan.currentPeriodEnd : null);

function membersBy(world: World, community: StoredCommunity, filter: MemberFilter | undefined) {
  if (filter === 'quiet') {
    const quiet = new Set(quietMembers(world, community).map(({ membershipId }) => membershipId));
    return ({ membershipId }: CommunityMember) => quiet.has(membershipId);
  }
  if (filter === 'expiring') {
    const soon = Date.now() + 7 * DAY;
    const ending = subscriptionsOf(world).filter((plan) => {
      const isOpen = plan.communityId === community.id && isLive(plan) && !plan.isClosed;
      const end = isOpen && accessEnd(plan);
      return end && Date.parse(end) <= soon;
    });
    const buyers = new Set(ending.map(({ buyerId }) => buyerId));
    const ids = new Set(community.members.filter((one) => buyers.has(one.personId)).map(({ id }) => id));
    return ({ membershipId, status }: CommunityMember) => status === 'active' && ids.has(membershipId);
  }
  return ({ status, paying, joinedAt }: CommunityMember) => {
    if (filter === 'muted') return status === 'muted';
    if (filter === 'banned') return status === 'banned' || status === 'removed';
    if (filter === 'held') return status !== 'active';
    if (filter === 'paying') return paying;
    return filter !== 'fresh' || Date.parse(joinedAt) >= Date.now() - 30 * DAY;
  };
}

/** The test for a list that is asked for some members, or for part of a name. */
export function passesFilter(
  world: World,
  community: StoredCommunity,
  { filter, q = '', membershipId }: { filter?: string; q?: string; membershipId?: string },
) {
  const isAmong = membersBy(world, community, filter as MemberFilter | undefined);
  return (member: CommunityMember) =>
    isAmong(member) &&
    (!membershipId || member.membershipId === membershipId) &&
    holdsWords([member.displayName, member.alias], q);
}
