import type { QueryClient } from '@tanstack/react-query';

import { autoRepliesQuery } from '@/core/queries/autoReplies';
import { bookingListQuery, bookingSetupQuery } from '@/core/queries/bookings';
import { challengesQuery } from '@/core/queries/challenges';
import { communityQuery } from '@/core/queries/community';
import { earningsQuery } from '@/core/queries/earnings';
import { manageEventsQuery } from '@/core/queries/events';
import {
  brandEnquiriesQuery,
  complianceQuery,
  planQuery,
  profileQuery,
  socialAccountsQuery,
  ticketsQuery,
  verificationQuery,
} from '@/core/queries/me';
import { myReferralQuery } from '@/core/queries/referrals';
import {
  accessRequestsQuery,
  atRiskQuery,
  moderationAppealsQuery,
  moderationQueueQuery,
  orderTicketsQuery,
} from '@/core/queries/studio';
import { type AnyRead, prefetchRead } from '@/shell/warm/prefetchRead';

/** What each tool reads first. A new tool adds its row. */
const READS: Record<string, (communityId: string) => AnyRead[]> = {
  earnings: () => [earningsQuery(), planQuery()],
  bookings: (id) => [bookingSetupQuery(id), bookingListQuery(id)],
  events: (id) => [manageEventsQuery(id)],
  'brand-deals': () => [brandEnquiriesQuery()],
  'my-page': () => [profileQuery()],
  referrals: (id) => [myReferralQuery(id)],
  challenges: (id) => [challengesQuery(id)],
  'at-risk': (id) => [atRiskQuery(id)],
  'auto-replies': (id) => [autoRepliesQuery(id)],
  social: () => [socialAccountsQuery()],
  verification: () => [verificationQuery(), socialAccountsQuery()],
  compliance: () => [complianceQuery()],
  settings: (id) => [communityQuery(id)],
  plan: () => [planQuery()],
  help: () => [ticketsQuery()],
  requests: (id) => [
    moderationQueueQuery(id),
    accessRequestsQuery(id),
    moderationAppealsQuery(id),
    orderTicketsQuery(id),
  ],
};

/** Fetches ahead while the finger is still on a tool's tile. */
export function prefetchTool(client: QueryClient, tool: string, communityId: string | null | undefined) {
  if (!communityId || !Object.hasOwn(READS, tool)) return;
  for (const read of READS[tool]!(communityId)) void prefetchRead(client, read);
}
