import type { GroupMessage, MessagePoll } from '@/contract/groupMessage';

/** Worked out for each reader. */
type ReaderFields =
  | 'author'
  | 'poll'
  | 'reactions'
  | 'myReactions'
  | 'reactionCount'
  | 'commentCount'
  | 'seenCount'
  | 'replyTo'
  | 'waits'
  | 'sending'
  | 'clientKey'
  | 'sendState'
  | 'sentReplyToId';

export interface StoredPoll extends Omit<MessagePoll, 'counts' | 'myVotes'> {
  /** Who voted for each option. */
  voters: string[][];
}

export interface StoredMessage extends Omit<GroupMessage, ReaderFields> {
  authorId: string;
  poll: StoredPoll | null;
  reactions: { emoji: string; personIds: string[] }[];
  /** People who took the post out of their own view. */
  hiddenFor: string[];
  /** Who set its time, when that was not its author. */
  plannedBy?: string;
  /** It was written where names were hidden: members go on reading its writer's alias, whatever holds there now. */
  keepsAlias?: boolean;
}
