/*
 * Handles what happens to a message once it exists: editing, archiving, replanning, deleting,
 * reactions, poll votes and pins. Each route finds the caller's community and group through
 * myGroup, checks rights and input, changes the stored message in place and, where others must
 * learn of it, publishes an event to the group. Editing, reactions, votes and pins answer with the
 * message as the caller sees it, deletion with a plain ok. An edit can also send an approved
 * message back to be held, and a reaction can pin one.
 */
import { correctedPayload } from '../alertPosts/correctedPayload';
import { tellOfCorrection } from '../alertPosts/marketNotes';
import { tellOfRemoval } from '../alertPosts/tellOfRemoval';
import { correctDay } from '../challenges/correctDay';
import { refuse, refuseFields } from '../frame/Refusal';
import { checkText } from '../frame/checkField';
import { on } from '../frame/on';
import { messageView, type Place } from './messageView';
import { decide, recordHold } from '../desk/decisions';
import { keepDeleted, reportedPost } from '../desk/storedReports';
import { setOfferOver } from '../offerCards/postedOffer';
import { findPhrases, titleIn } from './phrases';
import { takeDown } from './takenDown';
import { mustNotBeMuted } from './mustNotBeMuted';
import { pin, unpin } from './pins';
import {
  HELD_NOTE,
  mustBeAllowedToShow,
  mustPostHere,
  planFor,
  publishPlanned,
  removeMessage,
} from './sendMessage';
import { isStaff, may, membershipOf, myGroup } from '../world/access';
import { lastMomentOf } from '../world/lastMomentOf';
import { correctShopping } from '../niche/shoppingList';
import { messageBy, waitsForTeam } from '../world/posts';
import { isArchived, seenMessage } from '../world/seenMessage';
import type { StoredMessage } from '../world/StoredMessage';

const MESSAGE = '/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}';

