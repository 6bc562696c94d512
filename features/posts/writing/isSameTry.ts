import type { GroupMessage } from '@/contract/groupMessage';

const SOON_MS = 60_000;
/** Shorter words are said twice in earnest. */
const LONG = 40;

/**
 * Whether of two stored messages with the same words one can only be an earlier try of the other. What somebody may
 * have said twice on purpose is none, also from another device: better twice in the chat than lost.
 */
export const isSameTry = (one: GroupMessage, other: GroupMessage) =>
  (one.attachments.length > 0 || (one.body?.length ?? 0) >= LONG) &&
  one.replyToId === other.replyToId &&
  one.topicId === other.topicId &&
  Math.abs(Date.parse(one.createdAt) - Date.parse(other.createdAt)) < SOON_MS;
