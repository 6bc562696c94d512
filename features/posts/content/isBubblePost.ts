import type { GroupMessage } from '@/contract/groupMessage';
import { postKind } from '@/core/posts/postKinds';

import { askedLine } from './askedLine';

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Plain words and pictures, with no more than a link beside them. */
export function isBubblePost({ kind, poll, payload, attachments, body }: GroupMessage) {
  if (!postKind(kind).plain) return false;
  if (poll || attachments.some((file) => file.kind === 'file')) return false;
  if (isRecord(payload) && Object.keys(payload).some((key) => key !== 'link')) return false;
  return !askedLine(body);
}

/** Something to take part in or to buy; made-to-order work is shown as a post of its own. */
export function isChatCard({ kind, poll, payload }: GroupMessage) {
  if (poll) return true;
  return kind === 'offer' && isRecord(payload?.offer) && payload.offer.kind !== 'work';
}
