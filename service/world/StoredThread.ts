import type { DmMessage } from '@/contract/directMessage';
import { nextId } from '../frame/ids';

/** A member's chat with the creator of a community. */
export interface StoredThread {
  id: string;
  memberId: string;
  /** They have written as somebody who is no member. */
  fromOutside?: boolean;
  /** The brand's enquiry that it began with. */
  enquiryId?: string;
  /** Oldest first. */
  messages: DmMessage[];
  memberReadUpTo: string;
  creatorReadUpTo: string;
  /** The member wants to hear nothing more. */
  blocked: boolean;
  /** Messages that someone took out of their own view, as "person message". */
  hidden: Set<string>;
  /** Paid questions that the team had read when their member deleted them, and when that was. */
  takenBack: Map<string, string>;
  /** When the team came here from another page than its inbox: only to read, or to write. */
  soughtAt: string[];
}

export const newThread = (id: string, memberId: string): StoredThread => ({
  id,
  memberId,
  messages: [],
  memberReadUpTo: '',
  creatorReadUpTo: '',
  blocked: false,
  hidden: new Set(),
  takenBack: new Map(),
  soughtAt: [],
});

export const newDmMessage = (thread: StoredThread, said: Partial<DmMessage>): DmMessage => ({
  id: nextId(),
  threadId: thread.id,
  kind: 'free',
  body: null,
  attachments: [],
  deleted: false,
  senderAccountId: thread.memberId,
  creditsSpent: 0,
  replyWindowEndsAt: null,
  repliedAt: null,
  refundedAt: null,
  autoReply: false,
  autoSent: false,
  autoSentTopic: null,
  draftedByModel: null,
  moderationStatus: 'approved',
  createdAt: new Date().toISOString(),
  ...said,
});
