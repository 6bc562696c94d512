import { refuse } from '../frame/Refusal';
import type { StoredGroup } from './StoredGroup';
import type { StoredMessage } from './StoredMessage';

/** The posts that everyone in the group sees, oldest first. */
export const publishedPosts = (group: StoredGroup): StoredMessage[] =>
  group.messages.filter(({ parentId, publishedAt, moderationStatus }) =>
    Boolean(!parentId && publishedAt && moderationStatus === 'approved'),
  );

export const commentsOn = (group: StoredGroup, postId: string): StoredMessage[] =>
  group.messages.filter(({ parentId }) => parentId === postId);

export const messageBy = (group: StoredGroup, messageId: string): StoredMessage =>
  group.messages.find(({ id }) => id === messageId) ??
  refuse(404, 'message.not_found', 'This message is no longer there');
