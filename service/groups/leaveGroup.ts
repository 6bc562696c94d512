import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { isLive, subscriptionsOf } from '../money/storedSubscriptions';
import { cancelPlan } from '../purchases/planActions';
import { groupBy, groupMember, isStaff, mySide } from '../world/access';
import { groupView } from './groups';
import { forgetRemovals } from './joinRequests';

/** Whoever pays for the group stays until the day that is paid for. Everybody else is out at once. */
on('POST /v1/communities/{communityId}/groups/{groupId}/leave', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  const group = groupBy(community, path.groupId);
  if (isStaff(community, me.id)) refuse(409, 'group.team_stays', 'The team is in every group');
  const plan = subscriptionsOf(world).find(
    (each) =>
      each.buyerId === me.id && each.group?.id === group.id && each.status !== 'pending' && isLive(each),
  );
  if (plan) cancelPlan(world, me, plan.id);
  // A plan that has closed does not hold who is in by another way.
  if (!plan || plan.isClosed) {
    if (groupMember(group, me.id)) forgetRemovals(group, me.id);
    group.members = group.members.filter(({ personId }) => personId !== me.id);
  }
  return groupView(world, community, group, me);
});
