/*
 * Changes a single message that already exists: edits, deletion, reactions, poll votes and pins.
 * Each handler finds the group through myGroup and then the message in it, changes the stored
 * object in place, and publishes an event on the group's channel. Editing and deleting need the
 * author or 'posts.manage', while pinning needs the team. Except for deletion, the answer is the
 * message as the caller sees it.
 */
import { refuse } from './frame/Refusal';
import { checkText } from './frame/checkField';
import { on } from './frame/on';
import { messageView } from './messageView';
import { announce } from './sendMessage';
import { isStaff, may, membershipOf, myGroup } from './world/access';
import { messageBy } from './world/posts';

const MESSAGE = '/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}';

on(`PATCH ${MESSAGE}`, ({ world, me, path, body }) => {
  const place = { world, ...myGroup(world, me, path) };
  const message = messageBy(place.group, path.messageId);
  if (message.authorId !== me.id && !may(place.community, me.id, 'posts.manage'))
    refuse(403, 'message.not_yours', 'Only the author can change this');
  const now = new Date().toISOString();
  // A field missing from the request stays as it is, while an empty text is stored as null. Only
  // text and payload count as an edit; the dates below leave editedAt alone.
  if (body.body !== undefined) Object.assign(message, { body: body.body || null, editedAt: now });
  if (body.payload !== undefined) Object.assign(message, { payload: body.payload, editedAt: now });
  if (body.archiveAt !== undefined) message.archiveAt = body.archiveAt;
  // Once a message is published, a new schedule is ignored.
  if (body.scheduledAt !== undefined && !message.publishedAt) message.scheduledAt = body.scheduledAt;
  // ISO strings in the same UTC form sort by time, so a schedule moved to now or earlier publishes
  // at once. A null schedule compares as false, and the message stays unpublished without any
  // event.
  if (!message.publishedAt && message.scheduledAt! <= now) {
    message.publishedAt = now;
    announce(place, message);
  } else if (message.publishedAt) {
    // The event goes to the whole group, so its view is built for no particular viewer; the
    // caller's own view is returned below.
    world.publish(`group:${path.groupId}`, {
      type: 'message.updated',
      message: messageView(place, message, null),
    });
  }
  return messageView(place, message, me);
});

on(`DELETE ${MESSAGE}`, ({ world, me, path }) => {
  const { community, group } = myGroup(world, me, path);
  const message = messageBy(group, path.messageId);
  if (message.authorId !== me.id && !may(community, me.id, 'posts.manage'))
    refuse(403, 'message.not_yours', 'Only the author can delete this');
  // Comments hang on their post by parentId and go with it.
  group.messages = group.messages.filter(({ id, parentId }) => id !== message.id && parentId !== message.id);
  world.publish(`group:${group.id}`, {
    type: 'message.deleted',
    messageId: message.id,
    parentId: message.parentId,
  });
  return { ok: true };
});

on(`POST ${MESSAGE}/reactions`, ({ world, me, path, body }) => {
  const place = { world, ...myGroup(world, me, path) };
  const message = messageBy(place.group, path.messageId);
  const emoji = checkText(body, 'emoji', { max: 16 });
  const entry = message.reactions.find((each) => each.emoji === emoji);
  // The same emoji sent twice is a toggle. Without an entry the optional chain gives undefined, so
  // this is true as well.
  const added = !entry?.personIds.includes(me.id);
  if (!entry) message.reactions.push({ emoji, personIds: [me.id] });
  else entry.personIds = added ? [...entry.personIds, me.id] : entry.personIds.filter((id) => id !== me.id);
  // An emoji whose last person took it back disappears instead of staying with a count of zero.
  message.reactions = message.reactions.filter(({ personIds }) => personIds.length);
  world.publish(`group:${path.groupId}`, {
    type: 'reaction.changed',
    messageId: message.id,
    membershipId: membershipOf(place.community, me.id)?.id ?? '',
    emoji,
    added,
  });
  return messageView(place, message, me);
});

on(`POST ${MESSAGE}/poll/vote`, ({ world, me, path, body }) => {
  const place = { world, ...myGroup(world, me, path) };
  const message = messageBy(place.group, path.messageId);
  const { poll } = message;
  // An option index out of range finds no voter list and is refused like a missing poll; an option
  // without votes has an empty list and passes.
  if (!poll?.voters[body.optionIndex]) return refuse(404, 'poll.not_found', 'This poll is no longer there');
  if (poll.closesAt && poll.closesAt <= new Date().toISOString())
    refuse(409, 'poll.closed', 'Voting has ended');
  // With voters [[a], [b], []], a vote by a for option 2 gives [[], [b], [a]], or [[a], [b], [a]]
  // if the poll is multiple. Voting again for the same option neither doubles the vote nor takes
  // it back.
  poll.voters = poll.voters.map((voters, option) => {
    const others = voters.filter((id) => id !== me.id);
    if (option === body.optionIndex) return [...others, me.id];
    return poll.multiple ? voters : others;
  });
  world.publish(`group:${path.groupId}`, {
    type: 'poll.voted',
    pollId: poll.id,
    counts: poll.voters.map(({ length }) => length),
  });
  return messageView(place, message, me);
});

on(`POST ${MESSAGE}/pin`, ({ world, me, path, body }) => {
  const place = { world, ...myGroup(world, me, path) };
  if (!isStaff(place.community, me.id)) refuse(403, 'staff.not_allowed', 'Only the team can pin posts');
  const message = messageBy(place.group, path.messageId);
  // The time of pinning also sorts the pinned posts in the feed, so pinning again moves a post to
  // the top.
  message.pinnedAt = body.pinned ? new Date().toISOString() : null;
  message.pinKind = body.pinned ? 'manual' : null;
  world.publish(`group:${path.groupId}`, { type: 'pin.changed', messageId: message.id, pinned: body.pinned });
  return messageView(place, message, me);
});
