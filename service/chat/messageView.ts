/*
 * Turns a stored message into what one reader may see, or into the common form sent to a whole
 * group. Who the author appears to be, which comments count, and whether a quoted message can be
 * read are settled anew for each reader. Stored lists of people become counts plus the reader's
 * own choices, so the ids of voters and of those who reacted don't leave with the view.
 */
import type { GroupMessage, MessageReplyQuote } from '@/contract/groupMessage';
import type { AnswerOf } from '../frame/AnswerOf';
import { ownKey } from '../frame/clientKeys';
import { say } from '../frame/words';
import { grantOf, isStaff, may, membershipOf } from '../world/access';
import { aliasOf, isKnownTo, ownNameFor, shownName } from '../world/names';
import type { Person } from '../world/Person';
import { commentsOn, waitsForTeam } from '../world/posts';
import { previewOf } from '../world/previewOf';
import { readersOf } from '../world/readersOf';
import { isSeenBy } from '../world/seenMessage';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { StoredMessage } from '../world/StoredMessage';
import type { World } from '../world/World';

/** Stands for the words of whoever is gone, above what others answered. */
export const DELETED = 'This message was deleted';

/**
 * The group must be one of this community's, since rights and names are looked up in the one and
 * messages in the other.
 */
export interface Place {
  world: World;
  community: StoredCommunity;
  group: StoredGroup;
}

/** A message as one reader sees it; without a reader, as everyone who listens to the group gets it. */
export function messageView(
  place: Place,
  message: StoredMessage,
  reader: Person | null,
): AnswerOf<StoredMessage, GroupMessage> {
  const { world, community, group } = place;
  // These three are taken out of the spread because they hold person ids; the answer below
  // rebuilds them in a form without ids.
  const { authorId, poll, reactions, ...stored } = message;
  // Dropped for the same reason: a field left in record goes to the reader as it is, so a new
  // private field of StoredMessage must be added here.
  const { hiddenFor: _hiddenFor, plannedBy: _planner, keepsAlias: _keeps, ...record } = stored;
  // False for everyone when there is no reader, so the group's common view carries no "mine"
  // marks.
  const isMine = (personIds: string[]) => reader !== null && personIds.includes(reader.id);
  const displayName = ownNameFor(world, community, group, message, reader);
  // For an author this reader doesn't know, the staff role and the verified mark are blanked as
  // well, since they could give away who is behind the alias.
  const isKnown = isKnownTo(community, group, message, reader);
  // The comment count covers just the comments this reader may see, so two readers can get
  // different numbers. The seen count is null, not 0, for unpublished messages and for readers
  // without the right to manage members.
  return {
    ...record,
    body: record.body === DELETED ? say(DELETED, reader?.locale ?? 'en') : record.body,
    ...ownKey(reader, message.id),
    author: {
      membershipId: membershipOf(community, authorId)?.id ?? null,
      // Both together would tell who writes under the alias elsewhere.
      alias: displayName ?? aliasOf(community, authorId),
      displayName,
      isStaff: isKnown && isStaff(community, authorId),
      staffRole: (isKnown && grantOf(community, authorId)?.role) || null,
      isMe: isMine([authorId]),
      verified: isKnown && (world.people.find(({ id }) => id === authorId)?.verified ?? false),
    },
    poll: poll && pollView(poll, isMine),
    reactions: reactions.map(({ emoji, personIds }) => ({ emoji, count: personIds.length })),
    myReactions: reactions.filter(({ personIds }) => isMine(personIds)).map(({ emoji }) => emoji),
    reactionCount: reactions.reduce((sum, { personIds }) => sum + personIds.length, 0),
    commentCount: commentsOn(group, message.id).filter((comment) => isSeenBy(place, comment, reader)).length,
    seenCount:
      message.publishedAt && reader && may(community, reader.id, 'members.manage', group.id)
        ? readersOf(group, message).length
        : null,
    ...(!message.publishedAt && message.scheduledAt && { waits: waitsForTeam(community, message) }),
    ...(message.replyToId && { replyTo: quoteOf(place, message.replyToId, reader) }),
  };
}

function pollView(
  { voters, ...poll }: NonNullable<StoredMessage['poll']>,
  isMine: (personIds: string[]) => boolean,
) {
  // Voters [[a], [me, b], []] give counts [1, 2, 0] and myVotes [1]; both use the option's
  // position, so the order of the lists must match the options.
  return {
    ...poll,
    counts: voters.map(({ length }) => length),
    myVotes: voters.flatMap((personIds, option) => (isMine(personIds) ? [option] : [])),
  };
}

/** Whoever may not see a message doesn't read it in an answer either. */
function quoteOf(place: Place, messageId: string, reader: Person | null): MessageReplyQuote {
  const { world, community, group } = place;
  const message = group.messages.find(({ id }) => id === messageId);
  // A quoted message that is gone and one that is hidden from this reader give the same answer, so
  // the reader can't tell the two apart.
  if (!message || !isSeenBy(place, message, reader))
    return { id: messageId, name: null, snippet: null, deleted: true };
  return {
    id: messageId,
    name: shownName(world, community, group, message, reader),
    snippet: previewOf(message),
    deleted: false,
  };
}
