import type { IncludedGroupPick, IncludedGroups } from '@/contract/includedGroups';
import { sebiOf } from '../verification/storedCredentials';
import { hasCome } from '../frame/indiaDays';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { endGrants, groupsLost, letBuyerIn, type SoldProduct, soldProduct } from '../money/bought';
import { isStaff, mayManage, mySide, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

/** Nobody pays for a group that has ended; the team's form keeps it. */
function shown(
  community: StoredCommunity,
  { included, startsAt }: SoldProduct,
  { id: readerId }: Person,
): IncludedGroups {
  const groups = included.flatMap((pick) => {
    const group = community.groups.find(({ id }) => id === pick.groupId);
    if (!group || (group.archivedAt && !isStaff(community, readerId))) return [];
    return { ...pick, name: group.name, type: group.type };
  });
  // Whoever buys after the start has all days from then on.
  return { groups, startsAt: hasCome(startsAt) ? null : startsAt };
}

/** Refuses a group that cannot come with a purchase. */
function checkGroup(world: World, community: StoredCommunity, { groupId }: IncludedGroupPick) {
  const group = community.groups.find(({ id }) => id === groupId);
  if (!group || group.archivedAt || (group.type !== 'premium' && group.joinMode !== 'invite'))
    refuse(422, 'included_groups.not_allowed', 'Only premium or invite-only groups of this community');
  if (group.access.liveAdvice && !sebiOf(personBy(world, community.creatorId)))
    refuse(403, 'included_groups.sebi_required', 'Live advice needs a SEBI registration');
}

function checkDays({ accessDays }: IncludedGroupPick) {
  if (accessDays !== null && !(Number.isInteger(accessDays) && accessDays >= 1 && accessDays <= 3650))
    refuse(422, 'included_groups.days', 'Access lasts 1 to 3650 days');
}

/** The creator has taken a group out of what they have paid for. */
export function tellOfLosses(
  world: World,
  community: StoredCommunity,
  losses: ReturnType<typeof groupsLost>,
) {
  for (const { group, who } of losses)
    notify(world, who, {
      type: 'group.access_ends',
      title: asWritten(community.name, group.name),
      body: 'This group no longer comes with your purchase, so it is closed to you now. Ask the creator about it.',
      communityId: community.id,
      link: `/community/${community.id}/groups/${group.id}`,
    });
}

on('GET /v1/communities/{communityId}/products/{productId}/included-groups', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  return shown(community, soldProduct(community, path.productId), me);
});

on('PUT /v1/communities/{communityId}/products/{productId}/included-groups', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  if (!Array.isArray(body?.groups)) refuse(422, 'validation.failed', 'Send a list of groups');
  const picks = body.groups.map(({ groupId, accessDays }) => ({ groupId, accessDays }));
  picks.forEach(checkDays);
  const product = soldProduct(community, path.productId);
  const added = picks.filter((pick) => !product.included.some(({ groupId }) => groupId === pick.groupId));
  // What came with it before may stay, whatever has become of the group's door since.
  for (const pick of added) checkGroup(world, community, pick);

  const stays = ({ groupId }: { groupId: string }) => picks.some((pick) => pick.groupId === groupId);
  const ending = product.grants.filter((grant) => !stays(grant));
  const losses = groupsLost(world, community, ending);
  const losers = new Set(losses.map(({ who }) => who));
  if (losers.size && !body.confirmRemoval)
    refuse(409, 'included_groups.buyers_lose', 'Buyers would lose a group', { buyers: losers.size });

  endGrants(world, community, product, (grant) => !stays(grant));
  tellOfLosses(world, community, losses);
  product.included = picks;
  if (body.backfill) {
    const { backfillGroupIds: ids } = body;
    const opened = ids ? picks.filter(({ groupId }) => ids.includes(groupId)) : picks;
    const now = new Date().toISOString();
    for (const buyer of product.buyers) letBuyerIn(community, product, buyer, opened, now);
  }
  const isOutside = ({ personId }: { personId: string }) =>
    added.some(({ groupId }) => {
      const group = community.groups.find(({ id }) => id === groupId)!;
      return !group.members.some((member) => member.personId === personId);
    });
  const outside = new Set(product.buyers.filter(isOutside).map(({ personId }) => personId));
  return { ...shown(community, product, me), earlierBuyers: outside.size };
});