on(`PATCH ${MESSAGE}`, ({ world, me, path, body }) => {
  const place = { world, ...myGroup(world, me, path) };
  const message = seenMessage(place, path.messageId, me);
  const [isMine, manages] = [
    message.authorId === me.id,
    may(place.community, me.id, 'posts.manage', path.groupId),
  ];
  // Nobody puts words into another's mouth; what has not gone out is the whole team's.
  const isTheirWord = body.body !== undefined && message.publishedAt !== null;
  if (!isMine && (!manages || isTheirWord))
    refuse(403, 'message.not_yours', 'Only the author can change this');
  if (body.archiveAt !== undefined && !manages)
    refuse(403, 'staff.not_allowed', 'Only the team can archive posts');
  // An empty body is accepted as long as something else remains to show. The title is looked for
  // in the new payload if one is sent, otherwise in the stored one, so an edit can't leave a blank
  // post behind.
  if (
    body.body !== undefined &&
    !checkText(body, 'body', { min: 0, max: 100_000 }) &&
    !message.attachments.length &&
    !message.poll &&
    message.kind !== 'horoscope' &&
    !titleIn(body.payload ?? message.payload)
  )
    refuseFields({ path: ['body'], code: 'too_small', origin: 'string', minimum: 1 });
  if (body.body !== undefined || body.payload !== undefined) mustNotBeMuted(place.community, me);
  // Whoever has left the team changes no announcement. What is held is looked at again before others see it.
  if (
    (body.body !== undefined || body.payload !== undefined) &&
    !message.parentId &&
    message.moderationStatus === 'approved'
  )
    mustPostHere(place, me);
  if (body.payload !== undefined)
    mustBeAllowedToShow(place, me, { kind: message.kind, payload: body.payload ?? undefined });
  // Refused before anything is changed.
  const payload = body.payload && correctedPayload(place.community, message, body.payload, me);
  // Taken before the payload is replaced below, because the shopping list and the notice of a
  // correction both need the old one to compare with.
  const before = message.payload;
  const now = new Date().toISOString();
  if (body.body !== undefined) {
    // An emptied body is stored as null, not as an empty string.
    Object.assign(message, { body: body.body || null, editedAt: now });
    correctDay(place.community, message);
  }
  if (payload !== undefined) {
    Object.assign(message, { payload, editedAt: now });
    if (message.kind === 'recipe') correctShopping(place.community, message, before);
  }
  if (body.archiveAt !== undefined) {
    // What was over by then was only put away. Who was warned hears that it is back, also after its last day.
    const wasArchived = isArchived(message);
    // A phone's clock may be ahead: what is put away is away now.
    const archiveAt = body.archiveAt && body.archiveAt > now ? now : body.archiveAt;
    // The moment by which to judge whether it was over: for an archived post, when it was put
    // away; otherwise now. A post that ended on the 10th and was archived on the 12th was over, so
    // bringing it back notifies nobody; one archived on the 8th was not.
    const awayAt = wasArchived ? message.archiveAt! : now;
    // Without a last moment the parse gives NaN, the comparison is false, and the post counts as
    // not over.
    const wasOver = Date.parse(lastMomentOf(message) ?? '') <= Date.parse(awayAt);
    // The removal is told before archiveAt changes and the return after it, so each notice is made
    // while the message is still, or again, in view.
    if (!wasOver && archiveAt) tellOfRemoval(place, message);
    message.archiveAt = archiveAt;
    if (!wasOver && wasArchived) tellOfRemoval(place, message, 'back');
    // Asks isArchived anew, since archiveAt has just changed; the offer thus follows the new state
    // in both directions.
    setOfferOver(place.community, message, isArchived(message));
  }
  // Whoever corrects it stands for it now.
  const isCorrected = body.body !== undefined || payload !== undefined;
  // A missing scheduledAt becomes an empty string, which sorts before any ISO time, so an
  // unplanned draft keeps its planner.
  if (isCorrected && waitsForTeam(place.community, message) && (message.scheduledAt ?? '') > now)
    message.plannedBy = me.id;
  // A published message can't be planned again; a scheduledAt sent for it is passed over.
  const isPlannedAnew = body.scheduledAt !== undefined && !message.publishedAt;
  if (isPlannedAnew) {
    planFor(message, body.scheduledAt!);
    message.plannedBy = me.id;
  }
  // One branch at most runs. A plan whose time has come goes out at once, which takes precedence
  // over the search for held phrases. That search comes last in its condition because holdAgain
  // changes the message when it finds something; staff edits never reach it.
  if (isPlannedAnew && message.scheduledAt! <= now) {
    publishPlanned(place, message);
  } else if (!isStaff(place.community, me.id) && (body.body || body.payload) && holdAgain(place, message)) {
    const { creatorId, team } = place.community;
    // To the group, a held message looks like a deleted one, although it stays stored.
    const gone = { type: 'message.deleted', messageId: message.id, parentId: message.parentId } as const;
    world.publish(`group:${path.groupId}`, gone, [me.id, creatorId, ...team.map(({ personId }) => personId)]);
  } else if (message.publishedAt && message.moderationStatus === 'approved') {
    // One event serves many readers, so the view is built without a reader; the caller's own view
    // is the return value below.
    world.publish(`group:${path.groupId}`, {
      type: 'message.updated',
      message: messageView(place, message, null),
    });
    tellOfCorrection(place, message, before);
  }
  return messageView(place, message, me);
});

/** An edit must not bring in what would have been held at first. */
function holdAgain({ world, community }: Place, message: StoredMessage): boolean {
  // Body and title are searched together, so a phrase moved into the title of a payload is found
  // too.
  const said = `${message.body ?? ''}\n${titleIn(message.payload)}`;
  // A phrase that merely warns doesn't hold the message; one with any other action is enough.
  if (!findPhrases(community, message.groupId, said).some(({ action }) => action !== 'warn')) return false;
  message.moderationStatus = 'held';
  message.moderationNote = HELD_NOTE;
  recordHold(world, community, message);
  return true;
}

on(`DELETE ${MESSAGE}`, ({ world, me, path }) => {
  const { community, group } = myGroup(world, me, path);
  const message = messageBy(group, path.messageId);
  if (message.authorId !== me.id) {
    // Either right is enough to remove somebody else's message. The decision is recorded first
    // because takeDown needs it; authors deleting their own message leave no decision.
    const manages = (['posts.manage', 'moderation.review'] as const).some((right) =>
      may(community, me.id, right, group.id),
    );
    if (!manages) refuse(403, 'message.not_yours', 'Only the author can delete this');
    const decision = decide(world, community, {
      action: 'remove',
      subjectKind: 'message',
      subjectId: message.id,
      personId: message.authorId,
      by: me,
      post: reportedPost(world, message.id) ?? message,
    });
    takeDown({ world, community, group }, message, decision);
    return { ok: true };
  }
  // Told while the message is still in the group. The inner removeMessage then runs before
  // keepDeleted, which stores the message together with what that call returned.
  tellOfRemoval({ world, community, group }, message);
  keepDeleted(world, [message, ...removeMessage({ world, community, group }, message)]);
  return { ok: true };
});

