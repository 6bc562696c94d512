/*
 * Counts what waits behind four tools by reading the lists themselves and taking their lengths.
 * Each read is enabled only if the user has the right for it, and the own tickets need just a
 * community. `useBadges` takes its queries from `creatorMenuBadgeQueries`, so both speak of the
 * same cache entries.
 */
import { useQuery } from '@tanstack/react-query';

import { useMay } from '@/core/communities/useMay';
import { ticketsQuery } from '@/core/queries/me';
import {
  accessRequestsQuery,
  atRiskQuery,
  moderationAppealsQuery,
  moderationQueueQuery,
  orderTicketsQuery,
} from '@/core/queries/studio';

export const creatorMenuBadgeQueries = (communityId: string) => ({
  atRisk: atRiskQuery(communityId),
  queue: moderationQueueQuery(communityId),
  appeals: moderationAppealsQuery(communityId),
  access: accessRequestsQuery(communityId),
  orderTickets: orderTicketsQuery(communityId),
  tickets: ticketsQuery(),
});

/**
 * Tickets in these states no longer count for `help`.
 */
const CLOSED = new Set(['resolved', 'closed']);

/** How much waits behind some tools, by their keys. A number is missing until something of it is known. */
export function useBadges(communityId: string | null) {
  const id = communityId ?? '';
  const may = useMay(id);
  const reads = creatorMenuBadgeQueries(id);
  const atRisk = useQuery({ ...reads.atRisk, enabled: may('inbox.manage') }).data;
  const queue = useQuery({ ...reads.queue, enabled: may('moderation.review') }).data;
  const appeals = useQuery({ ...reads.appeals, enabled: may('moderation.review') }).data;
  const access = useQuery({ ...reads.access, enabled: may('members.manage') }).data;
  const orderTickets = useQuery({ ...reads.orderTickets, enabled: may('orders.manage') }).data;
  const tickets = useQuery({ ...reads.tickets, enabled: id !== '' }).data;
  // Lists still loading or not permitted drop out instead of counting as 0. With 2 in the queue, 1
  // access request and the rest unknown, `requests` is 3; with none known it stays undefined.
  const known = [queue, appeals, access, orderTickets].filter((list) => list !== undefined);
  return {
    'at-risk': atRisk?.length,
    requests: known.length ? known.reduce((sum, { length }) => sum + length, 0) : undefined,
    'member-help': orderTickets?.length,
    help: tickets?.filter(({ status }) => !CLOSED.has(status)).length,
  };
}
