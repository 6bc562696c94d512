import type { Words } from '../frame/words';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { whoMay } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

interface Waiting {
  type: `moderation.${string}`;
  /** Who or what it is about, as written. */
  about: string;
  body: Words;
  lane: 'queue' | 'reports' | 'appeals';
  /** Only those who work in this group hear of it. */
  groupId?: string;
  /** Leaves out those of them who may not decide about this. */
  to?: (personId: string) => boolean;
}

/** Tells all who may decide that something waits for them. */
export function tellModerators(
  world: World,
  community: StoredCommunity,
  { type, about, body, lane, groupId, to = () => true }: Waiting,
) {
  for (const who of whoMay(community, 'moderation.review', groupId))
    if (to(who))
      notify(world, who, {
        type,
        title: asWritten(community.name, about),
        body,
        communityId: community.id,
        link: `/community/${community.id}/moderation-queue?tab=${lane}`,
      });
}
