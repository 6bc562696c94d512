import type { DmMessage } from '@/contract/directMessage';

/** The server's clock and its job that refunds are not exact. */
const LAPSE_SLACK_MS = 60_000;
const HOUR_MS = 3_600_000;

/** How the credits of a paid question went back: by themselves after so many hours, or by the creator's hand. */
export function refundOf({
  refundedAt,
  replyWindowEndsAt,
  createdAt,
}: Pick<DmMessage, 'refundedAt' | 'replyWindowEndsAt' | 'createdAt'>) {
  if (!refundedAt) return null;
  const end = replyWindowEndsAt ? Date.parse(replyWindowEndsAt) : Infinity;
  if (Date.parse(refundedAt) < end - LAPSE_SLACK_MS) return { by: 'creator' } as const;
  return { by: 'lapse', hours: Math.round((end - Date.parse(createdAt)) / HOUR_MS) } as const;
}
