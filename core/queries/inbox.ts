import { queryOptions } from '@tanstack/react-query';

import type { InboxThreadItem, OpenPriority } from '@/contract/directMessage';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

import { paidWaitingKey } from './keys';

export type InboxOrder = 'recent' | 'deadline' | 'oldest';

interface InboxAsk {
  tab: string;
  order: InboxOrder;
  limit: number;
  cursor?: string | null;
}

export async function fetchInboxPage(communityId: string, { cursor, ...ask }: InboxAsk) {
  const params = { path: { communityId }, query: { ...ask, ...(cursor && { cursor }) } };
  const page = await answerOf(api.GET('/v1/communities/{communityId}/inbox', { params }));
  return {
    rows: page.threads.map((thread): InboxThreadItem => ({ ...thread, communityId })),
    next: page.nextCursor ?? null,
    totals: page.priority ?? null,
  };
}

/** Paid questions that wait for an answer, the most pressing first. */
export const paidWaitingQuery = (communityId: string) =>
  queryOptions({
    queryKey: paidWaitingKey(communityId),
    queryFn: () => fetchInboxPage(communityId, { tab: 'priority', order: 'deadline', limit: 20 }),
    staleTime: 60_000,
  });

export const memberNameOf = ({ member }: Pick<InboxThreadItem, 'member'>) =>
  member.displayName || member.alias;

/** With all that the same member asked besides. A credit is a rupee, unless the platform says what was really paid. */
export const paidPaiseOf = ({ paidPaise, creditsSpent, others }: OpenPriority) =>
  (paidPaise ?? creditsSpent * 100) + (others?.paidPaise ?? 0);
