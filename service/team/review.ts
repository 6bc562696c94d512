/*
 * Lets the team decide about a post that was held back. The decision is found among the held
 * items, and through it the group and the stored message. Approval marks the post and announces
 * it, while removal takes it out of the group. Either way the open chats and the writer hear of
 * it, and the decision is closed last.
 */
import { checkOneOf } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { messageView } from '../chat/messageView';
import { heldItems } from '../communities/moderation';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { announce } from '../chat/sendMessage';
import { managedGroup, mayManage } from '../world/access';
import { messageBy } from '../world/posts';

on(
  'POST /v1/communities/{communityId}/moderation/decisions/{decisionId}/review',
  ({ world, me, path, body }) => {
    const community = mayManage(world, me, path.communityId, 'moderation.review');
    const approved = checkOneOf(body, 'outcome', ['approve', 'remove']) === 'approve';
    // Once a decision is no longer among the held items, a second try ends in the conflict below.
    const held = heldItems(world, community, me).find(({ decision }) => decision.id === path.decisionId);
    if (!held?.message) return refuse(409, 'decision.reviewed', 'This post was decided already');
    // The right to review is not enough by itself: the person must also manage the group that the
    // post stands in.
    const group = managedGroup(community, me, held.message.groupId);
    const message = messageBy(group, held.message.id);
    const place = { world, community, group };
    const channel = `group:${group.id}` as const;
    if (approved) {
      // The new status has to be set before the post is announced and shown, since both work from
      // this same object.
      Object.assign(message, { moderationStatus: 'approved', moderationNote: null });
      announce(place, message);
      // Its writer and the team have the post already, marked as held.
      const updated = { type: 'message.updated', message: messageView(place, message, null) } as const;
      world.publish(channel, updated, message.hiddenFor);
    } else {
      // Comments go with their post, as they would otherwise point to a parent that is gone.
      group.messages = group.messages.filter(
        ({ id, parentId }) => id !== message.id && parentId !== message.id,
      );
      world.publish(channel, { type: 'message.deleted', messageId: message.id, parentId: message.parentId });
    }
    // The message object outlives its place in the list, so its writer can still be told after a
    // removal.
    notify(world, message.authorId, {
      type: approved ? 'moderation.approved' : 'moderation.removed',
      title: asWritten(community.name, group.name),
      body: approved ? 'Your post is up now' : 'The team removed your post',
      communityId: community.id,
      link: `/community/${community.id}/groups/${group.id}`,
    });
    return Object.assign(held.decision, { action: approved ? 'allow' : 'remove', decidedBy: 'human' });
  },
);
