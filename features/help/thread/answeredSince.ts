import type { QueryClient } from '@tanstack/react-query';

import type { TicketMessage } from '@/contract/help';
import { useAuth } from '@/core/session/useAuth';

import { supportTicketQuery } from '../helpReads';

/**
 * What a colleague has answered that the writer has not read: nobody gets two answers that contradict each other. A
 * request that cannot be read holds no reply back.
 */
export async function answeredSince(
  client: QueryClient,
  { communityId, ticketId }: { communityId: string; ticketId: string },
  isNew: (message: TicketMessage) => boolean,
) {
  const me = useAuth.getState().session?.account.displayName;
  const query = { ...supportTicketQuery(communityId, ticketId), staleTime: 0, retry: false };
  const ticket = await client.fetchQuery(query).catch(() => null);
  return ticket?.messages?.findLast(
    (message) =>
      message.authorKind === 'creator' && !message.internal && message.authorName !== me && isNew(message),
  );
}
