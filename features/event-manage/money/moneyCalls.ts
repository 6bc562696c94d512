import { queryOptions } from '@tanstack/react-query';

import type { EventRefundRequest, RefundDecision } from '@/contract/eventTools';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { eventKey } from '@/core/queries/events';
import { makeOnce } from '@/core/writes/sendOnce';

import type { EventIds } from '../EventIds';

export const eventRefundsQuery = (communityId: string, eventId: string) =>
  queryOptions({
    queryKey: [...eventKey(communityId, eventId), 'refund-requests'],
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/events/{eventId}/refund-requests', {
          params: { path: { communityId, eventId } },
        }),
      ),
  });

/** Without a ticket, all who are late. */
export const remindLate = async (path: EventIds, ticketId?: string) => ({
  ticketId,
  ...(await makeOnce(['payment reminder', path.eventId], { ticketId }, (clientKey) =>
    answerOf(
      api.POST('/v1/communities/{communityId}/events/{eventId}/remind-late', {
        params: { path },
        body: { ...(ticketId && { ticketId }), clientKey },
      }),
    ),
  )),
});

export async function decideRefundRequest(
  ids: EventIds,
  request: EventRefundRequest,
  outcome: RefundDecision['outcome'],
  typed: string,
) {
  const note = typed.trim();
  await answerOf(
    api.POST('/v1/communities/{communityId}/events/{eventId}/refund-requests/{requestId}/decide', {
      params: { path: { ...ids, requestId: request.id } },
      body: { outcome, ...(note && { note }) },
    }),
  );
}
