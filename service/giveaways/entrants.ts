/*
 * Narrows the entries that entriesOf counts to people in the giveaway's present group, whatever
 * its status, and sends one person a notification that links to the giveaway's page.
 */
import { type Words, asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { groupMember } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { entriesOf } from './giveaways';
import type { StoredGiveaway } from './storedGiveaways';

/** Entries as they count: whoever has left the group since is out. */
export function presentEntries(world: World, community: StoredCommunity, giveaway: StoredGiveaway) {
  const group = community.groups.find(({ id }) => id === giveaway.groupId);
  // If the group is gone, the filter drops everybody and the map is empty. Groups in which the
  // post stood earlier don't count here.
  return new Map(
    [...entriesOf(world, community, giveaway)].filter(([who]) => group && groupMember(group, who)),
  );
}

export const tellOfGiveaway = (
  world: World,
  community: StoredCommunity,
  { id, title }: StoredGiveaway,
  who: string,
  body: Words,
) =>
  notify(world, who, {
    type: 'giveaway.drawn',
    title: asWritten(title),
    body,
    communityId: community.id,
    link: `/community/${community.id}/growth/giveaways/${id}`,
  });
