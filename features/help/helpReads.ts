import { queryOptions } from '@tanstack/react-query';

import type { SupportTicket } from '@/contract/help';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';
import { supportKey } from '@/core/queries/studio';

export const ticketKey = (ticketId: string) => typedKey<SupportTicket>('me', 'tickets', ticketId);

/** One of my requests, with what was said. */
export const ticketQuery = (ticketId: string) =>
  queryOptions({
    queryKey: ticketKey(ticketId),
    queryFn: () => answerOf(api.GET('/v1/me/tickets/{ticketId}', { params: { path: { ticketId } } })),
  });

export const supportTicketKey = (communityId: string, ticketId: string) =>
  typedKey<SupportTicket>(supportKey(communityId), 'ticket', ticketId);

export const supportTicketQuery = (communityId: string, ticketId: string) =>
  queryOptions({
    queryKey: supportTicketKey(communityId, ticketId),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/support/tickets/{ticketId}', {
          params: { path: { communityId, ticketId } },
        }),
      ),
  });
