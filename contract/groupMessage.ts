export type MessageKind =
  | 'text'
  | 'media'
  | 'file'
  | 'poll'
  | 'topic'
  | 'offer'
  | 'photo'
  | 'look'
  | 'recipe'
  | 'itinerary'
  | 'horoscope'
  | 'challenge'
  | 'job_alert'
  | 'market_note'
  | 'deal';

export interface MessageAttachment {
  /** Audio is a voice note; PDFs and slides travel as files. */
  kind: 'image' | 'video' | 'audio' | 'file';
  assetId: string;
  name?: string;
  width?: number;
  height?: number;
  durationSeconds?: number;
}

export interface MessageAuthor {
  membershipId: string | null;
  /** The author's name in this community. */
  alias: string;
  /** Shown instead of the alias when set. */
  displayName: string | null;
  /** The creator or someone of the creator's team; without a `staffRole` it is the creator. */
  isStaff: boolean;
  staffRole: 'moderator' | 'content_manager' | null;
  isMe: boolean;
  verified: boolean;
}

export interface MessagePoll {
  id: string;
  question: string;
  options: string[];
  counts: number[];
  myVotes: number[];
  anonymous: boolean;
  multiple: boolean;
  closesAt: string | null;
  correctOption: number | null;
}

export interface MessageReaction {
  emoji: string;
  count: number;
}

export interface MessageReplyQuote {
  id: string;
  name: string | null;
  snippet: string | null;
  deleted: boolean;
}

/** Everything said in a group: a post, or a comment on one when `parentId` is set. */
export interface GroupMessage {
  id: string;
  groupId: string;
  parentId: string | null;
  kind: MessageKind;
  body: string | null;
  attachments: MessageAttachment[];
  payload: Record<string, unknown> | null;
  topicId: string | null;
  poll: MessagePoll | null;
  author: MessageAuthor;
  silent: boolean;
  commentsEnabled: boolean;
  scheduledAt: string | null;
  publishedAt: string | null;
  createdAt: string;
  editedAt: string | null;
  archiveAt: string | null;
  expiresAt: string | null;
  pinnedAt: string | null;
  pinKind: string | null;
  moderationStatus: string;
  moderationNote: string | null;
  reactions: MessageReaction[];
  myReactions: string[];
  reactionCount: number;
  commentCount: number;
  seenCount: number | null;
  replyToId: string | null;
  replyTo?: MessageReplyQuote | null;

  /** The fields below live on the device only: they are never sent. */
  sending?: boolean;
  /** The temporary id of the row that this one replaced: lists keep the row under it. */
  clientKey?: string;
  sendState?: 'sending' | 'failed';
  sentReplyToId?: string | null;
}

/** A page of a group's feed, newest first. The first page alone holds the pinned and the scheduled posts. */
export interface GroupFeedPage {
  messages: GroupMessage[];
  pinned?: GroupMessage[];
  scheduled?: GroupMessage[];
  /** What to send as `before` for the next, older page. */
  nextBefore?: string | null;
}
