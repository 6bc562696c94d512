/*
 * Gathers the reads behind a creator's or team's work in one community: moderation, reports,
 * access requests, support, insights, subscriptions and summaries. Most queries send just the
 * community's id and cache the answer as it comes. Keys that begin alike can be invalidated
 * together, so the order of their parts matters. The integration read alone turns certain failures
 * into a value.
 */
import { queryOptions } from '@tanstack/react-query';
import type { SupportTicket } from '@/contract/help';
import { ApiError } from '@/core/api/ApiError';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

import { myRecordKey, todayInsightsKey } from './keys';

/**
 * Request options for addresses that need nothing but the community; reads with a query string
 * spell theirs out.
 */
const at = (communityId: string) => ({ params: { path: { communityId } } });

/** Posts that wait for the team's review. */
export const moderationQueueQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'moderation', 'queue'),
    queryFn: () => answerOf(api.GET('/v1/communities/{communityId}/moderation/queue', at(communityId))),
  });

/**
 * Asks for open appeals only; the key does not name the status, so another status would need a key
 * of its own.
 */
export const moderationAppealsQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'moderation', 'appeals'),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/moderation/appeals', {
          params: { path: { communityId }, query: { status: 'open' } },
        }),
      ),
  });

/**
 * Reads the `moderation/me` answer for whoever is signed in; its key comes from the shared keys,
 * not from a literal here.
 */
export const myRecordQuery = (communityId: string) =>
  queryOptions({
    queryKey: myRecordKey(communityId),
    queryFn: () => answerOf(api.GET('/v1/communities/{communityId}/moderation/me', at(communityId))),
  });

export const communityReportsQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'reports'),
    queryFn: () => answerOf(api.GET('/v1/communities/{communityId}/reports', at(communityId))),
  });

export const accessRequestsQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'access-requests'),
    queryFn: () => answerOf(api.GET('/v1/communities/{communityId}/access-requests', at(communityId))),
  });

/** Begins the keys of what the members of a community ask. */
export const supportKey = (communityId: string) => typedKey('communities', communityId, 'support');

/** All that members ask its creator for, newest first. */
export const supportQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey<SupportTicket[]>(supportKey(communityId), 'tickets'),
    queryFn: () => answerOf(api.GET('/v1/communities/{communityId}/support/tickets', at(communityId))),
  });

/** Open requests for help with an order. */
export const orderTicketsQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'support', 'order-tickets'),
    // The same address as `supportQuery`, narrowed to open tickets of the category 'order'. Its
    // own last key part keeps the narrowed list from replacing the full one, while both stay below
    // the support prefix.
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/support/tickets', {
          params: { path: { communityId }, query: { category: 'order', status: 'open' } },
        }),
      ),
  });

export const todayInsightsQuery = (communityId: string) =>
  queryOptions({
    queryKey: todayInsightsKey(communityId),
    queryFn: () => answerOf(api.GET('/v1/communities/{communityId}/insights/today', at(communityId))),
  });

/** Members who have gone quiet. */
export const fetchAtRisk = (communityId: string) =>
  answerOf(api.GET('/v1/communities/{communityId}/insights/at-risk', at(communityId)));

/**
 * Wraps `fetchAtRisk`, which can also be called directly when no cache entry is wanted.
 */
export const atRiskQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'insights', 'at-risk'),
    queryFn: () => fetchAtRisk(communityId),
  });

/** Null where no outside subscriptions are connected, or only others may see them. */
export const subscriptionIntegrationQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'integrations', 'subscription-api'),
    // `integrationQuery` in the sales queries reads the same address but throws on a 403. The two
    // need different keys, or a null cached here for a missing right would pass there for an
    // integration that is not set up.
    queryFn: async () => {
      try {
        return await answerOf(
          api.GET('/v1/communities/{communityId}/integrations/subscription-api', at(communityId)),
        );
      } catch (error) {
        // Only these two statuses mean "nothing to show". Other failures are thrown on, so that
        // the query ends in its error state and not as an empty result.
        if (error instanceof ApiError && [403, 404].includes(error.status)) return null;
        throw error;
      }
    },
  });

/** The creator's kit as brands see it. */
export const workWithMeQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'work-with-me'),
    queryFn: () => answerOf(api.GET('/v1/communities/{communityId}/work-with-me', at(communityId))),
  });

/**
 * Counts as fresh for ten minutes, so mounting it again within that time sends no new request.
 */
export const summariesQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'summaries'),
    queryFn: () => answerOf(api.GET('/v1/communities/{communityId}/summaries', at(communityId))),
    staleTime: 600_000,
  });

/** The last whole week, for a creator whose summary is not written. */
export const weekNumbersQuery = (communityId: string) =>
  queryOptions({
    queryKey: [...summariesQuery(communityId).queryKey, 'numbers'],
    // The key extends that of the summaries, so invalidating the summaries by prefix also marks
    // these numbers as stale.
    queryFn: () => answerOf(api.GET('/v1/communities/{communityId}/summaries/numbers', at(communityId))),
  });
