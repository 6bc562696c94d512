/*
 * Holds the jobs that fetch ahead what lies one step further: the top groups of a community, the
 * first community found, and the next events and courses. They lean on the query cache for ids and
 * handles, so the lists they read have to be there first. Reads that belong to features come from
 * warmReads, and a missing one is skipped.
 */
import type { QueryClient } from '@tanstack/react-query';

import type { Group } from '@/contract/group';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { warmGroupRead } from '@/core/prefetch/combinedReads';
import { prefetchFor } from '@/core/prefetch/prefetchFor';
import { eventQuery } from '@/core/queries/events';
import { groupsQuery } from '@/core/queries/groups';
import { communityKey, groupsKey, myCommunitiesKey } from '@/core/queries/keys';
import { findQuery } from '@/core/queries/search';

import { prefetchRead } from './prefetchRead';
import { warmReads } from './warmReads';

export const NEXT_PER_COMMUNITY = 2;
/**
 * Spread after a query's own options, so it wins over their staleTime: an answer younger than a
 * minute is not fetched again.
 */
const fresh = { staleTime: 60_000 };

/** The groups that the person is in: the platform refuses a member the posts of all others. */
export const readableGroups = (groups: readonly Group[], n: number) =>
  groups.filter(({ archivedAt, membership }) => !archivedAt && membership === 'active').slice(0, n);

/** The open groups that are known of a community; with `all` also those that its creator has not joined. */
export function openGroups(client: QueryClient, communityId: string, all: boolean, n: number) {
  // Groups that are not in the cache count as none; nothing is fetched here.
  const groups = client.getQueryData(groupsKey(communityId)) ?? [];
  if (!all) return readableGroups(groups, n);
  // Only pending groups are refused here, so a group without a membership passes. For an active, a
  // pending and an unjoined group, `all` gives the first and the third, and readableGroups gives
  // the first alone.
  return groups.filter(({ archivedAt, membership }) => !archivedAt && membership !== 'pending').slice(0, n);
}

export async function warmTopGroup(client: QueryClient, communityId: string, all = false, n = 1) {
  // Awaited first because openGroups takes the groups from the cache, not from this answer. If the
  // fetch fails, the job rejects and no group is warmed.
  await client.fetchQuery({ ...groupsQuery(communityId), ...fresh });
  for (const { id } of openGroups(client, communityId, all, n)) {
    prefetchFor(client, `/community/${communityId}/groups/${id}`);
    warmGroupRead(client, communityId, id);
  }
}

/**
 * Fills the entry that warmFirstFound looks into, so it has to finish before that one can find a
 * result here.
 */
export const warmFind = (client: QueryClient) => client.prefetchQuery(findQuery(''));

/** The first community found that the person is not in yet. */
export function warmFirstFound(client: QueryClient) {
  const { running = [], joined = [] } = client.getQueryData(myCommunitiesKey) ?? {};
  // With a running and b joined, the results b, c, d lead to c. The set is built from the cached
  // list of communities, so that list should be loaded before this job runs.
  const mine = new Set([...running, ...joined].map(({ id }) => id));
  const found = client.getQueryData(findQuery('').queryKey)?.results.find(({ id }) => !mine.has(id));
  if (found) prefetchFor(client, `/discover/${encodeURIComponent(found.handle)}`);
}

/**
 * A missing read and a failed one both give an empty list, so trouble with the events does not
 * keep the courses from being warmed.
 */
const firstIds = async (list?: Promise<readonly { id: string }[]>) =>
  ((await list?.catch(() => [])) ?? []).slice(0, NEXT_PER_COMMUNITY).map(({ id }) => id);

/** The next events and courses of a community, with what their pages read first. */
export async function warmNext(client: QueryClient, communityId: string) {
  const { course, intake, nextCourses, nextEvents } = warmReads;
  const [events, courses] = await Promise.all([
    firstIds(nextEvents?.(communityId)),
    firstIds(nextCourses?.(communityId)),
  ]);
  // The handle is taken from the cache alone; without it the public page of the community is left
  // out.
  const { handle } = client.getQueryData(communityKey(communityId)) ?? {};
  await Promise.all([
    ...events.flatMap((id) => [
      client.prefetchQuery({ ...eventQuery(communityId, id), ...fresh }),
      intake && prefetchRead(client, intake(communityId, 'event', id)),
    ]),
    handle &&
      client.prefetchQuery({
        queryKey: ['public-community', handle],
        queryFn: () => answerOf(api.GET('/v1/communities/handle/{handle}', { params: { path: { handle } } })),
        staleTime: 600_000,
      }),
    ...courses.map((id) => course && prefetchRead(client, course(id), fresh)),
  ]);
}
