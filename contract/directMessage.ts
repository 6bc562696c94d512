import type { MessageAttachment } from './groupMessage';

/** The two lanes in which a member writes: a few free messages a day, or one paid in credits. */
export type DmLane = 'free' | 'priority';

/** A message between a member and a creator; both sides read the same record. */
export interface DmMessage {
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
  freeDailyLimit: number;
  moderationEnabled: boolean;
  attachmentsEnabled: boolean;
  priorityTopics: string[];
}

/** A member's chat with the creator of one community. */
export interface DmConversation {
  /** Missing until the first message. */
  threadId?: string | null;
  messages: DmMessage[];
  credits: number;
  /** Null when free messages have no daily limit. */
  freeLeftToday: number | null;
  settings: DmSettings;
}

export interface OpenPriority {
  messageId: string;
  creditsSpent: number;
  paidPaise?: number;
  replyWindowEndsAt: string | null;
}

/** One member's thread in a creator's inbox. */
export interface InboxThreadItem {
  id: string;
  /** Set on the device from the community whose inbox was read. */
  communityId: string;
  member: { membershipId: string; displayName: string | null; alias: string; avatarKey: string | null };
  unread: boolean;
  lastMessageAt: string;
  lastMessage: {
    body: string | null;
    kind: DmMessage['kind'];
    fromCreator: boolean;
    createdAt: string;
  } | null;
  openPriority: OpenPriority | null;
}

export interface InboxThreadDetail {
  messages: DmMessage[];
  openPriorityMessageId: string | null;
}
