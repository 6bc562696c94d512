import type { BrandEnquiry } from './brands';
import type { MessageAttachment } from './groupMessage';
import type { Keyed } from './keyed';

/** The two lanes in which a member writes: a few free messages a day, or one paid in credits. */
export type DmLane = 'free' | 'priority';

/** A message between a member and a creator; both sides read the same record. */
export interface DmMessage extends Keyed {
  id: string;
  threadId: string;
  kind: DmLane | 'brand';
  body: string | null;
  attachments: MessageAttachment[];
  deleted: boolean;
  senderAccountId: string;
  creditsSpent: number;
  replyWindowEndsAt: string | null;
  repliedAt: string | null;
  refundedAt: string | null;
  autoReply: boolean;
  autoSent: boolean;
  autoSentTopic: string | null;
  draftedByModel: string | null;
  moderationStatus: string;
  createdAt: string;

  /** Set on the device: the sender is the person who reads. */
  fromMe?: boolean;
  sending?: boolean;
}

export interface DmSettings {
  freeEnabled: boolean;
  priorityEnabled: boolean;
  priorityCredits: number;
  replyWindowHours: number;
  whoCanMessage: 'everyone' | 'members' | 'premium';
  /** 0: no limit. */
  freeDailyLimit: number;
  moderationEnabled: boolean;
  attachmentsEnabled: boolean;
  priorityTopics: string[];
}

/** What both sides read of a chat. */
export interface DmPage {
  /** Newest first. */
  messages: DmMessage[];
  hasOlder: boolean;
}

/** A member's chat with the creator of one community. */
export interface DmConversation extends DmPage {
  /** Missing until the first message. */
  threadId?: string | null;
  credits: number;
  /** Null when free messages have no daily limit. */
  freeLeftToday: number | null;
  /** When the oldest free message that still counts was sent; it counts for a day. */
  freeSince: string | null;
  settings: DmSettings;
  mutedUntil: string | null;
  /** The member has closed this chat. */
  blocked: boolean;
  /** Why the member may not write at all; null for those who may. */
  whyNot: string | null;
  /** They are no member any more, and read the answers that they paid for. */
  hasLeft?: boolean;
}

/** One of a member's chats with creators. */
export interface DmThread {
  threadId: string;
  community: { id: string; name: string };
  creator: { displayName: string | null; avatarKey: string | null };
  lastMessageAt: string;
  unreadCount: number;
}

export interface OpenPriority {
  messageId: string;
  creditsSpent: number;
  paidPaise?: number;
  replyWindowEndsAt: string | null;
  /** What the same member asked besides, and waits for, too. */
  others?: InboxPriorityTotals;
}

/** One member's thread in a creator's inbox. */
export interface InboxThreadItem {
  id: string;
  /** Set on the device from the community whose inbox was read. */
  communityId: string;
  member: { membershipId: string; displayName: string | null; alias: string; avatarKey: string | null };
  unread: boolean;
  /** Its member waits for an answer. */
  waiting: boolean;
  lastMessageAt: string;
  lastMessage: {
    body: string | null;
    kind: DmMessage['kind'];
    fromCreator: boolean;
    /** Who of the team answered; missing for what this phone has just sent. */
    writerId?: string;
    createdAt: string;
  } | null;
  openPriority: OpenPriority | null;
}

export interface InboxThreadDetail extends DmPage {
  openPriorityMessageId: string | null;
  member: InboxThreadItem['member'];
  /** Whatever somebody else wrote stands on the creator's side. */
  memberAccountId: string;
  /** The names of those who answer, or have answered, by their account ids: to the member all of them are the creator. */
  writers?: Record<string, string>;
  /** Only on the thread of a brand's enquiry. */
  brandEnquiry?: BrandEnquiry;
  /** When the member last read the chat. */
  memberSeenAt: string | null;
  /** Why nobody can answer here: the member has left, or has closed the chat. */
  whyNot?: string | null;
}

/** All paid questions of a community that wait for an answer. */
export interface InboxPriorityTotals {
  open: number;
  credits: number;
  paidPaise: number;
}

