import { keptFor } from '../frame/keptFor';
import type { StoredCommunity } from '../world/StoredCommunity';

const CHANNELS = ['search', 'link', 'link', 'share'];

/** The channel that brought each member; those of the demo world came by turns through all of them. */
export const joinSourcesOf = keptFor(
  ({ members }: StoredCommunity) =>
    new Map(members.map(({ personId }, at) => [personId, CHANNELS[at % CHANNELS.length]!])),
);
