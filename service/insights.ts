/*
 * Counts what waits for the team of a community: items held for review, pending requests to join
 * and threads with an open priority question. Whoever is not staff is refused before anything is
 * counted.
 */
import { openQuestion, threadsOf } from './dmThreads';
import { on } from './frame/on';
import { refuse } from './frame/Refusal';
import { pendingRequests } from './joinRequests';
import { heldItems } from './moderation';
import { communityBy, isStaff } from './world/access';

on('GET /v1/communities/{communityId}/insights/today', ({ world, me, path }) => {
  const community = communityBy(world, path.communityId);
  if (!isStaff(community, me.id)) refuse(403, 'staff.not_allowed', 'Only the team can see this');
  return {
    heldForReview: heldItems(world, community).length,
    pendingJoinRequests: pendingRequests(world, community).length,
    inbox: { priorityOpen: threadsOf(community).filter(openQuestion).length },
  };
});
