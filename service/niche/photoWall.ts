/*
 * Serves the photo wall of a group: one read that turns its photo messages into wall entries, and
 * actions that approve, reject or pick a photo. The wall has no store of its own, since the photos
 * are messages of the group and a pick is a flag in a message's payload. Approving and rejecting
 * go through the decisions of the moderation desk. Picking changes the message directly, publishes
 * it to the group, and is refused until the photo is approved.
 */
import type { WallPhoto } from '@/contract/photoWall';
import { messageView, type Place } from '../chat/messageView';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { decisionsOf } from '../desk/decisions';
import { reviewPost } from '../desk/review';
import { covers, groupBy, managedGroup, may, mayManage, mayRead, mySide } from '../world/access';
import { shownName } from '../world/names';
import type { Person } from '../world/Person';
import { messageBy } from '../world/posts';
import { isSeenBy } from '../world/seenMessage';
import type { StoredMessage } from '../world/StoredMessage';
import type { World } from '../world/World';

const PHOTO = '/v1/communities/{communityId}/groups/{groupId}/photos';

/**
 * The first image gives the entry its asset and size, and the others only add their ids: images A,
 * B and C become assetId A and furtherIds B and C. Without an image those three fields are null.
 * Reactions are counted by person, so one with 3 people and one with 2 make 5.
 */
function photoView(place: Place, message: StoredMessage, me: Person): WallPhoto {
  const [image, ...further] = message.attachments.filter(({ kind }) => kind === 'image');
  return {
    id: message.id,
    assetId: image?.assetId ?? null,
    width: image?.width ?? null,
    height: image?.height ?? null,
    furtherIds: further.map(({ assetId }) => assetId),
    caption: message.body,
    alias: shownName(place.world, place.community, place.group, message, me),
    reactionCount: message.reactions.reduce((sum, { personIds }) => sum + personIds.length, 0),
    approved: message.moderationStatus === 'approved',
    pick: message.payload?.pick === true,
  };
}

on(`GET ${PHOTO}`, ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  const group = groupBy(community, path.groupId);
  // Both checks must hold. With only one of them a person falls back to the ordinary reading rule
  // and sees no pending photos of others.
  const reviews = may(community, me.id, 'moderation.review') && covers(community, me.id, group.id);
  if (!reviews && !mayRead(community, group, me.id))
    refuse(403, 'group.not_member', 'Join the group to read it');
  const photos = group.messages
    .filter(({ kind, parentId }) => kind === 'photo' && !parentId)
    .filter((message) => isSeenBy({ community, group }, message, me))
    .filter((message) => reviews || message.moderationStatus === 'approved' || message.authorId === me.id)
    .map((message) => photoView({ world, community, group }, message, me))
    .toReversed();
  // This counts within what the reader was given, so for someone who does not review it is the
  // number of their own photos that are not approved.
  return { photos, pendingCount: photos.filter(({ approved }) => !approved).length };
});

/** The same decision as in the moderation queue: whoever comes second is told so. */
function decide(
  world: World,
  me: Person,
  path: { communityId: string; messageId: string },
  outcome: 'approve' | 'remove',
  instead?: 'remove',
) {
  const community = mayManage(world, me, path.communityId, 'moderation.review');
  const made = decisionsOf(community).filter(({ subjectId }) => subjectId === path.messageId);
  // A hold is preferred even if another decision stands after it in the list; only without one
  // does the last decision count.
  const decision = made.findLast(({ action }) => action === 'hold') ?? made.at(-1);
  reviewPost(world, community, me, { decisionId: decision?.id ?? '', outcome, instead });
  return { ok: true } as const;
}

on(`POST ${PHOTO}/{messageId}/approve`, ({ world, me, path, body }) =>
  decide(world, me, path, 'approve', body?.instead === 'remove' ? 'remove' : undefined),
);
on(`POST ${PHOTO}/{messageId}/reject`, ({ world, me, path }) => decide(world, me, path, 'remove'));

on(`PUT ${PHOTO}/{messageId}/pick`, ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'moderation.review');
  const group = managedGroup(community, me, path.groupId);
  const message = messageBy(group, path.messageId);
  if (message.kind !== 'photo' || message.moderationStatus !== 'approved')
    refuse(409, 'photo.not_approved', 'Approve the photo first');
  // The spread keeps the rest of the payload. Whatever is not exactly true clears the pick, so one
  // route both sets and removes it.
  message.payload = { ...message.payload, pick: body.pick === true };
  // The view is built with null in place of a person, because the same event goes out on the
  // channel of the whole group.
  const updated = messageView({ world, community, group }, message, null);
  world.publish(`group:${group.id}`, { type: 'message.updated', message: updated }, message.hiddenFor);
  return { ok: true } as const;
});
