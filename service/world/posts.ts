import { refuse } from '../frame/Refusal';
import { isStaff } from './access';
import type { StoredCommunity } from './StoredCommunity';
import type { StoredGroup } from './StoredGroup';
import type { StoredMessage } from './StoredMessage';

/** Older first; what was said in the same moment keeps its order. */
export const byTime = (a: StoredMessage, b: StoredMessage) => {
  const [first, second] = [a.publishedAt ?? a.createdAt, b.publishedAt ?? b.createdAt];
  return first < second ? -1 : Number(first > second);
};

/** The posts that everyone in the group sees, oldest first. */
export const publishedPosts = (group: StoredGroup, now = new Date().toISOString()): StoredMessage[] =>
  group.messages
    .filter(
      ({ parentId, publishedAt, moderationStatus, archiveAt }) =>
        !parentId &&
        publishedAt !== null &&
        moderationStatus === 'approved' &&
        (archiveAt === null || archiveAt > now),
    )
    .toSorted(byTime);

/** Whoever set its time is off the team, or it couldn't go out at its hour. */
export const waitsForTeam = (
  community: StoredCommunity,
  { authorId, plannedBy = authorId, publishedAt }: StoredMessage,
) => publishedAt === null && !isStaff(community, plannedBy);

export const commentsOn = (group: StoredGroup, postId: string): StoredMessage[] =>
  group.messages.filter(({ parentId }) => parentId === postId);

export const messageBy = (group: StoredGroup, messageId: string): StoredMessage =>
  group.messages.find(({ id }) => id === messageId) ??
  refuse(404, 'message.not_found', 'This message is no longer there');
