/*
 * Puts a reel out and tells the active members who may see it, either on request or once its
 * planned time has come. Requests call publishReel directly, while a pass each second sends due
 * reels through the same function.
 */
import { everySecond } from '../frame/everySecond';
import { notify } from '../people/notifications';
import { isStaff, personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { maySeeReel, reelsOf, type StoredReel } from './storedReels';

export function publishReel(world: World, community: StoredCommunity, reel: StoredReel, at = new Date()) {
  Object.assign(reel, { status: 'published', publishedAt: at.toISOString(), scheduledAt: undefined });
  if (!reel.notifyMembers) return;
  // Cleared as soon as it is used, so a reel taken back to draft and published again stays silent
  // unless the flag is set anew.
  reel.notifyMembers = false;
  const name = personBy(world, community.creatorId).displayName;
  // The first line of the caption, or the community's name if there is no caption or that line is
  // empty.
  const title = reel.caption?.split('\n', 1).join('') || community.name;
  for (const { personId, status } of community.members)
    if (status === 'active' && personId !== community.creatorId && maySeeReel(community, reel, personId))
      notify(world, personId, {
        type: 'community.reel',
        title: {
          en: `${community.name} · A new reel by ${name}`,
          hi: `${community.name} · ${name} की नई रील`,
        },
        body: { en: title, hi: title },
        communityId: community.id,
        link: `/reels?reelId=${reel.id}&communityId=${community.id}`,
      });
}

/** What can't go out at its hour is a draft again. So is what somebody had planned who is off the team by then. */
everySecond((world) => {
  const now = new Date().toISOString();
  for (const community of world.communities)
    for (const reel of reelsOf(community))
      if (reel.status === 'scheduled' && reel.scheduledAt && reel.scheduledAt <= now) {
        const { plannedBy = community.creatorId } = reel;
        // The planned time becomes publishedAt: a reel due at 10:00:00 and picked up at 10:00:01
        // is dated 10:00:00.
        if (community.communityStatus === 'active' && isStaff(community, plannedBy))
          publishReel(world, community, reel, new Date(reel.scheduledAt));
        else Object.assign(reel, { status: 'draft', scheduledAt: undefined });
      }
});
