import type { Keyed } from './keyed';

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
  /** The author's name in this community. Whoever reads their own name reads no other one. */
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

export interface PollVoter {
  membershipId: string;
  name: string;
  avatarKey: string | null;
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
/** Lists keep a row under its key, as long as it has one. */
export interface GroupMessage extends Keyed {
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
  /** Of a planned post: it does not go out by itself any more, as when whoever planned it is off the team. */
  waits?: boolean;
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

export interface NewMessage extends Keyed {
  kind: MessageKind;
  body?: string;
  payload?: Record<string, unknown>;
  topicId?: string;
  attachments: MessageAttachment[];
  silent: boolean;
  commentsEnabled: boolean;
  pinAfterSending?: boolean;
  archiveAfterHours?: number;
  /** Becomes the payload's `link`. */
  linkUrl?: string;
  /** A brand paid for it; kept in the payload. */
  paidPartnership?: boolean;
  poll?: Pick<MessagePoll, 'question' | 'options' | 'anonymous' | 'multiple'> &
    Partial<Pick<MessagePoll, 'closesAt' | 'correctOption'>>;
  scheduledAt?: string;
  replyToId?: string;
}

/** The stored message, and what the platform has to tell its sender. */
export interface SentMessage extends GroupMessage {
  warning: string | null;
  blockedWord: string | null;
}

export interface MessageCheck {
  warn: boolean;
  /** Character offsets into the text that was checked. */
  matches: { start: number; end: number }[];
}

export interface MessageChanges {
  body?: string;
  payload?: Record<string, unknown>;
  scheduledAt?: string;
  archiveAt?: string | null;
}

/** Who has read a group up to one post. */
export interface SeenAnswer {
  count: number;
  people: { membershipId: string; displayName?: string | null; alias: string; avatarKey?: string | null }[];
}

export interface GroupMessageEndpoints {
  '/v1/communities/{communityId}/groups/{groupId}/topic-counts': {
    get: { answer: { topics: { topicId: string; title: string; count: number }[] } };
  };
  '/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}/hide': {
    post: { answer: { ok: true } };
  };
  '/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}/move': {
    post: { body: { toGroupId: string }; answer: GroupMessage };
  };
  '/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}/seen': {
    get: { answer: SeenAnswer };
  };
  '/v1/communities/{communityId}/groups/{groupId}/messages': {
    /** With `topicId`, only a topic and its posts; with `kinds`, which commas part, only posts of these. */
    get: {
      query: { limit?: number; before?: string; q?: string; topicId?: string; kinds?: string };
      answer: GroupFeedPage;
    };
    post: { body: NewMessage; answer: SentMessage };
  };
  '/v1/communities/{communityId}/groups/{groupId}/messages/check': {
    post: { body: { body: string }; answer: MessageCheck };
  };
  '/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}': {
    get: { answer: GroupMessage };
    patch: { body: MessageChanges; answer: GroupMessage };
    delete: { answer: { ok: true } };
  };
  '/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}/reactions': {
    post: { body: { emoji: string }; answer: GroupMessage };
  };
  '/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}/poll/vote': {
    post: { body: { optionIndex: number }; answer: GroupMessage };
  };
  /** For those who manage members, unless the poll is anonymous. In the order of its options. */
  '/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}/poll/voters': {
    get: { answer: { options: { voters: PollVoter[] }[] } };
  };
  '/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}/pin': {
    post: { body: { pinned: boolean }; answer: GroupMessage };
  };
  '/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}/comments': {
    get: { query: { limit?: number }; answer: { comments: GroupMessage[] } };
    post: { body: NewMessage; answer: SentMessage };
  };
}
