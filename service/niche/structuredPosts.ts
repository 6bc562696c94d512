/*
 * Takes a structured post for a group and stores it as a message. The route checks the post and
 * its attachments, then derives the message's kind, text and payload from the post's type, and
 * only then asks whether it may be posted. Whoever is not staff can send photos only, and those
 * are stored with a hold.
 */
import type { MessageKind } from '@/contract/groupMessage';
import type { StructuredPayload } from '@/contract/structuredPosts';

import { checkAttachments } from '../chat/checkMessage';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { mustBeAllowedToPost, storeMessage } from '../chat/sendMessage';
import { isStaff, myGroup } from '../world/access';
import { checkStructuredPost } from './checkStructuredPost';

/**
 * These three types travel as text messages; their real type is still found in the payload.
 */
const kindOf = ({ type }: StructuredPayload): MessageKind =>
  type === 'activity' || type === 'review' || type === 'fix' ? 'text' : type;

function wordsOf(post: StructuredPayload) {
  if (post.type === 'photo') return post.caption ?? undefined;
  if (post.type === 'fix') return post.prompt;
  return post.type === 'horoscope' ? undefined : post.title;
}

on('POST /v1/communities/{communityId}/groups/{groupId}/posts/structured', ({ world, me, path, body }) => {
  const place = { world, ...myGroup(world, me, path) };
  const { post, attachments = [], paidPartnership, silent, scheduledAt, clientKey } = body;
  checkStructuredPost(post);
  checkAttachments(world, me, attachments);
  const ofTeam = isStaff(place.community, me.id);
  if (!ofTeam && post.type !== 'photo')
    refuse(403, 'group.posting_closed', 'Only the creator and the team post here');

  const photos = attachments.filter(({ kind }) => kind === 'image').map(({ assetId }) => assetId);
  // A photo needs at least one image. A look needs the very image that it names, so another
  // attached image does not satisfy it.
  if (
    (post.type === 'photo' && !photos.length) ||
    (post.type === 'look' && !photos.includes(post.imageAssetId))
  )
    refuseFields({ path: ['attachments'], code: 'too_small', origin: 'array', minimum: 1 });
  if (scheduledAt && Number.isNaN(Date.parse(scheduledAt)))
    refuseFields({ path: ['scheduledAt'], code: 'invalid_format', message: 'Invalid date' });

  // A photo's payload is built field by field, so a pick or approved that the sender put into the
  // post is not taken over. The other types are copied whole, and fixedAt follows the copy so that
  // a fix starts with null whatever was sent.
  const payload = {
    ...(post.type === 'photo'
      ? { type: post.type, caption: post.caption, pick: false, approved: ofTeam }
      : post),
    ...(post.type === 'fix' && { fixedAt: null }),
    ...(paidPartnership === true && { paidPartnership }),
  };
  const message = {
    kind: kindOf(post),
    body: wordsOf(post),
    payload,
    attachments,
    silent,
    scheduledAt,
    commentsEnabled: true,
    clientKey,
  };
  mustBeAllowedToPost(place, me, message);
  return storeMessage(place, me, message, null, { hold: !ofTeam });
});
