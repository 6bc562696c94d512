/*
 * Shows a creator the groups whose price is still waiting and switches payments on for one of
 * them. Enabling moves the amount from waitingPricePaise to a real monthly price with a product of
 * its own, and with that the group leaves the list.
 */
import { openToWhoPaid } from '../communities/imports';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { groupBy, mustCreate } from '../world/access';

on('GET /v1/communities/{communityId}/niche/paid-pending', ({ world, me, path }) => ({
  groups: mustCreate(world, me, path.communityId).groups.flatMap(
    ({ id, name, waitingPricePaise, archivedAt }) =>
      waitingPricePaise && !archivedAt ? [{ groupId: id, name, pricePaise: waitingPricePaise }] : [],
  ),
}));

/** Asking twice does no harm: the first answer may have been lost. */
on('POST /v1/communities/{communityId}/niche/paid-pending/{groupId}/enable', ({ world, me, path }) => {
  const community = mustCreate(world, me, path.communityId);
  const group = groupBy(community, path.groupId);
  // Must stand before the next check: enabling deletes the waiting price, so a repeated request
  // would otherwise get a 404.
  if (group.price) return { ok: true };
  if (!group.waitingPricePaise) refuse(404, 'group.not_found', 'This group does not exist');
  if (!me.verified) refuse(403, 'creator.unverified', 'Verify yourself before you sell');
  group.price = { pricePaise: group.waitingPricePaise, interval: 'month' };
  group.productId = nextId();
  delete group.waitingPricePaise;
  openToWhoPaid(world, community, group.id);
  return { ok: true };
});
