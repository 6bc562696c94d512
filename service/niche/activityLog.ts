/*
 * Remembers who has marked a post as done, and lets a person read, set or remove their own mark.
 * All three routes get the same set of person ids from doersOf, which first finds the post and
 * checks that the person may read it.
 */
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { mayRead, mySide } from '../world/access';
import type { Person } from '../world/Person';
import { seenMessage } from '../world/seenMessage';
import type { StoredMessage } from '../world/StoredMessage';
import type { World } from '../world/World';

const doneBy = keptFor((_post: StoredMessage) => new Set<string>());

/** Any post can be done: older activities are plain texts. */
function doersOf(world: World, me: Person, path: { communityId: string; messageId: string }) {
  const community = mySide(world, me, path.communityId);
  // The path names no group, so all groups of the community are searched. A missing post and one
  // in a group that the person may not read get the same 404.
  const group = community.groups.find(({ messages }) => messages.some(({ id }) => id === path.messageId));
  if (!group || !mayRead(community, group, me.id))
    refuse(404, 'message.not_found', 'This message is no longer there');
  return doneBy(seenMessage({ community, group }, path.messageId, me));
}

on('GET /v1/communities/{communityId}/activities/{messageId}/done', ({ world, me, path }) => ({
  done: doersOf(world, me, path).has(me.id),
}));

on('PUT /v1/communities/{communityId}/activities/{messageId}/done', ({ world, me, path }) => {
  // In a set, a repeated request changes nothing.
  doersOf(world, me, path).add(me.id);
  return { done: true };
});

on('DELETE /v1/communities/{communityId}/activities/{messageId}/done', ({ world, me, path }) => {
  doersOf(world, me, path).delete(me.id);
  return { done: false };
});