/** Each has reached its count once: what the team unpins later stays so, also when somebody reacts anew. */
const wasLoved = new WeakSet<StoredMessage>();

function pinIfLoved({ world, group }: Place, message: StoredMessage) {
  const count = message.reactions.reduce((sum, { personIds }) => sum + personIds.length, 0);
  // Equality, not "at least": with a setting of 5 the fifth reaction pins and a sixth does
  // nothing. The sum runs over all emojis, so one person with two emojis counts twice.
  if (count !== group.settings.autoPinReactions || message.parentId) return;
  if (message.moderationStatus !== 'approved' || wasLoved.has(message)) return;
  // Marked before the look at pinnedAt, so a post the team had already pinned by hand also uses up
  // its one chance and isn't pinned again after they unpin it.
  wasLoved.add(message);
  if (message.pinnedAt) return;
  pin(message, 'auto');
  world.publish(`group:${group.id}`, { type: 'pin.changed', messageId: message.id, pinned: true });
}

on(`POST ${MESSAGE}/reactions`, ({ world, me, path, body }) => {
  const place = { world, ...myGroup(world, me, path) };
  const message = seenMessage(place, path.messageId, me);
  const emoji = checkText(body, 'emoji', { max: 16 });
  const entry = message.reactions.find((each) => each.emoji === emoji);
  // The same emoji sent twice takes the reaction back. With no entry yet, the optional chain gives
  // undefined, so this counts as added.
  const added = !entry?.personIds.includes(me.id);
  if (!entry) message.reactions.push({ emoji, personIds: [me.id] });
  else entry.personIds = added ? [...entry.personIds, me.id] : entry.personIds.filter((id) => id !== me.id);
  // An emoji whose last person has left is dropped, so no reaction with a count of 0 is shown.
  message.reactions = message.reactions.filter(({ personIds }) => personIds.length);
  world.publish(`group:${path.groupId}`, {
    type: 'reaction.changed',
    messageId: message.id,
    membershipId: membershipOf(place.community, me.id)?.id ?? '',
    emoji,
    added,
  });
  // Falling from 6 to 5 also lands on the count, but taking a reaction away must not pin.
  if (added) pinIfLoved(place, message);
  return messageView(place, message, me);
});

on(`POST ${MESSAGE}/poll/vote`, ({ world, me, path, body }) => {
  const place = { world, ...myGroup(world, me, path) };
  const message = messageBy(place.group, path.messageId);
  const { poll } = message;
  // Voters holds one list per option, so an index outside it finds undefined and is refused, just
  // as a missing poll is. An option without votes has an empty list, which passes.
  if (!poll?.voters[body.optionIndex]) return refuse(404, 'poll.not_found', 'This poll is no longer there');
  if (poll.closesAt && poll.closesAt <= new Date().toISOString())
    refuse(409, 'poll.closed', 'Voting has ended');
  // Gives -1 for someone who hasn't voted. In a quiz, repeating the same answer is let through and
  // changes no count.
  const answered = poll.voters.findIndex((voters) => voters.includes(me.id));
  if (poll.correctOption !== null && answered >= 0 && answered !== body.optionIndex)
    refuse(409, 'poll.answered', 'A quiz takes one answer');
  // The voter is taken out before being added, so a repeated vote counts once and doesn't withdraw
  // it. In a single-choice poll, going from option 0 to 2 also clears 0; with multiple choice the
  // other lists stay as they are.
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
  if (!may(place.community, me.id, 'posts.manage', path.groupId))
    refuse(403, 'staff.not_allowed', 'Only the team can pin posts');
  const message = messageBy(place.group, path.messageId);
  if (body.pinned) pin(message, 'manual');
  else unpin(message);
  world.publish(`group:${path.groupId}`, { type: 'pin.changed', messageId: message.id, pinned: body.pinned });
  return messageView(place, message, me);
});
