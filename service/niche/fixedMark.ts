/*
 * Lets the person whose question a fix answers say that it works, or take that back. Both routes
 * go through mark, which differs only in the time or null that it stores, and then publishes the
 * changed message to the group.
 */
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { messageView } from '../chat/messageView';
import { myGroup } from '../world/access';
import type { Person } from '../world/Person';
import { seenMessage } from '../world/seenMessage';
import type { World } from '../world/World';

type PostPath = Record<'communityId' | 'groupId' | 'messageId', string>;

function mark(world: World, me: Person, path: PostPath, fixedAt: string | null) {
  const place = { world, ...myGroup(world, me, path) };
  const fix = seenMessage(place, path.messageId, me);
  // A fix points to its question by id. If that message is not in the group, asked is undefined
  // and the check below refuses everyone.
  const asked = place.group.messages.find(({ id }) => id === fix.payload?.forMessageId);
  if (fix.payload?.type !== 'fix' || asked?.authorId !== me.id)
    refuse(403, 'fix.not_asker', 'Only the person who asked can mark this fix');
  fix.payload = { ...fix.payload, fixedAt };
  // The channel belongs to the whole group, so the view is built with null and not for the person
  // who marked it.
  world.publish(`group:${path.groupId}`, { type: 'message.updated', message: messageView(place, fix, null) });
  return { fixedAt };
}

on('PUT /v1/communities/{communityId}/groups/{groupId}/posts/{messageId}/fixed', ({ world, me, path }) =>
  mark(world, me, path, new Date().toISOString()),
);

on('DELETE /v1/communities/{communityId}/groups/{groupId}/posts/{messageId}/fixed', ({ world, me, path }) =>
  mark(world, me, path, null),
);
