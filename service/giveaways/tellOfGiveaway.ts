/*
 * Sends one person a notification about a giveaway, with its title as heading and a link to its
 * page. The caller supplies the text, for example that the prize has changed.
 */
import { type Words, asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import type { StoredGiveaway } from './storedGiveaways';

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