export interface InboxPage {
  threads: Omit<InboxThreadItem, 'communityId'>[];
  nextCursor?: string | null;
  priority?: InboxPriorityTotals;
}

export interface NewDmMessage extends Keyed {
  kind: DmLane;
  /** What the chat said that a paid question costs: it is refused when the price has gone up since. */
  shownCredits?: number;
  body?: string;
  attachments: MessageAttachment[];
}

export interface InboxReply extends Keyed {
  body?: string;
  attachments: MessageAttachment[];
  fromDraftModel?: string;
  /** Of several paid questions, the one that it answers; else that is the one that lapses first. */
  questionId?: string;
}

/** What the media of a community's chats take up, and what they may. */
export interface ChatStorage {
  usedBytes: number;
  limitBytes: number;
}

export interface ArchivedChat {
  kind: 'member' | 'dm' | 'group';
  subjectId: string;
}

/** `before` is the id of a message. */
type PageAsk = { limit?: number; before?: string };

export interface DirectMessageEndpoints {
  '/v1/me/dm-threads': { get: { answer: { threads: DmThread[] } } };
  '/v1/me/archived-chats': {
    get: { answer: { items: ArchivedChat[] } };
    post: { body: ArchivedChat; answer: ArchivedChat };
  };
  '/v1/me/archived-chats/{kind}/{subjectId}': { delete: { answer: { ok: true } } };
  '/v1/communities/{communityId}/dm': { get: { query: PageAsk; answer: DmConversation } };
  /** The chat is in sight. Fetching it marks nothing: that also happens ahead of a press. */
  '/v1/communities/{communityId}/dm/read': { post: { answer: { ok: true } } };
  /** What asking costs, without the messages. */
  '/v1/communities/{communityId}/dm/settings': { get: { answer: DmSettings } };
  '/v1/communities/{communityId}/dm/messages': {
    post: { body: NewDmMessage; answer: DmMessage & { creditsLeft: number } };
  };
  '/v1/communities/{communityId}/dm/messages/{messageId}': { delete: { answer: DmMessage } };
  '/v1/communities/{communityId}/dm/messages/{messageId}/hide': { post: { answer: { ok: true } } };
  '/v1/communities/{communityId}/dm/block': {
    post: { answer: { blocked: boolean } };
    delete: { answer: { blocked: boolean } };
  };
  '/v1/communities/{communityId}/dm/typing': { post: { answer: { ok: true } } };
  '/v1/communities/{communityId}/inbox': {
    get: {
      query: { tab?: string; order?: 'recent' | 'deadline' | 'oldest'; limit?: number; cursor?: string };
      answer: InboxPage;
    };
  };
  '/v1/communities/{communityId}/inbox/settings': {
    get: { answer: DmSettings };
    patch: { body: Partial<DmSettings>; answer: DmSettings };
  };
  '/v1/communities/{communityId}/inbox/storage': {
    get: { answer: ChatStorage };
  };
  '/v1/communities/{communityId}/inbox/threads': {
    post: { body: { membershipId: string }; answer: { threadId: string; created: boolean } };
  };
  '/v1/communities/{communityId}/inbox/threads/{threadId}': {
    get: { query: PageAsk; answer: InboxThreadDetail };
  };
  '/v1/communities/{communityId}/inbox/threads/{threadId}/read': { post: { answer: { ok: true } } };
  '/v1/communities/{communityId}/inbox/threads/{threadId}/messages': {
    post: {
      body: InboxReply;
      answer: DmMessage;
    };
  };
  '/v1/communities/{communityId}/inbox/threads/{threadId}/messages/{messageId}': {
    delete: { answer: DmMessage };
  };
  '/v1/communities/{communityId}/inbox/threads/{threadId}/messages/{messageId}/hide': {
    post: { answer: { ok: true } };
  };
  '/v1/communities/{communityId}/inbox/threads/{threadId}/messages/{messageId}/refund': {
    post: { body: { reason: string }; answer: DmMessage };
  };
  '/v1/communities/{communityId}/inbox/threads/{threadId}/typing': { post: { answer: { ok: true } } };
}
