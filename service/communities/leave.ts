import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { takeOut } from './members';
import { isLive, subscriptionsOf } from '../money/storedSubscriptions';
import { membershipOf, mySide } from '../world/access';

/** Plans stop renewing, but for those of Google Play: only their buyer can end them, there. */
on('POST /v1/communities/{communityId}/leave', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  if (community.creatorId === me.id)
    refuse(409, 'creator.cannot_leave', 'You cannot leave a community that you run');
  const membership = membershipOf(community, me.id);
  if (membership) membership.status = 'left';
  takeOut(community, me.id);
  for (const plan of subscriptionsOf(world))
    if (plan.buyerId === me.id && plan.communityId === community.id && isLive(plan) && plan.route !== 'store')
      Object.assign(plan, { cancelAtPeriodEnd: true, pendingChange: null, saveOffer: null });
  return { ok: true };
});
