import { threadsOf } from '../direct/dmThreads';
import { isRefused } from '../frame/Refusal';
import { mySession } from '../video/live';
import { may, mayRead, personBy } from '../world/access';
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
  if (kind === 'live') return !isRefused(() => mySession(world, personBy(world, personId), id!));
  return false;
}
