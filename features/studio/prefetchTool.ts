/*
 * Starts a tool's first reads before its page opens. `READS` maps a tool to a function that builds
 * its queries from the community's id, and `prefetchTool` passes each of them to `prefetchRead`
 * with the caller's client. The gain depends on the page asking for the same query keys later; a
 * row that differs from its page costs a request and saves nothing. The record is partial, so a
 * tool without a row still compiles and is simply not read ahead.
 */
import type { QueryClient } from '@tanstack/react-query';

import { auditLogQuery, importsQuery, linksQuery } from '@/core/queries/administration';
import { autoRepliesQuery } from '@/core/queries/autoReplies';
import { batchesQuery } from '@/core/queries/batches';
import { bookingListQuery, bookingSetupQuery } from '@/core/queries/bookings';
import { challengesQuery } from '@/core/queries/challenges';
import { communityQuery } from '@/core/queries/community';
import { consultSettingsQuery, reportTypesQuery } from '@/core/queries/consults';
import { earningsQuery } from '@/core/queries/earnings';
import { manageEventsQuery } from '@/core/queries/events';
import { giveawaysQuery } from '@/core/queries/giveaways';
import { insightsFunnelQuery } from '@/core/queries/insights';
import { intakeFormsQuery } from '@/core/queries/intake';
import {
  brandEnquiriesQuery,
  complianceQuery,
  planQuery,
  profileQuery,
  socialAccountsQuery,
  ticketsQuery,
  verificationQuery,
} from '@/core/queries/me';
import { membersQuery } from '@/core/queries/members';
import { notificationPreferencesQuery } from '@/core/queries/preferences';
import { protectionQuery } from '@/core/queries/protection';
import { myReferralQuery, referralProgramsQuery } from '@/core/queries/referrals';
import { renewalsQuery } from '@/core/queries/sales';
import { socialRulesQuery } from '@/core/queries/social';
import {
  accessRequestsQuery,
  atRiskQuery,
  moderationAppealsQuery,
  moderationQueueQuery,
  orderTicketsQuery,
  summariesQuery,
  supportQuery,
} from '@/core/queries/studio';
import { type AnyRead, prefetchRead } from '@/shell/warm/prefetchRead';

import type { ToolKey } from './tools/toolTable';

/** What each tool reads first. Whoever brings a tool adds its row. */
const READS: Partial<Record<ToolKey, (communityId: string) => AnyRead[]>> = {
  // Rows without an `id` parameter read what does not depend on the community chosen.
  earnings: () => [earningsQuery(), planQuery()],
  consult: (id) => [consultSettingsQuery(id), reportTypesQuery(id)],
  batches: (id) => [batchesQuery(id)],
  intake: (id) => [intakeFormsQuery(id)],
  // Both reads start together; neither waits for the other's result.
  bookings: (id) => [bookingSetupQuery(id), bookingListQuery(id)],
  renewals: (id) => [renewalsQuery(id)],
  events: (id) => [manageEventsQuery(id)],
  'brand-deals': () => [brandEnquiriesQuery()],
  'my-page': () => [profileQuery()],
  'share-card': () => [profileQuery()],
  covers: (id) => [communityQuery(id)],
  // The 30 belongs to the read as much as the id does, so it has to stay in step with what the
  // page asks for first.
  insights: (id) => [insightsFunnelQuery(id, 30)],
  members: (id) => [membersQuery(id)],
  import: (id) => [importsQuery(id)],
  referrals: (id) => [myReferralQuery(id), referralProgramsQuery(id)],
  challenges: (id) => [challengesQuery(id)],
  summary: (id) => [summariesQuery(id)],
  giveaways: (id) => [giveawaysQuery(id)],
  alerts: () => [notificationPreferencesQuery()],
  'at-risk': (id) => [atRiskQuery(id)],
  'auto-replies': (id) => [autoRepliesQuery(id)],
  protection: (id) => [protectionQuery(id)],
  // One row may mix both sorts: the rules are read for this community, the accounts without its
  // id.
  social: (id) => [socialRulesQuery(id), socialAccountsQuery()],
  verification: () => [verificationQuery(), socialAccountsQuery()],
  compliance: () => [complianceQuery()],
  audit: (id) => [auditLogQuery(id, null)],
  settings: (id) => [communityQuery(id), linksQuery(id)],
  links: (id) => [linksQuery(id)],
  plan: () => [planQuery()],
  // The same query that `useBadges` counts for this tool's badge.
  help: () => [ticketsQuery()],
  support: (id) => [supportQuery(id), accessRequestsQuery(id)],
  // These are the four lists whose lengths `useBadges` adds up for the `requests` badge. A list
  // added to one place belongs in the other too.
  requests: (id) => [
    moderationQueueQuery(id),
    accessRequestsQuery(id),
    moderationAppealsQuery(id),
    orderTicketsQuery(id),
  ],
};

/** Fetches ahead while the finger is still on a tool's tile. */
export function prefetchTool(client: QueryClient, tool: ToolKey, communityId: string | null | undefined) {
  // Without a community there is no id to build the reads from, so even the rows that ignore it
  // are skipped.
  if (!communityId) return;
  // A tool without a row falls back to an empty list. `void` marks that the reads are not awaited,
  // so the press goes on while they run side by side.
  for (const read of READS[tool]?.(communityId) ?? []) void prefetchRead(client, read);
}
