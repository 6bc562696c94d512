import type { AlertKind, AlertPost } from '@/contract/alertPosts';
import type { GroupMessage } from '@/contract/groupMessage';

import { platformTime } from '@/core/clock/platformTime';

import { dealOf, jobAlertOf, marketNoteOf, outcomeOf } from './alertRecords';

export const ALERT_KINDS: readonly AlertKind[] = ['job_alert', 'market_note', 'deal'];

export const isAlertKind = (text: unknown): text is AlertKind => ALERT_KINDS.some((kind) => kind === text);

function recordOf(kind: AlertKind, payload: NonNullable<GroupMessage['payload']>): Partial<AlertPost> {
  if (kind === 'job_alert') return { jobAlert: jobAlertOf(payload.jobAlert) };
  if (kind === 'deal') return { deal: dealOf(payload.deal) };
  return { marketNote: marketNoteOf(payload.marketNote), outcome: outcomeOf(payload.outcome) };
}

/**
 * A post as an alert, closed once its time is over. It lacks its kind's record when that cannot be read. A message
 * does not know who saved it or applied.
 */
export function alertViewOf(post: GroupMessage, now: number = platformTime()): AlertPost | null {
  const { kind, payload, author } = post;
  if (!isAlertKind(kind)) return null;
  const record = recordOf(kind, payload ?? {});
  const lastDay = record.jobAlert?.deadline;
  const expiresAt =
    post.expiresAt ?? (lastDay ? `${lastDay}T23:59:59+05:30` : (record.deal?.endsAt ?? undefined));
  const isOver = expiresAt ? !(Date.parse(expiresAt) > now) : false;
  return {
    messageId: post.id,
    groupId: post.groupId,
    kind,
    state: isOver || payload?.state === 'closed' ? 'closed' : 'open',
    publishedAt: post.publishedAt ?? post.createdAt,
    author: { name: author.displayName ?? author.alias },
    body: post.body ?? '',
    expiresAt,
    commentCount: post.commentCount,
    appliedCount: 0,
    applied: false,
    saved: false,
    priceAlert: false,
    priceAlerts: 0,
    ...record,
  };
}
