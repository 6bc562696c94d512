import type { GroupMessage } from '@/contract/groupMessage';

/** What a message is to which nobody has done anything yet. */
export const untouchedPost = {
  parentId: null,
  payload: null,
  topicId: null,
  poll: null,
  silent: false,
  commentsEnabled: true,
  scheduledAt: null,
  editedAt: null,
  archiveAt: null,
  expiresAt: null,
  pinnedAt: null,
  pinKind: null,
  moderationStatus: 'approved',
  moderationNote: null,
  reactions: [],
  myReactions: [],
  reactionCount: 0,
  commentCount: 0,
  seenCount: null,
  replyToId: null,
} satisfies Partial<GroupMessage>;
