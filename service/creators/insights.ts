import { openQuestion, threadsOf } from '../direct/dmThreads';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { pendingRequests } from '../groups/joinRequests';
import { heldItems } from '../communities/moderation';
import { ledgerOf } from '../money/ledger';
import { joinsBetween } from './summaries';
import { communityBy, isStaff } from '../world/access';
import { moment } from '../world/clock';

on('GET /v1/communities/{communityId}/insights/today', ({ world, me, path }) => {
  const community = communityBy(world, path.communityId);
  if (!isStaff(community, me.id)) refuse(403, 'staff.not_allowed', 'Only the team can see this');
  const midnight = moment('0d 00:00');
  const netPaise = ledgerOf(world)
    .filter(
      (line) =>
        line.communityId === community.id &&
        line.occurredAt >= midnight &&
        ['sale', 'refund'].includes(line.kind),
    )
    .reduce((sum, line) => sum + line.availablePaise + line.heldPaise, 0);
  return {
    joinsToday: joinsBetween(community, midnight, moment('+1d 00:00')),
    ...(community.creatorId === me.id && { salesToday: { netPaise } }),
    heldForReview: heldItems(world, community, me).length,
    pendingJoinRequests: pendingRequests(world, community, me).length,
    inbox: { priorityOpen: threadsOf(community).filter(openQuestion).length },
  };
});
