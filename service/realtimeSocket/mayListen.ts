import { threadsOf } from '../direct/dmThreads';
import { liveSessionsOf, mayWatch } from '../video/storedLive';
import { isStaff, may, mayRead, membershipOf } from '../world/access';
import type { World } from '../world/World';

/** Whether a person may hear what is said on a channel. Asked at every publication, so leaving a group ends it. */
export function mayListen(world: World, personId: string, channel: string): boolean {
  const [kind, id] = channel.split(':');
  if (kind === 'user') return id === personId;
  if (kind === 'group')
    return world.communities.some((community) =>
      community.groups.some((group) => group.id === id && mayRead(community, group, personId)),
    );
  if (kind === 'dm')
    return world.communities.some((community) => {
      const thread = threadsOf(community).find((each) => each.id === id);
      return thread && (thread.memberId === personId || may(community, personId, 'inbox.manage'));
    });
  if (kind === 'live')
    return world.communities.some(
      (community) =>
        (membershipOf(community, personId) || isStaff(community, personId)) &&
        liveSessionsOf(community).some(
          (session) => session.id === id && mayWatch(community, session, personId),
        ),
    );
  return false;
}
